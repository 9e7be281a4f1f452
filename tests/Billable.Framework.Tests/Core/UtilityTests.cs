/*
 * Checks the small helpers for names, numbers, enums, random draws, colours, dates and
 * collections, each test standing alone. Most are plain calls; a TestStage is made only where a
 * helper needs a node tree or writes to the log.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Framework.Core.Utilities;
using Billable.Testing;

namespace Billable.Framework.Tests.Core;

public sealed class UtilityTests
{
    /// <summary>
    /// An underscore starts a new word, and so does a capital followed by a small letter: "ABCDef"
    /// splits into ABC and Def, which gives "AbcDef".
    /// </summary>
    [Theory]
    [InlineData("TRAFFIC_ZOD", "TrafficZod", "trafficZod")]
    [InlineData("DOCTOR_OFFICE_01", "DoctorOffice01", "doctorOffice01")]
    [InlineData("ABCDef", "AbcDef", "abcDef")]
    [InlineData("A_B", "AB", "aB")]
    [InlineData("", "", "")]
    public void ConvertsDesignNames(string name, string pascal, string camel)
    {
        Assert.Equal(pascal, name.ToPascalCase());
        Assert.Equal(camel, name.ToCamelCase());
    }

    /// <summary>
    /// A plain cast of 0.85f gives 0.8500000238..., but the helper has to return 0.85. At 1e30 the
    /// result is the float's exact value, and infinity passes through.
    /// </summary>
    [Theory]
    [InlineData(0.85f, 0.85)]
    [InlineData(1e30f, 1.0000000150474662e30)]
    [InlineData(float.PositiveInfinity, double.PositiveInfinity)]
    public void WidensToTheNumberThatWasWritten(float value, double expected) => Assert.Equal(expected, value.Widen());

    /// <summary>
    /// Case is ignored both ways, "Paper" for PAPER and "INK" for ink. The text "1" is refused
    /// although it is the number of PAPER.
    /// </summary>
    [Theory]
    [InlineData("Paper", Stock.PAPER)]
    [InlineData("INK", Stock.ink)]
    [InlineData("1", Stock.None)]
    [InlineData(null, Stock.None)]
    public void ReadsAnEnumByNameOnly(string? text, Stock expected) => Assert.Equal(expected, text.ToEnum(Stock.None));

    /// <summary>
    /// An index with weight 0 is not drawn while others have weight. If the weights add up to
    /// nothing the last index is given: 2 - 1 = 1, and -1 for an empty array.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 1, 0, 1 }, new[] { 1, 3 })]
    [InlineData(new[] { 0, 0 }, new[] { 1 })]
    [InlineData(new int[0], new[] { -1 })]
    public void AWeightedDrawReachesExactlyTheWeightedIndices(int[] weights, int[] reachable)
    {
        var dice = new Dice(1);
        Assert.Equal(
            reachable,
            Enumerable.Range(0, 100).Select(_ => dice.GetRandomIndexUsingWeightArray(weights)).Distinct().Order()
        );
    }

    [Fact]
    public void AColourSurvivesItsHexFormAndLiesNearerItsNeighbourThanItsOpposite()
    {
        // The last two digits, CC, are dropped: the result equals a colour built from three
        // channels, with hex 80 as 128 / 255.
        var orange = Tools.HexToRGB("FF8000CC");

        Assert.Equal(new Rgba(1, 128 / 255f, 0), orange);
        Assert.Equal("FF8000", Tools.ColorToHex(orange));
        // The distance adds up the channel differences on a scale of 255: 3 * 255 = 765.
        Assert.Equal(765, Tools.Distance(Rgba.White, Rgba.Black));
        Assert.InRange(
            Tools.ColorDistance(orange, Tools.HexToRGB("FF9010")),
            1,
            Tools.ColorDistance(orange, Tools.HexToRGB("0080FF"))
        );
    }

    /// <summary>
    /// The parent stands at x = 10 and the copy is placed at 1. Taken as a world position that
    /// stays 1; taken within the parent it becomes 10 + 1 = 11.
    /// </summary>
    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 11)]
    public void ACopyIsPlacedInTheWorldOrWithinItsParent(bool worldPositionStays, float x)
    {
        using var game = new TestStage();
        var parent = game.Root.AddChild("Parent");
        parent.Transform.Position = 10 * Vector3.UnitX;

        var copy = Tools.Instantiate(
            new Template(() => new Node("Copy")),
            parent,
            Vector3.UnitX,
            Quaternion.Identity,
            worldPositionStays
        );

        Assert.Equal(x, copy.Transform.Position.X);
    }

    /// <summary>
    /// Zero is also the default of int, so a search that took a default key for "nothing found"
    /// would miss this entry.
    /// </summary>
    [Fact]
    public void FindsAValueStoredUnderKeyZero() =>
        Assert.Equal("zero", new Dictionary<int, string> { [1] = "one", [0] = "zero" }.FindValue(value => value.Length == 4));

    /// <summary>
    /// 1 January 2024 was a Monday and the 7th a Sunday. DayOfWeek numbers Sunday 0, so the 7th has
    /// to go back six days, not forward one; the time of day is dropped.
    /// </summary>
    [Theory]
    [InlineData(7)]
    [InlineData(1)]
    public void AWeekRunsFromMondayToSunday(int day) =>
        Assert.Equal(new DateTime(2024, 1, 1), new DateTime(2024, 1, day, 15, 30, 0).StartOfWeek(DayOfWeek.Monday));

    [Fact]
    public void AnUnknownTypedEnumNameIsLoggedAndGivesTheDefault()
    {
        using var game = new TestStage();

        // The blanks around "pen" are ignored, and the unknown name still takes its place in the
        // result as the default.
        Assert.Equal([Tool.PEN, Tool.NONE], EnumBaseType.Parse<Tool>([" pen ", "SWORD"]));
        Assert.StartsWith("SWORD is not defined for type", Assert.Single(game.Log.TakeErrors()));
    }

    [Fact]
    public void AShuffleKeepsEveryElementAndIsDrawnAnewEachTime()
    {
        var numbers = Enumerable.Range(0, 20).ToList();
        var shuffled = numbers.Shuffle(new Dice(1));

        Assert.Equal(numbers, shuffled.Order());
        // The shuffle runs each time it is enumerated, so two lists made from the same result
        // differ. A caller who needs one fixed order must store it.
        Assert.NotEqual(shuffled.ToList(), shuffled.ToList());
    }

    public enum Stock
    {
        None,
        PAPER,
        ink,
    }

    private sealed class Tool(string name) : EnumBaseType(name)
    {
        public static readonly Tool NONE = new("none");
        public static readonly Tool PEN = new("pen");

        public override EnumBaseType GetDefaultValue() => NONE;
    }
}
