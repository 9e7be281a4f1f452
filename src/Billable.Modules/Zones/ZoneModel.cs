namespace Billable.Modules.Zones;

/// <summary>The live state of a zone: a room, a booth, a table or a parking spot.</summary>
public class ZoneModel(string id, ZoneStaticModel template)
{
    public const int NOT_BUILT_LEVEL = 0;

    public string Id { get; } = id;

    public ZoneStaticModel Template { get; } = template;

    public int Level { get; set; } = NOT_BUILT_LEVEL;

    /// <summary>The entry of a per-level list. Level 0 has none, and levels past the end repeat the last.</summary>
    public static T? GetValueFromArray<T>(IReadOnlyList<T>? list, int level) =>
        list is not { Count: > 0 } || level == NOT_BUILT_LEVEL
            ? default
            : list[Math.Min(ConvertLevelToIndex(level), list.Count - 1)];

    public static int ConvertLevelToIndex(int level) => Math.Max(level - 1, 0);

    public float GetBuildDuration(int level) => GetValueFromArray(Template.BuildDuration, level);

    public float GetJobDuration(int level) => GetValueFromArray(Template.JobDuration, level);
}
