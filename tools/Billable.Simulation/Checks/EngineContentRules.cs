using Billable.Engine.Audio;
using Billable.Engine.Content;
using Billable.Engine.Localisation;
using Billable.Engine.Models;

namespace Billable.Simulation.Checks;

/// <summary>Every YAML file is well formed, whether or not anything reads it.</summary>
public sealed class SyntaxRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var root = game.Get<ContentFolder>();
        var folders = Directory
            .GetDirectories(root.Root)
            .Select(folder => Path.GetFileName(folder))
            .Order(StringComparer.Ordinal);
        return ContentCheck.LoadEach(folders.SelectMany(folder => root.List(folder)), path => root.LoadTree(path));
    }
}

/// <summary>No text is defined twice, and translations match the English.</summary>
public sealed class TextRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game) =>
        TextCheck.Run(TextLibrary.Of(game.Get<ContentFolder>())).Select(mistake => mistake.Message);
}

/// <summary>Every model builds.</summary>
public sealed class ModelRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game)
    {
        var models = ModelLibrary.Of(game.Get<ContentFolder>());
        return ContentCheck.LoadEach(models.Names, name => models.GetMesh(name));
    }
}

/// <summary>Every sound recipe and tune reads.</summary>
public sealed class AudioRule : ICheckRule
{
    public IEnumerable<string> Check(SimulatedGame game) =>
        game.Get<AudioLibrary>() is { Effects.Count: > 0, Songs.Count: > 0 } ? [] : ["content/audio lacks effects or music"];
}
