using Billable.Engine.Routines;
using Billable.Engine.Timing;

namespace Billable.Firm.People.Behaviours;

/// <summary>A step of a routine: plays an animation, to its end or for a random while.</summary>
public sealed class PersonPlayAnimation(ZodPeopleController person, string animationName, Dice dice)
{
    public float MinDelay { get; init; }

    public float MaxDelay { get; init; }

    public bool WaitForAnimationEnd { get; init; }

    public IEnumerable<Wait> Execute()
    {
        person.Animation.PlayAnimation(animationName);
        if (!WaitForAnimationEnd)
        {
            yield return Wait.Seconds(dice.Range(MinDelay, MaxDelay));
            yield break;
        }

        yield return Wait.EndOfFrame;
        yield return Wait.Until(() => person.View?.Animator is not { NormalizedTime: < 1 });
    }
}
