namespace Billable.Engine.Content;

/// <summary>A mistake in an authored file, reported with the place to mend it.</summary>
public sealed class ContentException(ContentOrigin origin, string problem, Exception? cause = null)
    : Exception($"{origin}: {problem}", cause)
{
    public ContentOrigin Origin => origin;
}
