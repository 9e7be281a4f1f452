using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.Templates.Sheets;

/// <summary>The rows of published spreadsheets. It blocks until they have arrived, so it is for tools and not for a running game.</summary>
/// <param name="serviceAddress">Ends with a slash.</param>
/// <param name="download">Gives the text at an address, or throws.</param>
public sealed class SheetFeed(string serviceAddress, Func<string, string> download)
{
    private const string ColumnPrefix = "gsx$";

    public SheetFeed(string serviceAddress)
        : this(serviceAddress, Download) { }

    /// <summary>Each row's cells by the header of their column.</summary>
    public IEnumerable<OrderedDictionary<string, string>> Read(string spreadsheetID, int sheetNumber)
    {
        var reply = download(
            $"{serviceAddress}feeds/list/{Uri.EscapeDataString(spreadsheetID)}/{sheetNumber}/public/values?alt=json"
        );
        using var reader = new JsonTextReader(new StringReader(reply)) { DateParseHandling = DateParseHandling.None };
        var feed = JObject.Load(reader)["feed"] ?? throw new JsonException("The reply is not a sheet's feed.");
        return (feed["entry"] ?? new JArray())
            .Cast<JObject>()
            .Select(row => new OrderedDictionary<string, string>(
                from column in row.Properties()
                where column.Name.StartsWith(ColumnPrefix, StringComparison.Ordinal)
                select KeyValuePair.Create(column.Name[ColumnPrefix.Length..], (string?)column.Value["$t"] ?? "")
            ));
    }

    private static string Download(string address)
    {
        using var client = new HttpClient();
        return client.GetStringAsync(address).GetAwaiter().GetResult();
    }
}
