/*
 * Turns an amount of currency into a burst of pooled icons that share it out. ShowSequence spawns
 * the icons, gives each its share, and runs their flights side by side, with a callback as each
 * one lands. After a last pause, Despawn returns them to the pool. Initialize must come first, as
 * it makes the pool, and Dispose takes back icons still in flight.
 */
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Framework.Core.Pools;

namespace Billable.Firm.Ui.Hud.FlyingResources;

/// <summary>A size of burst, for amounts above a threshold.</summary>
public readonly record struct AmountSetup(double ResourceAmount, int ElementsCount);

/// <summary>The bursts of one currency: icons spring from a point, scatter, and fly to its counter.</summary>
public sealed class ResourceObtainedEffect(Sprite? icon, params AmountSetup[] setups) : Component
{
    private const int PooledIcons = 10;
    private const float SpawnDuration = 0.2f;
    private const float TravelToStartDuration = 0.1f;
    private const float TravelDelay = 0.2f;
    private const float TravelDuration = 0.55f;
    private const float TravelExtraDuration = 0.04f;
    private const float Linger = 1f;
    private const float SizeJitter = 0.1f;
    private const float SpeedJitter = 0.1f;
    private const float MaxTilt = 25f;
    /// <summary>
    /// Distance grows with the root of the index: the first icon lies about 44 from the start and
    /// the twelfth about 210.
    /// </summary>
    private const float ScatterSpacing = 62f;
    private const float GoldenAngle = 2.4f;

    [Inject]
    private readonly Dice _dice = null!;

    private readonly List<ResourceObtainedElement> _spawnedElements = [];
    private InternalPool<ResourceObtainedElement> _pool = null!;

    /// <summary>
    /// Stays true through the pause after the last landing, because the icons leave the list only
    /// when despawned.
    /// </summary>
    public bool Active => _spawnedElements.Count > 0;

    public IReadOnlyList<ResourceObtainedElement> SpawnedElements => _spawnedElements;

    /// <summary>
    /// Called again, it keeps the pool it has.
    /// </summary>
    public void Initialize() =>
        _pool ??= new InternalPool<ResourceObtainedElement>(
            new Template(() => ResourceObtainedElement.Build(icon)),
            Node,
            PooledIcons
        );

    public void Dispose()
    {
        // Stops the bursts before their icons are taken back, or a closing callback could despawn
        // the same icons a second time.
        Node.KillTweens();
        // Passes a copy, since Despawn removes from the list while it walks through the icons it
        // was given.
        Despawn([.. _spawnedElements]);
    }

    /// <summary>That of the largest threshold below the amount, or else of the first.</summary>
    public int CalculateElementsCount(double amount) =>
        setups
            .Aggregate((taken, next) => next.ResourceAmount < amount && next.ResourceAmount > taken.ResourceAmount ? next : taken)
            .ElementsCount;

    public Sequence ShowSequence(
        double amount,
        int count,
        string itemType,
        Vector2 start,
        Vector2 target,
        Action<ResourceObtainedElement> onElementTravelFinish
    )
    {
        var burst = Node.Sequence();
        var elements = new ResourceObtainedElement[count];

        // Twelfths would not add up to the very amount, so all but one of the icons carry a whole number.
        var share = Math.Floor(amount / count);
        for (var i = 0; i < count; i++)
        {
            var element = _pool.Spawn();
            // The first icon takes the remainder. For 100 and 12 icons the share is 8, so it
            // carries 100 - 88 = 12. For 5 and 12 icons the share is 0 and it carries all 5.
            element.SetData(i == 0 ? amount - (share * (count - 1)) : share, i, count, itemType);
            elements[i] = element;
            _spawnedElements.Add(element);
            // Inserting at 0 makes the flights overlap instead of queueing up. The callback hangs
            // on the icon's own sequence, so it comes at that icon's landing.
            burst.Insert(0, ShowElement(element, start, target).AppendCallback(() => onElementTravelFinish(element)));
        }

        return burst.AppendInterval(Linger).AppendCallback(() => Despawn(elements));
    }

    // Like the seeds of a sunflower, so that any number of icons makes an even heap.
    private static Vector2 GetPositionForElement(int index) =>
        new Vector2(MathF.Cos(index * GoldenAngle), MathF.Sin(index * GoldenAngle)) * ScatterSpacing * MathF.Sqrt(index + 0.5f);

    private Sequence ShowElement(ResourceObtainedElement element, Vector2 start, Vector2 target)
    {
        // Later icons fly longer, so they land one after another. Index 0 takes between 0.495 and
        // 0.605 seconds, and index 11 between 0.935 and 1.045.
        var flight = (Jitter(SpeedJitter) * TravelDuration) + (TravelExtraDuration * element.Index);
        var sequence = Node.Sequence()
            .Append(element.ShowSequence(start, Jitter(SizeJitter), _dice.Range(-MaxTilt, MaxTilt)))
            .AppendInterval(SpawnDuration / element.TotalCount * element.Index)
            .Append(element.TravelSequence(start + GetPositionForElement(element.Index), TravelToStartDuration, Ease.OutQuad))
            .AppendInterval(TravelDelay)
            .Append(element.TravelSequence(target, flight, Ease.InQuad));
        // The shrinking is laid over the end of the flight and finishes with it. A sequence of
        // 1.05 seconds starts to shrink at 0.85.
        return sequence.Insert(sequence.Duration - ResourceObtainedElement.HideDuration, element.HideSequence());
    }

    /// <summary>
    /// Gives a factor around 1: a reach of 0.1 yields 0.9 to 1.1.
    /// </summary>
    private float Jitter(float reach) => _dice.Range(1 - reach, 1 + reach);

    private void Despawn(ResourceObtainedElement[] elements)
    {
        foreach (var element in elements)
        {
            // Resets the icon before the pool gets it, so that its next use starts without the old
            // share, glow or tweens.
            element.Dispose();
            _pool.Despawn(element);
            _spawnedElements.Remove(element);
        }
    }
}
