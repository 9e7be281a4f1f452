using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>One way of presenting a skill reward. It keeps its room while hidden, so that nothing around it moves.</summary>
public abstract class SpecialRewardMenuContent : Component
{
    protected const float Bounciness = 1.25f;
    private const float FadeSeconds = 0.3f;

    private Sequence? _running;

    [Inject]
    protected SpecialRewardsUIAdapter Rewards { get; } = null!;

    protected SpecialRewardData Prize { get; private set; }

    public void SetPrizeData(SpecialRewardData prize)
    {
        Prize = prize;
        SetPrizeDataInternal();
    }

    public Sequence Show() => Restart().AppendCallback(() => Node.Group().Alpha = 1).Append(ShowInternal());

    public Sequence Hide() => Restart().Append(Node.Group().TweenAlpha(0, FadeSeconds));

    public virtual void ShowInstantly()
    {
        _running?.Kill();
        Node.Group().Alpha = 1;
        Transform.LocalScale = Vector3.One;
    }

    public void HideInstantly()
    {
        _running?.Kill();
        Node.Group().Alpha = 0;
    }

    protected abstract void SetPrizeDataInternal();

    protected abstract Sequence ShowInternal();

    /// <summary>Bounces the whole content in, and leaves a moment to read it.</summary>
    protected Sequence PopIn() => Node.Sequence().Append(Node.Group().BouncyScaleIn(Bounciness, 0.2f)).AppendInterval(0.5f);

    private Sequence Restart()
    {
        _running?.Kill();
        _running = Node.Sequence();
        return _running;
    }
}
