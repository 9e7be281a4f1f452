/*
 * Walks the court's node tree and gives each zone view a zone to show. A view is injected and
 * initialized before its id and template are used to create the zone, and a zone that can't be
 * created is logged and skipped. The work is done within DoStart, which then completes the task.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Framework.Core.Tasks;
using Billable.Modules.Zones;

namespace Billable.Firm.World.Travel;

/// <summary>Creates a zone for every zone view of the court. The game does not use it.</summary>
public sealed class TaskLoadCourtZones(Node court) : Task
{
    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    protected override void DoStart()
    {
        Log.Info("#Court# starting with court zone loading");
        var views = court.FindAll<IZoneView>().ToList();
        foreach (var view in views)
        {
            _injector.Inject(view).Initialize();
            if (_zones.Create(view.Id, view.TemplateId) is not { } zone)
            {
                Log.Error($"Failed to create controller for zone view {view.Id}");
                continue;
            }

            // Raises but never lowers: level 3 with an initial level of 1 stays 3, while 0 becomes
            // 1. Set before binding, so the view meets the final level.
            zone.Model.Level = Math.Max(zone.Model.Level, view.InitialLevel);
            zone.BindView(view);
            zone.RefreshZoneLogic();
        }

        Log.Info($"#Court# finished with court zone loading. zones loaded: {views.Count}");
        Complete();
    }
}
