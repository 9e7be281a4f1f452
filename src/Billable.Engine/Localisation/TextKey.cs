namespace Billable.Engine.Localisation;

/// <summary>Names one text in every language.</summary>
public readonly record struct TextKey(string Sheet, string Key)
{
    public override string ToString() => $"{Sheet}/{Key}";
}
