using System.Globalization;
using Billable.Framework.Core.Utilities;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Templates.Sheets;

/// <summary>
/// Makes a map of rows from any sheet. A header's prefix, such as "int-", types its column. A row's key is its last "key-"
/// cell, or else its first text or date.
/// </summary>
/// <param name="zoneOffset">Of the sheet's dates.</param>
public sealed class GenericParser(SheetFeed feed, TimeSpan zoneOffset)
{
    private readonly HashSet<(string, int)> _beingRead = [];

    public string ParseSheetToString(string spreadsheetID, int sheetNumber) =>
        ParseSheetToObject(spreadsheetID, sheetNumber).ToString(Formatting.None);

    public JObject ParseSheetToObject(string spreadsheetID, int sheetNumber)
    {
        if (!_beingRead.Add((spreadsheetID, sheetNumber)))
            throw new InvalidDataException($"Sheet {sheetNumber} of {spreadsheetID} includes itself.");
        try
        {
            var map = new JObject();
            foreach (var (key, row) in feed.Read(spreadsheetID, sheetNumber).Select(ReadRow))
                map[key] = row;
            return map;
        }
        finally
        {
            _beingRead.Remove((spreadsheetID, sheetNumber));
        }
    }

    private static JArray Reals(string cell) => new(cell.Split(',').Select(Cells.Real));

    private (string Key, JObject Row) ReadRow(OrderedDictionary<string, string> cells)
    {
        var key = "";
        var row = new JObject();
        foreach (var (header, cell) in cells.Where(entry => !entry.Key.Contains("ignorefield")))
        {
            // The service drops underscores from headers, so sheets write them as "ç".
            var name = header.Replace('ç', '_');
            var (prefix, field) = name.Split('-', 2) is [var head, var tail] ? (head, tail) : ("", name);
            if ((prefix, cell) is ("list", ""))
                continue;

            var typed = ReadTyped(prefix, cell);
            row[typed is null ? name : field] = typed ?? cell;
            if (prefix == "key" || (key == "" && (typed is null || prefix == "date")))
                key = cell;
        }

        return (key, row);
    }

    /// <summary>Null when the prefix names no type.</summary>
    private JToken? ReadTyped(string prefix, string cell) =>
        prefix switch
        {
            "key" => cell,
            "int" => Cells.Integer(cell),
            "float" => Cells.Real(cell),
            "bool" => cell.ToLowerInvariant() is "true" or "verdadero" or "si" or "sí",
            "date" => ReadDate(cell),
            "list" => new JArray(cell.Split(',', StringSplitOptions.TrimEntries)),
            "listfloat" or "listint" => Reals(cell),
            "matrixfloat" => new JArray(cell.Split("],[").Select(part => Reals(part.Trim('[', ']')))),
            "calc" when cell.Split(',') is [var spreadsheet, var sheet] => ParseSheetToObject(
                spreadsheet,
                Cells.Integer(sheet) ?? 1
            ),
            _ => default(JToken),
        };

    // By position, whatever the separators: day, month, year and time of day.
    private int ReadDate(string cell) =>
        (
            DateTime.Parse($"{cell[6..10]}-{cell[3..5]}-{cell[..2]}{cell[10..]}", CultureInfo.InvariantCulture) - zoneOffset
        ).ToTimestamp();
}
