using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui;
using Billable.Framework.Ui.StartUp;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Boot;

/// <summary>The splash in the firm's look. A running season colours its sky and brings its own emblem.</summary>
public sealed class ZodSplashScreen : SplashScreen
{
    private const float SwaySeconds = 3f;
    private const float SwayDegrees = 5f;
    private const float SeasonTint = 0.4f;
    private const int LastSeason = 99;

    private Panel _sky = null!;
    private StackLayout _logo = null!;

    // The bar and the tip are pinned, so that the logo stays put while they come and go.
    protected override void BuildLayout() =>
        this.With(
            _sky = Curtain(),
            Column(_logo = Logo()).Width(Widths.Column).Pinned(Anchor.Center, up: IconSize.Hero),
            ProgressBarArea = Column(ProgressBar = ProgressBar(Theme.Gold))
                .Width(Widths.Bubble)
                .Pinned(Anchor.Center, up: -IconSize.Small)
                .Grouped(),
            TipArea = Banner(Theme.Smoke, TipLabel = Body().OnDark().Centered())
                .Padded(Space.Wide)
                .Width(Widths.Popup)
                .Pinned(Anchor.Center, up: -IconSize.Huge)
                .Grouped(),
            VersionArea = Lines(VersionLabel = Caption().OnDark().RightAligned(), UserIdLabel = Caption().OnDark().RightAligned())
                .Width(Widths.Popup)
                .Pinned(Anchor.TopRight, up: -Space.Loose)
                .Grouped()
        );

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        var usual = Sway("icon_scales", Theme.Navy);
        // The splash comes before the design data, whose seasons take the two looks in turn.
        var odd = Sway("season_banner_01", Theme.Premium);
        var even = Sway("season_banner_02", Theme.Positive);
        Node.Add(
            new SplashAnimationsController
            {
                Animator = Node.Add(new Animator(usual)),
                DefaultController = usual,
                Animations =
                [
                    .. Enumerable.Range(1, LastSeason).Select(number => ($"SEASON_{number:00}", number % 2 == 1 ? odd : even)),
                ],
            }
        );
    }

    // The half-built world would be merged and drawn in every frame of the load, and nobody could see it.
    protected override void PostShow()
    {
        base.PostShow();
        Stage.Get<RenderWorld>().IsCovered = true;
    }

    // The world's first picture is slow, so it is drawn in the pause before the fade, where nothing moves.
    protected override Sequence HideInternal() => base.HideInternal().InsertCallback(UIAnimations.StandardDuration, Uncover);

    protected override void PostHide() => Uncover();

    private void Uncover() => Stage.Get<RenderWorld>().IsCovered = false;

    private AnimatorController Sway(Sprite emblem, Rgba tint)
    {
        var picture = _logo.Node.Find(EmblemName, includeInactive: true)!.Require<Image>();
        return new AnimatorController(emblem.Name).State("Sway", SwaySeconds, Draw, loops: true);

        void Draw(float progress)
        {
            picture.Sprite = emblem;
            _sky.Color = Rgba.Lerp(Theme.Navy, tint, SeasonTint);
            picture.Transform.LocalRotation = Transform.Euler(0, 0, SwayDegrees * float.SinPi(2 * progress));
        }
    }
}
