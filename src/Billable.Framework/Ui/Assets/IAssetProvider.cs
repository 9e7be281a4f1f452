using Billable.Engine.Ui;

namespace Billable.Framework.Ui.Assets;

/// <summary>When a bundle that was opened for a request is let go.</summary>
public enum CleanType
{
    ON_EXIT_SCENE,
    MANUAL,
}

/// <summary>Finds sprites and templates by name, never by path. The names often come from design data.</summary>
public interface IAssetProvider
{
    /// <summary>Null when nothing of that type has that name.</summary>
    /// <param name="name">Matched in any letter case within bundles.</param>
    /// <param name="closeBundle">Lets go at once of a bundle that had to be opened for this.</param>
    /// <param name="cleanType">When it is let go otherwise.</param>
    T? ProvideResourceByName<T>(string? name, bool closeBundle = false, CleanType cleanType = CleanType.ON_EXIT_SCENE)
        where T : class;

    /// <summary>Gives back one hold on the open bundle that is named like the resource. False when there is none.</summary>
    bool UnloadResource(string name);
}

/// <summary>Finds a sprite that ships with the game, whatever the bundles hold.</summary>
public interface IProvideFromAtlas
{
    Sprite? ProvideSpriteFromAtlasByName(string name);
}
