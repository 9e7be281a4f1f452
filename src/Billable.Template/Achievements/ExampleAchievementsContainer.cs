namespace Billable.Templates.Achievements;

/// <summary>Translates the game's names into the platform's ids; an unknown name gives an empty one.</summary>
public interface IAchievementsContainer
{
    string GetAchivementNativeId(string name);
}

/// <summary>Knows one achievement. A game replaces it with the ids that its platform gave it.</summary>
public sealed class ExampleAchievementsContainer : IAchievementsContainer
{
    public string GetAchivementNativeId(string name) => name == "ACHIEVEMENT_01" ? "achievement_id_from_the_platform" : "";
}
