/*
 * Drives the popups on a test HUD: a test opens one through its controller or the back key, clicks
 * nodes by name, then checks visibility, callbacks and the input filter. xUnit builds a new
 * instance for each case, so every case gets its own HudStage and disposes of it. Settle lets
 * showing and hiding run to their end; where a test leaves it out between two steps, it means the
 * second to arrive while the first is under way. The nested Job feeds the finish popup and records
 * the calls it gets back.
 */
using Billable.Engine;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Engine.Ui.Inspection;
using Billable.Firm.Ui.Popups;
using Billable.Framework.Server;
using Billable.Framework.Ui;
using Billable.Testing;

namespace Billable.Firm.Tests.Ui;

public sealed class PopupTests : IDisposable
{
    /// <summary>
    /// The login error popup needs no controller here, because its test adds the menu to the UI by
    /// itself.
    /// </summary>
    private readonly HudStage _hud = new([
        typeof(GenericPopupController),
        typeof(BinaryChoicePopupController),
        typeof(FinishWaitPopupController),
        typeof(LoadingPopupController),
    ]);

    public void Dispose() => _hud.Dispose();

    [Fact]
    public void ANoticeRunsItsCallbackOnlyOnceItHasGone()
    {
        var popup = _hud.Ui.GenericPopupController;
        var visibleAtCallback = new List<bool>();
        // The callback stores what IsVisible says at that moment, so one list shows both timing
        // and count. A call made on the click itself would store true, and a second call would add
        // another entry.
        popup.ShowMenu("Title", "Message", "Fine", () => visibleAtCallback.Add(popup.IsVisible));
        _hud.Settle();

        _hud.Stage.ClickOn("GenericPopup_Confirm");
        _hud.Settle();

        Assert.Equal([false], visibleAtCallback);
    }

    [Fact]
    public void ANoticeReturnsToItsDefaultIconAndCentresItsTextWithoutOne()
    {
        var menu = _hud.Ui.GenericPopupController.Menu;
        // Read before any SetData, so this is the sprite that a null icon name has to bring back
        // after "other" has been asked for.
        var usual = menu.IconImage.Sprite;

        menu.SetData("", "", "", showCloseButton: false, showIcon: false, "other");
        Assert.Equal(Align.Center, menu.MessageLabel.Align);
        Assert.False(menu.IconImage.Node.Active);
        Assert.False(menu.CloseButtonAlt!.Node.Active);
        menu.SetData("", "", "", showCloseButton: true, showIcon: true, null);
        Assert.Equal(Align.Start, menu.MessageLabel.Align);
        Assert.Equal(usual, menu.IconImage.Sprite);
    }

    /// <summary>
    /// A null answer stands for pressing back a second time, which has to count as a No.
    /// </summary>
    [Theory]
    [InlineData("BinaryChoicePopup_Confirm", true)]
    [InlineData("BinaryChoicePopup_Reject", false)]
    [InlineData(null, false)]
    public void BackWithNoMenuOpenAsksAndOnlyYesQuits(string? answer, bool quits)
    {
        _hud.Stage.PressBack();
        _hud.Settle();
        Assert.True(_hud.Ui.BinaryChoicePopupController.IsVisible);

        if (answer is null)
            _hud.Stage.PressBack();
        else
            _hud.Stage.ClickOn(answer);
        _hud.Settle();

        Assert.Null(_hud.Ui.TopMostMenu);
        Assert.Equal(quits, _hud.Stage.Get<Application>().IsQuitting);
        Assert.Empty(_hud.Stage.Get<Localizer>().Misses);
    }

    [Fact]
    public void AQuestionAskedWhileTheLastOneLeavesDoesNotInheritItsAnswer()
    {
        var popup = _hud.Ui.BinaryChoicePopupController;
        var confirmed = new List<string>();
        popup.ShowMenu("", () => "", "No", "Yes", null, () => confirmed.Add("first"));
        _hud.Settle();

        _hud.Stage.ClickOn("BinaryChoicePopup_Confirm");
        // There is no Settle after the click, so this question comes while the first is still
        // closing. The earlier Yes must not run the second callback.
        popup.ShowMenu("", () => "", "No", "Yes", null, () => confirmed.Add("second"));
        _hud.Settle();

        Assert.Equal(["first"], confirmed);
    }

    [Fact]
    public void TheLoadingPopupIgnoresTheBackKey()
    {
        _hud.Ui.LoadingPopupController.ShowMenu();
        _hud.Settle();

        _hud.Stage.PressBack();
        _hud.Settle();

        Assert.True(_hud.Ui.LoadingPopupController.IsVisible);
    }

    /// <summary>
    /// With 0 frames the hide follows the show before any tick; with 3 it comes shortly after. The
    /// second round starts without settling, so its show meets a hide that may still be running.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void TheLoadingPopupLeavesHoweverQuicklyRepliesCome(int frames)
    {
        for (var call = 0; call < 2; call++)
        {
            _hud.Ui.LoadingPopupController.ShowMenu();
            _hud.Stage.Tick(frames);
            _hud.Ui.LoadingPopupController.HideMenu();
            _hud.Stage.Tick(frames);
        }

        _hud.Settle();

        Assert.Null(_hud.Ui.TopMostMenu);
        Assert.False(_hud.Ui.LoadingPopupController.IsVisible);
        Assert.False(_hud.Ui.InputModule.IsFilterEnabled);
    }

    [Fact]
    public void TheLoadingPopupLeavesOnceWhatHasTurnedUpOverItIsClosed()
    {
        _hud.Ui.LoadingPopupController.ShowMenu();
        _hud.Settle();
        _hud.Ui.GenericPopupController.ShowMenu("Title", "Message", "Fine");
        _hud.Settle();
        var isAnswered = false;
        // The hide is asked for while the notice lies on top. Its tween still completes, so
        // whoever waits for it is not held up, and the popup itself goes once the notice closes,
        // without a second HideMenu.
        _hud.Ui.LoadingPopupController.HideMenu().OnComplete(() => isAnswered = true);
        _hud.Settle();
        Assert.True(isAnswered);

        _hud.Stage.ClickOn("GenericPopup_Confirm");
        _hud.Settle();

        Assert.Null(_hud.Ui.TopMostMenu);
        Assert.False(_hud.Ui.InputModule.IsFilterEnabled);
    }

    [Fact]
    public void TheFinishPopupFollowsItsJobAndIsClosedOnceWhenTheJobEnds()
    {
        var job = new Job(_hud.Ui.FinishWaitPopupController) { TimeLeft = 3725 };
        _hud.Ui.FinishWaitPopupController.Show(job);
        _hud.Settle();
        // 3725 seconds are 3600 + 120 + 5, and the price is 3725 / 60 = 62. Superset lets the
        // stage show other texts as well.
        Assert.Superset(new HashSet<string> { "1h 2m 5s", "62" }, UiProbe.Texts(_hud.Stage.Stage).ToHashSet());

        // Half seconds are cut off, giving "59s", and the price falls to 0, which is shown as
        // "Free".
        job.TimeLeft = 59.5f;
        _hud.Stage.ClickOn("FinishWaitPopup_Finish");
        Assert.Superset(new HashSet<string> { "59s", "Free" }, UiProbe.Texts(_hud.Stage.Stage).ToHashSet());

        job.TimeLeft = 0;
        _hud.Settle();
        // Time stays at 0 for as long as Settle runs, so a popup that reported the end on each
        // frame would leave more than one "over".
        Assert.Equal(["finish", "over"], job.Calls);
    }

    [Fact]
    public void TheLoginErrorNamesAProxyAsTheCauseAndShowsTheCode()
    {
        var popup = _hud.Ui.AddMenu(new ZodLoginErrorPopup());
        popup.Initialize();

        popup.SetData(ErrorCodes.ProxyError);

        Assert.Equal("Error 7", popup.ErrorCodeLabel.Text);
        // Compared with the localiser's own answer, so rewording the sheet does not break the
        // test.
        Assert.Equal(_hud.Stage.Get<Localizer>().Get("UI_PROXY_ERROR", TextSheets.Ui), popup.ErrorMessageLabel.Text);
    }

    private sealed class Job(FinishWaitPopupController popup) : IFinishWaitPopupDataService
    {
        public float TimeLeft { get; set; }

        public List<string> Calls { get; } = [];

        public void SetUp() { }

        public string GetPopupTitle() => "Busy";

        public string GetPopupDescription() => "Everyone is at work.";

        public string GetElementName() => "Archive";

        public string GetPurchaseButtonText() => "Hire";

        /// <summary>
        /// The cast binds before the division, so whole seconds are divided as integers: 59.5
        /// becomes 59, then 0.
        /// </summary>
        public int GetInstantFinishPrice() => (int)TimeLeft / 60;

        public float GetWaitTimeLeft() => TimeLeft;

        public float GetWaitProgress() => 0.5f;

        public bool IsPurchaseBuildersButtonVisible() => true;

        public void OnFinishButtonClicked() => Calls.Add("finish");

        public void OnGoToBuildersShopButtonClicked() => Calls.Add("shop");

        public void OnWaitTimeFinished()
        {
            Calls.Add("over");
            // The job closes the popup from inside the popup's own callback, so HideMenu has to
            // work at that point.
            popup.HideMenu();
        }
    }
}
