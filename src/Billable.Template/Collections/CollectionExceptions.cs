namespace Billable.Templates.Collections;

/// <summary>A collection of distinct items was given one that it already holds.</summary>
public sealed class DuplicateItemException(string message) : Exception(message);

/// <summary>A collection was asked about an item that it does not hold.</summary>
public sealed class ItemNotFoundException(string message) : Exception(message);
