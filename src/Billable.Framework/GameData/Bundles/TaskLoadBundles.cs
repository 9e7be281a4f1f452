using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Framework.Core.Tasks;

namespace Billable.Framework.GameData.Bundles;

/// <summary>
/// Fetches the bundles that the design data lists, after the login. With none it completes at once, and one that cannot
/// be had only leaves its assets missing.
/// </summary>
public sealed class TaskLoadBundles : AsyncTask
{
    [Inject]
    private readonly IGameStaticModel _design = null!;

    [Inject]
    private readonly IAssetBundleSource _source = null!;

    [Inject]
    private readonly BundleIndex _index = null!;

    /// <summary>Only bundles whose id ends with this are fetched.</summary>
    public string Platform { get; init; } = "";

    protected override async Future Run()
    {
        foreach (var id in _design.Bundles.Where(id => id.EndsWith(Platform, StringComparison.Ordinal)).ToList())
        {
            try
            {
                var bundle = await _source.Fetch(_design.GetBundleModel(id)!.Address);
                _index.Record(id, bundle);
                bundle.Unload();
            }
            catch (Exception error) when (error is IOException or FormatException or OverflowException)
            {
                Log.Warning($"The bundle {id} could not be fetched.", error);
            }
        }
    }
}
