namespace Billable.Engine.Web;

/// <summary>A GET, or a POST of URL-encoded fields when it has a form.</summary>
/// <param name="IdempotencyKey">Travels as a header. A request that is sent again under the same key counts once.</param>
public sealed record WebRequest(
    string Url,
    IReadOnlyList<KeyValuePair<string, string>>? Form = null,
    string? IdempotencyKey = null
)
{
    public const string IdempotencyHeader = "Idempotency-Key";
}
