namespace Billable.Engine.Web;

/// <summary>A GET, or a POST of URL-encoded fields when it has a form.</summary>
public sealed record WebRequest(string Url, IReadOnlyList<KeyValuePair<string, string>>? Form = null);
