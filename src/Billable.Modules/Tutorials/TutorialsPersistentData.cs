using Newtonsoft.Json;

namespace Billable.Modules.Tutorials;

/// <summary>What is saved of the tutorials.</summary>
public sealed class TutorialsPersistentData
{
    /// <summary>The last step recorded, by tutorial id.</summary>
    [JsonProperty("tutorialsSteps")]
    public OrderedDictionary<string, int> TutorialsSteps { get; set; } = [];

    /// <summary>In order of completion.</summary>
    [JsonProperty("completedTutorials")]
    public List<string> CompletedTutorials { get; set; } = [];

    public TutorialsPersistentData Copy() =>
        new() { TutorialsSteps = new(TutorialsSteps), CompletedTutorials = [.. CompletedTutorials] };
}
