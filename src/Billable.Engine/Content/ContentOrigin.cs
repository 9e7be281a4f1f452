namespace Billable.Engine.Content;

/// <summary>A file, relative to the content folder, and a line in it.</summary>
public readonly record struct ContentOrigin(string File, long Line)
{
    public ContentException Error(string problem) => new(this, problem);

    public override string ToString() => $"content/{File}:{Line}";
}
