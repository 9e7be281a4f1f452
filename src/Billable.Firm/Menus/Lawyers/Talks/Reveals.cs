using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Menus.Lawyers.Talks;

/// <summary>Brings parts of a talk in and out while they keep their room, so that the popup stays still.</summary>
internal static class Reveals
{
    extension(CanvasGroup group)
    {
        public void Conceal()
        {
            group.Node.KillTweens();
            (group.Alpha, group.Interactable, group.BlocksRaycasts) = (0, false, false);
        }

        public void Reveal()
        {
            group.Conceal();
            (group.Interactable, group.BlocksRaycasts) = (true, true);
            group.Transform.LocalScale = new Vector3(0.9f);
            group.Node.TweenScale(1f, UIAnimations.StandardDuration).SetEase(Ease.OutBack);
            group.TweenAlpha(1, UIAnimations.StandardDuration);
        }
    }
}
