/*
 * Reads the categories sheet, then the prizes sheet, and groups the rows of each by name into one
 * document, which is returned as JSON. Each prize row becomes one chest, whose prizes lie side by
 * side in numbered columns. Columns read by plain index must exist, or the lookup throws.
 */
using Billable.Templates.Gacha;
using Newtonsoft.Json;

namespace Billable.Templates.Sheets;

/// <summary>Makes a <see cref="GachaDefinition"/> document from a sheet of chests and a sheet of categories.</summary>
public sealed class GachaParser(SheetFeed feed)
{
    public string ParseExcelToJsonString(string spreadsheetID, int prizesSheetID = 1, int categorySheetID = 2)
    {
        var document = new GachaDefinition();
        foreach (var rows in feed.Read(spreadsheetID, categorySheetID).GroupBy(row => row["category"]))
            document.Categories[rows.Key] = [.. rows.Select(row => new PrizeCategory { Type = row["type"], Json = row["json"] })];
        foreach (var rows in feed.Read(spreadsheetID, prizesSheetID).GroupBy(row => row["roulettename"]))
            document.Gachas[rows.Key] = [.. rows.Select(ReadChest)];
        return JsonConvert.SerializeObject(document);
    }

    /// <summary>
    /// Numbers that can't be read become 0, but in the forced columns they stay as null to keep
    /// their position: "1,x,3" gives 1, null, 3.
    /// </summary>
    private static Chest ReadChest(OrderedDictionary<string, string> row) =>
        new()
        {
            Id = row["name"],
            Weight = Cells.Integer(row["weight"]) ?? 0,
            ForceTotal = Cells.Integer(row["forcetotal"]) ?? 0,
            ForceQtyColumns = [.. row["forcetotalcolumns"].Split(',').Select(Cells.Integer)],
            Prizes = [.. ReadLines(row)],
        };

    private static IEnumerable<PrizeChest> ReadLines(OrderedDictionary<string, string> row)
    {
        // Stops at the first column that is missing or holds "empty", so prizes after a gap are
        // not read.
        for (var line = 1; row.TryGetValue($"prize{line}", out var category) && category != "empty"; line++)
        {
            // The qty and forceqty columns are required for each prize; without a readable
            // probability it is 1.
            yield return new PrizeChest
            {
                Category = category,
                Qty = Cells.Integer(row[$"qty{line}"]) ?? 0,
                ForceQty = row[$"forceqty{line}"],
                Probability = Cells.Real(row.GetValueOrDefault($"probability{line}", "")) ?? 1,
                Highlight = row.GetValueOrDefault($"hightlight{line}") == "Yes",
            };
        }
    }
}
