using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Ui;

/// <summary>Chooses once whether its canvas scales with the screen's width, as a phone's does, or with its height.</summary>
public sealed class iPadCanvasScaler : Component
{
    private const float NarrowestTablet = 0.625f;

    public void AdjustForMobile() => Node.Require<CanvasScaler>().MatchWidthOrHeight = 0f;

    public void AdjustForTablet() => Node.Require<CanvasScaler>().MatchWidthOrHeight = 1f;

    protected override void OnStart()
    {
        if (Stage.Get<Screen>().Aspect < NarrowestTablet)
            AdjustForMobile();
        else
            AdjustForTablet();
    }
}
