/*
 * Runs queued sprites through a single image on a round plate, by scaling the plate up and down.
 * ShowExtraImage adds to the queue and starts an animation only if none is running. From then on
 * each finished animation starts the next, hide and show in turn, until the queue is empty.
 * IsShown changes only when a tween ends or Clear resets everything.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Ui.Assets;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Dialogs.Popups;

/// <summary>A picture of what is being talked about. Pictures take turns: one goes before the next comes.</summary>
public sealed class DialogPopupExtraImageContent(Image image) : Component
{
    private const float Seconds = 0.25f;

    private readonly Queue<Sprite?> _imageQueue = [];

    [Inject]
    private readonly IAssetProvider _assetProvider = null!;

    private Tween? _animation;

    /// <summary>The last animation to finish was a show.</summary>
    public bool IsShown { get; private set; }

    public Sprite? Sprite => image.Sprite;

    private bool IsAnimating => _animation is not null;

    public static DialogPopupExtraImageContent Build()
    {
        var image = Icon(size: IconSize.Hero - Space.Loose * 2);
        var medal = Plate(Theme.Paper, Shapes.Round with { Shadow = 24, Border = 12, BorderColor = Theme.Gold });
        medal.Rect.Pin(Anchor.Center, new Vector2(IconSize.Hero + Space.Loose), new Vector2(0, IconSize.Hero));
        return medal.With(image.Pinned(Anchor.Center)).Named("DialogImage").Hidden().As(new DialogPopupExtraImageContent(image));
    }

    public void ShowExtraImage(string? spriteName)
    {
        _imageQueue.Enqueue(_assetProvider.ProvideResourceByName<Sprite>(spriteName));
        // With a picture up, this starts its hide, and the callback then shows the new one. During
        // an animation, queueing is enough.
        if (!IsAnimating)
            Animate(show: !IsShown);
    }

    /// <summary>Does nothing while a picture comes or goes.</summary>
    public void HideExtraImage()
    {
        if (IsShown && !IsAnimating)
            Animate(show: false);
    }

    public void Clear()
    {
        _animation?.Kill();
        _imageQueue.Clear();
        _animation = null;
        IsShown = false;
        Node.Active = false;
    }

    private void Animate(bool show)
    {
        if (show)
        {
            // Only a show takes from the queue, and a show starts only when something is queued,
            // so this cannot run dry.
            image.Sprite = _imageQueue.Dequeue();
            Node.Active = true;
            Transform.LocalScale = Vector3.Zero;
        }
        _animation = Node.TweenScale(show ? 1 : 0, Seconds)
            .SetEase(show ? Ease.OutBack : Ease.InQuad)
            .SetRealTime()
            .OnComplete(() =>
            {
                // Cleared before the next Animate, which stores its own tween here.
                _animation = null;
                IsShown = show;
                Node.Active = show;
                if (_imageQueue.Count > 0)
                    Animate(!show);
            });
    }
}
