/*
 * Shows prizes in two ways: resources as icons in a grid, and characters as figures in the scene,
 * filmed by a second camera whose picture appears inside the menu. InitializeInternal builds that
 * set; AssociatePrizes then adds a view for each prize it can show and spaces the characters out.
 * It must come after initialization, because the line-up uses the preview camera. The camera is
 * enabled only from PreShow to PostHide, which also destroys the views.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.GameData.Gacha;
using Billable.Templates.Menus;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Gacha;

/// <summary>
/// Shows what a spin or a chest gave, and forgets it when it is hidden: resources as icons, and characters through a camera
/// of their own.
/// </summary>
public sealed class ExampleGachaMenu() : TemplateMenu("Prizes")
{
    private const float PreviewHeight = 480;
    private const float CharacterSpacing = 1.1f;

    // Beyond the reach of the scene's own camera.
    private static readonly Vector3 PreviewPosition = new(1000, 0, 1000);

    private readonly GridLayout _iconsGrid = Grid(3);
    private readonly OffscreenPicture _preview = new(600, 320);
    private readonly Node _characterPlaceHolder = new("Characters");
    private readonly List<GachaPrizeView> _views = [];
    private Camera _previewCamera = null!;
    private Panel _previewArea = null!;

    /// <summary>Prizes of other kinds have no view.</summary>
    public void AssociatePrizes(IEnumerable<GachaPrizesModel> prizes)
    {
        // New views join those already there, so two calls without a hide in between show both
        // sets of prizes.
        foreach (var prize in prizes)
        {
            if (prize.Type == GachaType.RESOURCES)
                Place(IconGachaView.Build(), _iconsGrid.Node, prize);
            else if (prize.Type == GachaType.CHARACTERS)
                Place(new Node("Character").Add<CharacterGachaView>(), _characterPlaceHolder, prize);
        }

        LineUpCharacters();
    }

    protected override Component BuildContent() =>
        Column(_previewArea = Well(Make("Preview", new PictureView(_preview)).Height(PreviewHeight)).Hidden(), _iconsGrid);

    protected override void InitializeInternal()
    {
        // The menu must already be below a Scene. The set hangs on the scene's node, not on the
        // menu's, so it stands in the world rather than in the interface.
        var set = Node.FindAbove<Scene>()!.Node.AddChild("GachaPreview");
        set.Transform.LocalPosition = PreviewPosition;
        set.AddChild(_characterPlaceHolder);
        _previewCamera = set.AddChild("Camera")
            .Add(
                new Camera
                {
                    Target = _preview,
                    Background = Rgba.Clear,
                    Enabled = false,
                }
            );
        _previewCamera.Aim(PreviewPosition + (0.8f * Vector3.UnitY), pitch: 12, yaw: 200, distance: 4.2f);
    }

    protected override void PreShow() => _previewCamera.Enabled = true;

    protected override void PostHide()
    {
        _previewCamera.Enabled = false;
        _previewArea.Node.Active = false;
        _views.ForEach(view => view.Node.Destroy());
        _views.Clear();
    }

    /// <summary>
    /// The view joins the tree before Setup runs, because the setup steps use its injected
    /// services.
    /// </summary>
    private void Place(GachaPrizeView view, Node holder, GachaPrizesModel prize)
    {
        holder.AddChild(view.Node);
        view.Setup(prize);
        _views.Add(view);
    }

    private void LineUpCharacters()
    {
        var characters = _views.OfType<CharacterGachaView>().ToList();
        // Centres the row on the set: three characters give a middle of 1 and offsets of -1.1, 0
        // and 1.1 along the camera's right, and two give -0.55 and 0.55.
        var middle = (characters.Count - 1) / 2f;
        foreach (var (index, character) in characters.Index())
            character.Transform.LocalPosition = (index - middle) * CharacterSpacing * _previewCamera.Right;
        // Without characters, the preview takes no place above the icons.
        _previewArea.Node.Active = characters.Count > 0;
    }
}
