/*
 * Feeds sheet rows through the two parsers and, for the gacha, on into GachaController. Feed plays
 * the online sheet: it turns plain JSON rows into the nested cell format that the parsers read, so
 * the tests need neither network nor stage.
 */
using Billable.Engine.Timing;
using Billable.Templates.Gacha;
using Billable.Templates.Sheets;
using Newtonsoft.Json;

namespace Billable.Templates.Tests;

public sealed class GachaTests
{
    private const string Categories = """[{ "category": "coins", "type": "RESOURCES", "json": "%$a,b,c" }]""";

    /// <summary>
    /// "never" has weight 0, so "rich" must be drawn. Three prizes of 1 to 5 can total 14 only as
    /// 5, 5 and 4, which is why the highest is 5 under any seed.
    /// </summary>
    private const string Chests = """
        [{ "roulettename": "G", "name": "never", "weight": "0", "forcetotal": "", "forcetotalcolumns": "" },
         { "roulettename": "G", "name": "rich", "weight": "3", "forcetotal": "14", "forcetotalcolumns": "1",
           "prize1": "coins", "qty1": "3", "forceqty1": "1-5", "hightlight1": "Yes", "prize2": "empty", "prize3": "coins" }]
        """;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void ASheetsGachaGivesDistinctPrizesOfTheForcedTotalEveryTime(int seed)
    {
        var gacha = new GachaController(new Dice(seed));
        gacha.SetDefinition(new GachaParser(Feed(Chests, Categories)).ParseExcelToJsonString("book"));

        var prizes = JsonConvert.DeserializeObject<PrizeResult[]>(gacha.Launch("G")!)!;

        Assert.Equal(["$a", "b", "c"], prizes.Select(prize => prize.Json).Order(StringComparer.Ordinal));
        Assert.Equal(14, prizes.Sum(prize => prize.Value));
        Assert.Equal(5, prizes.Max(prize => prize.Value));
        Assert.True(prizes[0].Highlight);
        // Prizes are distinct within a launch but not used up by it, so a second launch gives
        // three again.
        Assert.Equal(3, JsonConvert.DeserializeObject<PrizeResult[]>(gacha.Launch("G")!)!.Length);
        Assert.Null(gacha.Launch("unknown"));

        // With the category emptied, a known gacha gives an empty list, whereas an unknown one
        // gives null.
        gacha.RemoveJsonFromCategoriesPrizes("%$a,b,c");
        Assert.Equal("[]", gacha.Launch("G"));
    }

    /// <summary>
    /// The header is a type, a dash and the property name. The date is read day first and the
    /// one-hour offset taken off: 2 January 1970 at 01:00 becomes midnight, 86400 seconds.
    /// </summary>
    [Theory]
    [InlineData("int-n", "12 apples", """{"n":12,"id":"k"}""")]
    [InlineData("int-n", "none", """{"n":null,"id":"k"}""")]
    [InlineData("bool-b", "Sí", """{"b":true,"id":"k"}""")]
    [InlineData("list-l", "", """{"id":"k"}""")]
    [InlineData("matrixfloat-m", "[1,2.5],[3]", """{"m":[[1.0,2.5],[3.0]],"id":"k"}""")]
    [InlineData("date-d", "02/01/1970 01:00:00", """{"d":86400,"id":"k"}""")]
    [InlineData("calc-c", "book,2", """{"c":{"x":{"name":"x"}},"id":"k"}""")]
    public void AColumnIsTypedByItsHeader(string header, string cell, string row)
    {
        var feed = Feed($$"""[{ "{{header}}": "{{cell}}", "key-id": "k" }]""", """[{ "name": "x" }]""");
        Assert.Equal($$"""{"k":{{row}}}""", new GenericParser(feed, TimeSpan.FromHours(1)).ParseSheetToString("book", 1));
    }

    [Fact]
    public void ASheetCannotIncludeItself() =>
        Assert.Throws<InvalidDataException>(() =>
            new GenericParser(Feed("""[{ "calc-c": "book,1" }]"""), default).ParseSheetToObject("book", 1)
        );

    private static SheetFeed Feed(params string[] sheets) =>
        new(
            "",
            address =>
            {
                // The fourth part of the address between slashes begins with the sheet number,
                // counted from 1: '2' - '1' picks sheets[1]. A single digit is read, so nine
                // sheets are the limit.
                var rows = JsonConvert.DeserializeObject<List<Dictionary<string, string>>>(
                    sheets[address.Split('/')[3][0] - '1']
                )!;
                var entry = rows.Select(row =>
                    row.ToDictionary(cell => $"gsx${cell.Key}", cell => new Dictionary<string, string> { ["$t"] = cell.Value })
                );
                return JsonConvert.SerializeObject(new { feed = new { entry } });
            }
        );
}
