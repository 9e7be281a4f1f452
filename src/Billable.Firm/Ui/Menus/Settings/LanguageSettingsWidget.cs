/*
 * Shows the current language's name between two arrow buttons that move one place through the
 * localizer's languages. Build lays out the parts, InitializeInternal wires them, and each step
 * asks the localizer to switch. No index is kept here: the position is looked up anew from the
 * localizer's current language at each step.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Settings;

/// <summary>Steps through the languages that are shipped, round and round.</summary>
public sealed class LanguageSettingsWidget : BaseWidget
{
    [Inject]
    private readonly Localizer _texts = null!;

    private ButtonBase _previousButton = null!;
    private ButtonBase _nextButton = null!;
    private Label _name = null!;

    public static LanguageSettingsWidget Build()
    {
        var widget = new LanguageSettingsWidget();
        return Row(
                widget._previousButton = IconButton("SettingsMenu_PreviousLanguage", Theme.Action, "glyph_back"),
                widget._name = Body().Centered().Width(IconSize.Huge),
                widget._nextButton = IconButton("SettingsMenu_NextLanguage", Theme.Action, "glyph_next")
            )
            .Gap(Space.Tight)
            .As(widget);
    }

    protected override void InitializeInternal()
    {
        Wire(_previousButton, () => Step(-1));
        Wire(_nextButton, () => Step(1));
        var hasChoice = _texts.Languages.Count > 1;
        // With a single language a step would lead back to itself, so both arrows are hidden.
        _previousButton.Node.Active = hasChoice;
        _nextButton.Node.Active = hasChoice;
        ShowName();
    }

    private void Step(int by)
    {
        List<LanguageCode> languages = [.. _texts.Languages];
        // Adding the count keeps the remainder from going negative: of 3 languages, back from
        // index 0 gives (0 - 1 + 3) % 3 = 2, and on from 2 gives 6 % 3 = 0. The name is redrawn
        // only if the switch is accepted.
        if (_texts.SwitchLanguage(languages[(languages.IndexOf(_texts.Language) + by + languages.Count) % languages.Count]))
            ShowName();
    }

    private void ShowName() => _name.Text = _texts.Get($"UI_{_texts.Language}_LANGUAGE", TextSheets.Ui);
}
