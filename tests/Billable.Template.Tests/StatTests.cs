/*
 * Checks how modifiers of different layers build on one another in a stat, how a stat reports its
 * falls, and how a locker bounds it. The modifiers come mostly from short texts handed to
 * StatModifierFactory.Parse, and the theories spell out the expected arithmetic in their data
 * rows. Two of the tests also take the modifiers off again and expect the starting value back.
 */
using Billable.Templates.Stats;
using R3;
using static Billable.Templates.Stats.EStatValueType;

namespace Billable.Templates.Tests;

public sealed class StatTests
{
    /// <summary>
    /// In the first row both multipliers read the 100 of the layer below and not the added 10: 100
    /// + 10 + 50 + 50 = 210. In the second, 100 is equipped first and the percentage then reads
    /// that total: 200 + 20 = 220. The texts of the last row leave the stat at 100.
    /// </summary>
    [Theory]
    [InlineData("10 *0.5 *0.5", 210, 210)]
    [InlineData("%10 100", 200, 220)]
    [InlineData("-3.5 1e2", 196.5f, 196.5f)]
    [InlineData("x2 10% * %", 100, 100)]
    public void ModifiersReadTheLayerBelowAndComeOffAgain(string texts, float equipped, float current)
    {
        IStat stat = new Stat(StatType.HP, 100);
        var modifiers = texts
            .Split(' ')
            .Select(text => StatModifierFactory.Parse(text, StatType.HP, false, false, Equipped))
            .ToList();

        modifiers.ForEach(stat.AddModifier);
        Assert.Equal(equipped, stat.GetBaseValue());
        Assert.Equal(current, stat.GetCurrentValue());
        modifiers.ForEach(stat.DeleteModifier);
        Assert.Equal(100, stat.GetCurrentValue());
    }

    [Fact]
    public void RecalculatingKeepsStoredChangesAndTellsObserversOnlyTheResult()
    {
        var stat = new Stat(StatType.HP, 10);
        var falls = new List<float>();
        stat.AddModifier(StatModifierFactory.Parse("%25", StatType.HP, permanent: false, round: true, Modified));
        stat.AddModifier(StatModifierFactory.CreateAddModifier(StatType.HP, "", 20, permanent: true, Modified));
        stat.AddLinker(new RatioBasedLinker(new Stat(StatType.MAX_HP, 7), 0.5f, Modified));
        Assert.Equal(35, stat.GetValue(Modified));

        // Watching starts after the setup, so only the three changes below can be heard. Setting
        // the equipped value and clearing the linkers are falls, to 21 and to 19. Adding 1 in
        // between is a rise and stays silent.
        using var watch = ((IStat)stat).OnValueDecreased().Subscribe(falls.Add);
        stat.SetValue(Equipped, 14);
        stat.AddToModifiedValue(1);
        stat.ClearLinkers();
        Assert.Equal([21, 19], falls);
    }

    /// <summary>
    /// The stat stands at 10 with a base of 100. Adding 200 stops at 100 and taking 15 stops at 0,
    /// while %200 adds twice the base and reaches 210, past the ceiling.
    /// </summary>
    [Theory]
    [InlineData("200", 100)]
    [InlineData("-15", 0)]
    [InlineData("*-2", 0)]
    [InlineData("5", 15)]
    [InlineData("%200", 210)]
    public void ALockerStopsAtItsBounds(string text, float current)
    {
        var stat = new Stat(StatType.HP, 100);
        stat.SetModifiedValue(10);
        IStat locked = new MaxAndMinStatLockerDecorator(stat);
        var modifier = StatModifierFactory.Parse(text, StatType.HP, false, false, Modified);

        locked.AddModifier(modifier);
        Assert.Equal(current, locked.GetCurrentValue());
        // Removal has to give back what really took effect: 200 raised the stat by only 90, so
        // taking off the full 200 would not end at 10.
        locked.DeleteModifier(modifier);
        Assert.Equal(10, locked.GetCurrentValue());
    }
}
