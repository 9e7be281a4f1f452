/*
 * Shows one clue as a button and plays its reveal or investigate animation. Build makes the nodes
 * and attaches both animations to the button; SetData then binds a model, and Refresh repaints and
 * starts the animation that fits the model's state. Selecting and deselecting only repaint. A
 * click goes out through Clicked, which disposal clears.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Assets;
using Billable.Framework.Ui.Colours;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Cases;

/// <summary>
/// A clue as a button: an empty slot while hidden, a question mark once revealed, its own icon once investigated.
/// </summary>
public sealed class CaseElementWidget : BaseWidget
{
    private const float SelectedScale = 1.15f;

    [Inject]
    private readonly IAssetProvider _assets = null!;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    private readonly CaseElementsSettings _settings = new();
    private ZodButtonBase _button = null!;
    private Panel _tile = null!;
    private Image _icon = null!;
    private CaseElementRevealAnim _reveal = null!;
    private CaseElementInvestigateAnim _investigate = null!;
    private Sequence? _playing;

    public Action<CaseElementWidget>? Clicked { get; set; }

    public CaseElementModel CaseElementModel { get; private set; } = null!;

    public bool Selected { get; private set; }

    public bool IsLocked { get; private set; }

    public static Node Build()
    {
        var widget = new CaseElementWidget();
        var flash = Plate(Theme.White, Shapes.Tile).Filling().Hidden();
        var glow = Icon("glyph_rays").Tinted(Theme.Gold).Filling().Hidden();
        widget._tile = IconTile(widget._icon = Icon()).With(glow, flash).Filling();
        // Puts the glow first among the tile's children, so that it lies behind the icon while the
        // flash stays in front.
        glow.Node.SiblingIndex = 0;
        widget._button = Tappable("ClueButton", Plate(Theme.Sand, Shapes.Tile).Sized(IconSize.Huge).With(widget._tile));
        widget._reveal = widget._button.As(new CaseElementRevealAnim(widget._button.Grouped(), flash));
        widget._investigate = widget._button.As(new CaseElementInvestigateAnim(flash, glow.Node));
        return widget._button.As(widget).Node;
    }

    public void SetData(CaseElementModel model, Node? animationsId, string context)
    {
        CaseElementModel = model;
        Node.Name = $"ClueButton_{model.StaticModel.Id}";
        _investigate.Dialogue = model.StaticModel.Dialogue;
        _reveal.SetData(animationsId, model.StaticModel.Id, context);
        _investigate.SetData(animationsId, model.StaticModel.Id, context);
        // Setup reads the animation's flag, so it has to follow the SetData call that tells the
        // animation its clue and context.
        _reveal.Setup();
        Paint();
    }

    /// <summary>
    /// Stores the flag only; the look changes at the next Paint, through Refresh or a change of
    /// selection.
    /// </summary>
    public void SetLocked(bool locked) => IsLocked = locked;

    public void Select() => SetSelected(true);

    public void Deselect() => SetSelected(false);

    /// <summary>Leaves a running animation undisturbed.</summary>
    public Sequence Refresh()
    {
        // The caller gets an empty sequence, not the running one, so waiting on it does not wait
        // for the animation.
        if (_playing is { IsActive: true })
            return Node.Sequence();
        // Undoes the zero alpha that Setup may have left. It has to come before TryPlay, because a
        // reveal starts by setting alpha to 0 itself.
        Node.Group().Alpha = 1;
        Paint();
        // Investigated is tested before the reveal, so a clue that is both revealed and
        // investigated tries only the investigate animation.
        _playing =
            !CaseElementModel.Revealed ? Node.Sequence()
            : CaseElementModel.Investigated ? _investigate.TryPlay()
            : _reveal.TryPlay();
        return _playing;
    }

    protected override void InitializeInternal()
    {
        IsLocked = false;
        Selected = false;
        Wire(_button, () => Clicked?.Invoke(this));
    }

    protected override void DisposeInternal()
    {
        // Finishes a running animation instead of dropping it, so that its last callback still
        // hides the flash.
        _playing?.Complete();
        Clicked = null;
    }

    private void SetSelected(bool selected)
    {
        Selected = selected;
        Paint();
    }

    private void Paint()
    {
        var clue = CaseElementModel;
        // With the tile off, only the sand plate remains as the empty slot.
        _tile.Node.Active = clue.Revealed;
        _button.Interactable = clue.Revealed && !Selected;
        _tile.Transform.LocalScale = new Vector3(Selected ? SelectedScale : 1);
        // Locked wins over investigated. An unlocked, investigated and selected clue gets the tile
        // colour "clue_back_selected", while its icon colour stays "icon_investigated".
        var (background, icon) =
            IsLocked ? ("back_locked", "icon_locked")
            : clue.Investigated ? ("clue_back", "icon_investigated")
            : ("no_investigated_back", "clue_back");
        _tile.Color = _colors.GetAssociatedColor(Selected ? $"{background}_selected" : background);
        _icon.Color = _colors.GetAssociatedColor(icon);
        _icon.Sprite =
            IsLocked ? _settings.LockedIcon
            : !clue.Investigated ? _settings.UnknownIcon
            : _assets.ProvideResourceByName<Sprite>(clue.StaticModel.ClueIcon) ?? _settings.FallbackIcon;
    }
}
