using System.Numerics;
using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Colours;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>Whether a star has been won.</summary>
public enum eStarState
{
    OFF,
    SHINY,
}

/// <summary>A star that is dull until it is won and shines from then on. It swells when that happens in view.</summary>
public sealed class StarWidget : Component
{
    private const float SwellSeconds = 0.35f;
    private const float SwellScale = 1.7f;

    [Inject]
    private readonly IColorLibrary _colors = null!;

    private Image _image = null!;
    private Image _shine = null!;
    private Rgba? _tint;

    public eStarState State { get; private set; } = eStarState.SHINY;

    /// <summary>Whether it loses its own colours while it is off, so that only the tint is left.</summary>
    public bool IsGreyWhenOff { get; set; }

    public static StarWidget Build(float size, string sprite = "icon_star")
    {
        var star = new StarWidget
        {
            _image = Icon(sprite).Filling(),
            _shine = Icon("glyph_rays").Tinted(Theme.Gold).Filling(-size / 4).Named("Shine"),
        };
        star._shine.As(new Spin(degreesPerSecond: 20));
        return Layer(star._shine, star._image).Sized(size).Named("Star").As(star);
    }

    public void SetState(eStarState state)
    {
        if (state == eStarState.SHINY && State == eStarState.OFF && IsActive)
        {
            Transform.LocalScale = new Vector3(SwellScale);
            Node.TweenScale(1f, SwellSeconds).SetEase(Ease.OutBack);
        }

        State = state;
        UpdateColors();
    }

    /// <summary>The colour, by its id in the library, that the star has while it is off.</summary>
    public void SetTint(string colorId)
    {
        _tint = _colors.GetAssociatedColor(colorId);
        UpdateColors();
    }

    private void UpdateColors()
    {
        var isShiny = State == eStarState.SHINY;
        _shine.Node.Active = isShiny;
        _image.Grey = !isShiny && IsGreyWhenOff;
        _image.Color = !isShiny && _tint is { } tint ? tint : _colors.GetAssociatedColor("reputation_star_active");
    }
}
