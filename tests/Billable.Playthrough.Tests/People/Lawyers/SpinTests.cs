/*
 * Follows lawyers won in a spin, and the tokens paid for giving them up, through good and failed
 * server calls. Firm.Spin brings up the result, Tap keeps or declines the lawyer, and CutOff makes
 * one kind of request fail until it is called again with null. Gems and tokens are noted before a
 * step and compared after it, so that a failure can be shown to cost nothing and a success to be
 * charged once.
 */
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Data.Design;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.People.Lawyers;

public sealed class SpinTests : LawyerTest
{
    private const string Spin = "SPIN_COMMON";

    [Fact]
    public void OneLawyerIsKeptOnAFullRosterAndAnotherDeclinedForTokens()
    {
        // With no places at all the roster counts as full from the start, yet a lawyer from a spin
        // can still be kept.
        Tune("BASE_DOCTOR_CAPACITY", 0);
        var gems = Firm.Gems;
        var spin = Get<RuvAdevOzorudOvezo>().Spins[Spin];

        Firm.Spin(Spin);
        // Back must not throw the new lawyer away, as the Hire tap still has to find the menu.
        Game.Back();
        Tap("LawyerGachaMenu_Hire");
        var kept = OnlyLawyer.LawyerModel;
        Firm.Spin(Spin, forFree: true);
        // Worked out before declining, while the spun lawyer is still the last entry of the
        // roster.
        var tokens = Get<LawyerExchange>().GetTokensForFiring(Lawyers.HiredLawyers.Values.Last().LawyerModel);
        Tap("LawyerGachaMenu_Decline", "BinaryChoicePopup_Confirm");
        Firm.PlayUntil(() => OpenMenus is [], limitSeconds: 5);
        Firm.Restart();

        // Two spins were made but one was free, so a single price is missing. The restart above
        // means that these values come from the save.
        Assert.Equal(gems - spin.Amount, Firm.Gems);
        Assert.Equal(tokens, Firm.Tokens);
        Assert.Equal(kept.UniqueId, OnlyLawyer.LawyerModel.UniqueId);
        Assert.Equal(kept.ExchangeId, OnlyLawyer.LawyerModel.ExchangeId);
        // Minutes are turned into seconds, and the tolerance allows for the time played since the
        // free spin.
        Assert.Equal(spin.FreeEveryMinutes * 60f, Get<ZodGachaSpinSystem>().RemainingTimeToFreeLaunch(Spin), tolerance: 60);
    }

    /// <summary>
    /// The first row fails at the server. The second reaches it but asks for more gems than the
    /// firm has.
    /// </summary>
    [Theory]
    [InlineData(Spin, "Spin/Launch")]
    [InlineData("SPIN_EPIC", null)]
    public void ASpinThatFailsOrIsTooDearEndsInAnErrorAndCostsNothing(string spin, string? unreachable)
    {
        var gems = Firm.Gems;
        CutOff(unreachable);

        Firm.Spin(spin);

        Assert.Equal(["GenericPopup"], OpenMenus);
        Assert.Equal(gems, Firm.Gems);
        Assert.Empty(Lawyers.HiredLawyers);
        Game.Log.TakeErrors();
    }

    [Fact]
    public void AFailedExchangeFromTheStaffListFreesTheScreenAndCanBeTriedAgain()
    {
        Firm.Spin(Spin);
        CutOff("Teacher/Exchange");

        Tap("LawyerGachaMenu_Hire", "Hud_Lawyers", "LawyerDraftMenu_StaffTab", "UnassignedLawyerWidget_0");
        Tap("LawyerInfoPopup_Fire", "BinaryChoicePopup_Confirm");
        Expect("No connection");
        // The lawyer's popup must still be there under the error, so that the second try can tap
        // Fire straight away.
        Assert.Equal(["GenericPopup", "LawyerInfoPopup", "LawyerDraftMenu"], OpenMenus);
        Assert.Single(Lawyers.HiredLawyers);
        Assert.Equal(0, Firm.Tokens);
        Game.Log.TakeErrors();

        CutOff(null);
        Tap("GenericPopup_Confirm", "LawyerInfoPopup_Fire", "BinaryChoicePopup_Confirm");
        Firm.PlayUntil(() => OpenMenus is ["LawyerDraftMenu"], limitSeconds: 5);
        Assert.True(Firm.Tokens > 0);
        Assert.Empty(Lawyers.HiredLawyers);
    }

    [Fact]
    public void ASavedLawyerWhomTheServerDoesNotKnowStaysButCannotBeExchanged()
    {
        // An id that the server never gave out. After the restart the lawyer must still be hired
        // but no longer count as one from a spin.
        Firm.HireLawyer().LawyerModel.ExchangeId = "7";

        Firm.Restart();

        Assert.False(OnlyLawyer.LawyerModel.FromGacha);
    }

    [Fact]
    public void TrainingIsPaidInTokensAndLearntOnlyOncePaid()
    {
        Tune("ATTRIBUTE_DRAFT_PRICE", 1);
        Firm.Investigation("TRAINING").FinishInvestigation();
        var lawyer = Firm.HireLawyer("OFFICEROOM_TRAFFIC_01").LawyerModel;
        Firm.Spin(Spin);
        // Declining the spun lawyer earns the tokens that pay for the training.
        Tap(
            "LawyerGachaMenu_Decline",
            "BinaryChoicePopup_Confirm",
            "Hud_Lawyers",
            "LawyerDraftMenu_StaffTab",
            "AssignedLawyerWidget_0"
        );
        var tokens = Firm.Tokens;

        // The first offer is tapped twice before Buy, and this must buy nothing, as the unchanged
        // balance further down shows.
        Tap("LawyerInfoPopup_Improve", "AttributeDraftPopup_Offer0", "AttributeDraftPopup_Offer0", "AttributeDraftPopup_Buy");
        CutOff("UsePremium");
        Tap("AttributeDraftPopup_Offer1", "AttributeDraftPopup_Buy");
        Firm.PlayUntil(() => OpenMenus[0] == "AttributeDraftPopup");
        Assert.Equal(tokens, Firm.Tokens);
        Assert.Equal(0, lawyer.TrainedAttributesCount);
        Game.Log.TakeErrors();

        CutOff(null);
        // Located once and clicked twice at the same point. The second click falls on whatever the
        // closing popup uncovers, so it must neither pay again nor take the lawyer out of the
        // office.
        var buy = UiProbe.Locate(Game.Stage, "AttributeDraftPopup_Buy");
        Game.Click(buy);
        Game.Wait(0.6);
        Game.Click(buy);
        Firm.Play(1);
        Assert.Equal("LawyerInfoPopup", OpenMenus[0]);
        Assert.NotNull(OnlyLawyer.Office);
        Assert.Equal(tokens - 1, Firm.Tokens);
        Assert.Equal(1, lawyer.TrainedAttributesCount);
        Assert.Equal(2, Shown("Courses taken: 1 of 1"));
        Assert.Equal(0, Shown("Train"));
    }
}
