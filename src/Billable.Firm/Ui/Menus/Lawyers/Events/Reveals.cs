using System.Numerics;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Lawyers.Events;

/// <summary>Brings parts of a talk in and out while they keep their room, so that the popup stays still.</summary>
internal static class Reveals
{
    extension(CanvasGroup group)
    {
        public void Conceal()
        {
            group.Node.KillTweens();
            group.Alpha = 0;
            group.Interactable = false;
            group.BlocksRaycasts = false;
        }

        public void Reveal()
        {
            group.Conceal();
            group.Interactable = true;
            group.BlocksRaycasts = true;
            group.Transform.LocalScale = new Vector3(0.9f);
            group.Node.TweenScale(1f, UIAnimations.StandardDuration).SetEase(Ease.OutBack);
            group.TweenAlpha(1, UIAnimations.StandardDuration);
        }
    }
}
