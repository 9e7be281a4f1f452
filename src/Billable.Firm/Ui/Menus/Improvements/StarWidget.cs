using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Improvements;

/// <summary>Whether a star has been won.</summary>
public enum eStarState
{
    OFF,
    SHINY,
}

/// <summary>A star that is grey until it is won, and swells when that happens in view.</summary>
public sealed class StarWidget : Component
{
    private const float SwellSeconds = 0.35f;
    private const float SwellScale = 1.7f;

    private Image _image = null!;

    public eStarState State { get; private set; } = eStarState.SHINY;

    public static StarWidget Build(float size)
    {
        var star = new StarWidget { _image = Icon("icon_star", size) };
        return star._image.Named("Star").As(star);
    }

    public void SetState(eStarState state)
    {
        if (state == eStarState.SHINY && State == eStarState.OFF && IsActive)
        {
            Transform.LocalScale = new Vector3(SwellScale);
            Node.TweenScale(1f, SwellSeconds).SetEase(Ease.OutBack);
        }

        State = state;
        _image.Grey = state == eStarState.OFF;
    }
}
