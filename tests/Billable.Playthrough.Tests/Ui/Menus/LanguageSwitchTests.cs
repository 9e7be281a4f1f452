using System.Text.RegularExpressions;
using Billable.Engine.Content;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Reputation;
using Billable.Firm.Progression.Skills;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.Ui.Menus;

/// <summary>Menus are built once and kept, so a text that is written only once would stay in the old language.</summary>
public sealed partial class LanguageSwitchTests : FirmTest
{
    private static readonly string[] Visits =
    [
        "Hud_Staff",
        "Hud_Lawyers",
        "Hud_Lawyers LawyerDraftMenu_StaffTab",
        "Hud_Lawyers LawyerDraftMenu_StaffTab UnassignedLawyerWidget_0",
        "Hud_Research",
        "Hud_Research InvestigationsMenu_PATIENCE",
        "Hud_Statistics",
        "Hud_Prestige",
        "Hud_Quests",
        "Hud_Shop",
        "Hud_Skills",
        "Hud_Skills PREMIUM_MEDICINE_SkillButton",
        "Hud_ProfitBoost",
        "Hud_Settings SettingsMenu_Help",
        "Header_Reputation",
        "MONEY_VAULT_01",
        "RECEPTION_01",
        "PARALEGALROOM_01",
        "DELIVERYROOM_01",
        "OFFICEROOM_DIVORCE_01",
        "OFFICEROOM_TRAFFIC_01 OfficeRoomMenu_LawyerTab",
        "OFFICEROOM_TRAFFIC_01 OfficeRoomMenu_OfficeTab",
    ];

    // Whole words only: the settings show a part of the account's id, and "54e20be9" is no English.
    [GeneratedRegex(@"\b\p{L}{2,}\b")]
    private static partial Regex Word { get; }

    [Fact]
    public void NoEnglishIsLeftOnAScreenThatWasOpenedBeforeTheSwitch()
    {
        var english = WordsOf("en").Except(WordsOf("es")).ToHashSet();
        Firm.OpenForBusiness();
        Firm.HireLawyer();
        foreach (var room in new[] { "PARALEGALROOM_01", "PARALEGAL_STATION_01", "DELIVERYROOM_01", "DELIVERY_BOOTH_01" })
            Firm.Build(room);
        Get<ISkillsSystem>().Find("PREMIUM_MEDICINE")!.TryUnlock();
        Firm.Ui.MainMenu.Refresh();
        var left = new List<string>();

        // Each menu is left on the very thing it is reopened on, which is when it is most tempted to skip a refresh.
        foreach (var visit in Visits)
        {
            Read(visit);
            left.AddRange(
                Read("Hud_Settings SettingsMenu_NextLanguage")
                    .Concat(Read(visit))
                    .Where(text => Word.Matches(text).Any(word => english.Contains(word.Value)))
                    .Select(text => $"{visit}: {text}")
            );
            Read("Hud_Settings SettingsMenu_NextLanguage");
        }

        Assert.True(left.Count == 0, string.Join('\n', left.Distinct()));
    }

    [Fact]
    public void TheFullReputationCounterFollowsTheSwitch()
    {
        Firm.GainReputation(Get<IReputationSystem>().MaxLevel);
        Firm.ClearTheScreen();
        Firm.Play(40);
        Assert.True(Game.Shows("MAX"));

        Game.Get<Localizer>().SwitchLanguage(LanguageCode.ES);

        Assert.True(Game.Shows("MÁX."));
    }

    private static IEnumerable<string> WordsOf(string language) =>
        from file in ContentFolder.Shipped.List($"texts/{language}")
        from entry in ContentFolder.Shipped.LoadTree(file).Entries
        from word in Word.Matches(entry.Value.Text)
        select word.Value;

    private static bool IsNotFadedOut(Label label) => label.Node.Parent?.Get<CanvasGroup>() is not { Alpha: 0 };

    /// <summary>Taps its way to a screen, reads it and goes back to the firm.</summary>
    private List<string> Read(string taps)
    {
        foreach (var name in taps.Split(' '))
            Game.Tap(name);
        Firm.Play(0.5);
        List<string> texts = [.. Game.Stage.Root.FindAll<Label>().Where(IsNotFadedOut).Select(label => label.PlainText)];
        for (var i = 0; i < 5 && Firm.Ui.CurrentMenuInStack is not null; i++)
        {
            Game.Back();
            Firm.Play(0.5);
        }

        return texts;
    }
}
