namespace Billable.Framework.GameData.Json;

/// <summary>A list of plain values of mixed kinds: numbers, texts, booleans or null.</summary>
public sealed class DynamicArray : List<object?>;
