/*
 * Fetches one bundle as a micro task and answers look-ups from it. Download waits for the source
 * and then for Fetch, which fills _bundle or returns the error for Download to report. The
 * look-ups all read _bundle, so they find nothing before a fetch succeeds and again after
 * FreeResources.
 */
using Billable.Engine.Routines;
using Billable.Engine.Tree;
using Billable.Framework.Core.MicroTasks;

namespace Billable.Framework.GameData.Bundles;

/// <summary>One bundle, and the assets in it once it has been fetched. Until then every look-up finds nothing.</summary>
public sealed class BundleRepository(RepositoryConfig config, IAssetBundleSource source)
{
    private AssetBundle? _bundle;

    public string Name => config.BundleName;

    public uint Version => config.Version;

    /// <summary>Whether the latest fetch succeeded.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Of the running fetch, from 0 to 1; 0 when none runs.</summary>
    public float Progress { get; private set; }

    public CoroutineMicroTask InitializeRepositoryTask() =>
        MicroTaskFactory.CreateCoroutineMicroTask(config.Host, Download, config.TaskOnError);

    public IReadOnlyList<string> GetAssetNames() => _bundle?.AssetNames ?? [];

    public Template? GetResourceByName(string name) => GetResourceByType<Template>(name);

    public T? GetResourceByType<T>(string name)
        where T : class => _bundle?.Find<T>(name);

    /// <summary>
    /// Null without a bundle, but an empty array when the bundle has no asset of that type.
    /// </summary>
    public T[]? GetResourcesByType<T>() => _bundle?.FindAll<T>();

    public void FreeResources()
    {
        // Unload empties the bundle itself, so anyone else who holds the same object finds nothing
        // in it either.
        _bundle?.Unload();
        _bundle = null;
    }

    private IEnumerable<Wait> Download(Action<Exception> onError)
    {
        yield return Wait.Until(() => source.IsReady);
        var fetch = Fetch();
        yield return Wait.For(fetch);
        // Fetch returns its IOException as a result, so it can be wrapped here with the address
        // and passed to onError.
        if (fetch.Result is { } error)
            onError(new IOException($"WWW download had an error:{error.Message} (url:{config.Url})", error));
    }

    private async Future<IOException?> Fetch()
    {
        try
        {
            // Assigned only after the await succeeds: when a repeated fetch fails, Initialized
            // turns false but the assets of the earlier one can still be found.
            _bundle = await source.Fetch(new BundleAddress(config.Url, config.Hash, config.Crc), progress => Progress = progress);
            Initialized = true;
            return null;
        }
        catch (IOException error)
        {
            Initialized = false;
            return error;
        }
        finally
        {
            // Runs after success and failure alike, so the source's last report, such as 1, does
            // not linger.
            Progress = 0f;
        }
    }
}
