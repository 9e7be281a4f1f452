namespace Billable.Modules.Cities;

/// <summary>A city's number, counted from 1, and its design record.</summary>
public sealed record CityModel(int Level, CityStaticModel StaticModel);
