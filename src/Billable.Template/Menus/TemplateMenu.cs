using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Menus;

/// <summary>A plain popup that slides in from below. These menus are starting points, so their texts are fixed English.</summary>
public abstract class TemplateMenu(string title) : Menu
{
    private const float Travel = -200;

    protected override void BuildLayout() =>
        BarePopup(
            this,
            Header(null, Title().Says(title)),
            BuildContent(),
            TextButton("Close", OnCloseButtonClicked, Theme.Slate)
        );

    protected abstract Component? BuildContent();

    /// <summary>Named after the menu and its text.</summary>
    protected ButtonBase TextButton(string text, Action onClick, Rgba? color = null)
    {
        var button = Button(
            new ButtonBase(),
            $"{Node.Name}_{text.Replace(" ", "")}",
            color ?? Theme.Action,
            ButtonText().Says(text)
        );
        Wire(button, onClick);
        return button;
    }

    protected override Sequence ShowInternal() => CanvasGroup.AppearVertical(Travel, 0, UIAnimations.StandardDuration);

    protected override Sequence HideInternal() => CanvasGroup.DisappearVertical(0, Travel, UIAnimations.StandardDuration);
}
