using Billable.Engine.Animation;
using Billable.Engine.Diagnostics;
using Billable.Engine.Tree;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Gives the splash's animator the controller that goes with a splash id.</summary>
public sealed class SplashAnimationsController : Component
{
    public Animator? Animator { get; init; }

    public required AnimatorController DefaultController { get; init; }

    /// <summary>Of two with one key, the first counts.</summary>
    public IReadOnlyList<(string Key, AnimatorController Value)> Animations { get; init; } = [];

    public void SetSplashController(string id)
    {
        if (Animator is null)
            Log.Error("Splash animator not assigned");
        else
            Animator.Controller = Animations.FirstOrDefault(pair => pair.Key == id).Value ?? DefaultController;
    }
}
