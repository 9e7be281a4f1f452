using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;

namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>Makes the horizontal, paged scroll view on its node settle on one card after every drag.</summary>
public sealed class PaginationScroll : Component, IDragHandler, IEndDragHandler
{
    private const float FadeDuration = 0.1f;
    private const float SnapDuration = 0.3f;

    private List<IPaginationScrollElementHandler> _cards = [];
    private IPaginationScrollHandler? _handler;
    private Sequence? _sequence;
    private Tween? _snap;
    private float _delta;

    public PaginationDotsWidget? Dots { get; set; }

    public ePaginationMode BehaviourWhenSameElement { get; set; } = ePaginationMode.Slide;

    /// <summary>In pixels.</summary>
    public float MinDeltaToSlide { get; set; } = 150f;

    public int CurrentIndex { get; private set; }

    /// <summary>The group that holds the cards.</summary>
    public CanvasGroup Content => Scroll.Content.Node.Group();

    private ScrollView Scroll => field ??= Node.Require<ScrollView>();

    private bool CanPage => _cards.Count > 0 && Scroll.Enabled;

    public void SetHandler(IPaginationScrollHandler? handler) => _handler = handler;

    /// <summary>Takes up the cards anew and fades in on the first.</summary>
    public void Refresh()
    {
        // The earlier fade would show the cards again, and select among cards that may be gone.
        _sequence?.Kill();
        _snap?.Kill();
        Content.Alpha = 0f;
        _cards = [.. Content.Node.FindAll<IPaginationScrollElementHandler>()];
        _sequence = Node.Sequence()
            .AppendInterval(FadeDuration)
            .AppendCallback(Rewind)
            .Append(Content.TweenAlpha(1f, FadeDuration));
    }

    public void OnDrag(PointerEvent pointer)
    {
        _delta += pointer.Delta.X;
        if (!CanPage)
            return;
        _snap?.Kill();
        _handler?.OnScroll();
        for (var i = 0; i < _cards.Count; i++)
            _cards[i].OnScroll();
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        var delta = _delta;
        _delta = 0f;
        if (!CanPage)
            return;
        NearPoint(Scroll.HorizontalNormalizedPosition, out var index);
        if (index == CurrentIndex && BehaviourWhenSameElement == ePaginationMode.Slide && Math.Abs(delta) > MinDeltaToSlide)
            index = Math.Clamp(index - Math.Sign(delta), 0, _cards.Count - 1);
        SlideTo(index);
    }

    public void SlideTo(int index)
    {
        SelectElement(index);
        Node.TweenScale(1f, FadeDuration);
        _snap?.Kill();
        _snap = Scroll.TweenProgress(PointOf(index), SnapDuration).SetEase(Ease.OutBack);
    }

    public void SelectElement(int index)
    {
        CurrentIndex = index;
        if (_cards.Count == 0)
            return;
        _cards[index].OnSelect();
        Dots?.SelectDot(index);
        _handler?.OnSelect(index);
    }

    /// <summary>The scroll position of the card nearest to a position; of two equally near, the earlier.</summary>
    public float NearPoint(float value, out int index)
    {
        var last = Math.Max(_cards.Count - 1, 0);
        index = Math.Clamp((int)MathF.Ceiling((value * last) - 0.5f), 0, last);
        return PointOf(index);
    }

    private float PointOf(int index) => _cards.Count > 1 ? index / (_cards.Count - 1f) : 0f;

    private void Rewind()
    {
        Scroll.HorizontalNormalizedPosition = 0f;
        Dots?.SetNumDots(_cards.Count);
        SelectElement(0);
    }
}
