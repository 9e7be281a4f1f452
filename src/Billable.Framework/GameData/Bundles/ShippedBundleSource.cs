/*
 * Builds a bundle from the templates in the resource folder that bears its name. Only BundleName
 * is read from the config; address, hash and CRC play no part.
 */
using Billable.Engine.Routines;
using Billable.Engine.Tree;

namespace Billable.Framework.GameData.Bundles;

/// <summary>Stands in for a download, since all assets ship with the game: a bundle is the resource folder of its name.</summary>
public sealed class ShippedBundleSource(Resources resources, RoutineRunner routines) : IAssetBundleSource
{
    public bool IsReady => true;

    public async Future<IAssetBundle> Fetch(RepositoryConfig config, Action<float> onProgress)
    {
        await routines.NextFrame();
        var assets = new OrderedDictionary<string, Template>();
        foreach (var name in resources.NamesIn(config.BundleName))
        {
            // Names without a template are left out, so a folder with nothing but such names
            // counts as missing and throws below.
            if (resources.Find($"{config.BundleName}/{name}") is { } template)
                assets[name] = template;
        }

        // Reported before the count is checked, so progress reaches 1 even when the fetch then
        // fails.
        onProgress(1f);
        return assets.Count > 0 ? new Bundle(assets) : throw new IOException($"No bundle is named '{config.BundleName}'.");
    }

    private sealed class Bundle(OrderedDictionary<string, Template> assets) : IAssetBundle
    {
        public IReadOnlyList<string> AssetNames => assets.Keys;

        public object? Find(string name) => assets.GetValueOrDefault(name);

        public void Unload() => assets.Clear();
    }
}
