/*
 * Reads and writes the statistics directly on the save root, which is looked up anew at each call
 * because a load can replace it. Before a save is loaded, both methods throw.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Saves;
using Billable.Framework.GameData.Saves;
using Billable.Framework.GameData.Statistics;

namespace Billable.Firm.Data.Statistics;

/// <summary>Keeps the statistics inside the save root.</summary>
public sealed class ZodStatisticsPersistentDataService : IStatisticsPersistentDataService
{
    [Inject]
    private readonly ISaveService _saves = null!;

    public StatisticsSaveModel? LoadStatisticsPersistenceData() => _saves.Root.Statistics;

    public void SaveStatisticsPersistentData(StatisticsSaveModel saveModel) => _saves.Root.Statistics = saveModel;
}
