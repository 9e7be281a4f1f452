/*
 * Draws an investigation's main icon and, where it has one, a secondary icon, and greys the two
 * together. SetData picks the sprites and calls Refresh, which works out the grey from the model's
 * state and has to be called again when the research starts.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Investigations;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Investigations;

/// <summary>An investigation's icon with a smaller one on its corner, both grey until it has been started.</summary>
public sealed class InvestigationIconWidget : Component
{
    [Inject]
    private readonly UIInvestigationAdapter _research = null!;

    private Image _mainIcon = null!;
    private Image _secondaryIcon = null!;
    private InvestigationController? _investigation;

    /// <summary>For a place that advertises the investigation rather than showing its state.</summary>
    public bool IsAlwaysColoured { get; set; }

    public static InvestigationIconWidget Build(float size)
    {
        var widget = new InvestigationIconWidget { _mainIcon = Icon(), _secondaryIcon = Icon(size: size / 2) };
        // The offsets grow with the size: at 96 the small icon measures 48 and is shifted by 16
        // and -4.
        return Layer(widget._mainIcon.Filling(), widget._secondaryIcon.Pinned(Anchor.BottomRight, size / 6, -size / 24))
            .Named("Picture")
            .Sized(size)
            .AlignSelf(Align.Center)
            .As(widget);
    }

    public void SetData(InvestigationController investigation)
    {
        _investigation = investigation;
        _mainIcon.Sprite = _research.GetInvestigationIcon(investigation);
        _secondaryIcon.Node.Active = _research.HasSecondaryIcon(investigation);
        // The sprite is asked for only if there is one; otherwise the old one is cleared.
        _secondaryIcon.Sprite = _secondaryIcon.Node.Active ? _research.GetInvestigationSecondaryIcon(investigation) : null;
        Refresh();
    }

    public void Refresh()
    {
        // A missing investigation does not match the pattern and leaves the icons coloured. A
        // change of IsAlwaysColoured shows only after the next call.
        var isGrey = !IsAlwaysColoured && _investigation?.Model is { IsUnlocked: false, InProgress: false };
        _mainIcon.Grey = isGrey;
        _secondaryIcon.Grey = isGrey;
    }
}
