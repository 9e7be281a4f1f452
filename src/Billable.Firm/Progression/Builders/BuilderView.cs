/*
 * Builds one figure for each numbered look of the team's colour when the component is created,
 * then only shows, moves and hides those same figures. Until OnCreated has run there is nobody to
 * place.
 */
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Firm.World.Figures;
using Billable.Firm.World.Visuals;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Builders;

/// <summary>The crew of one team, shown on the builder slots of the room they work on.</summary>
public sealed class BuilderView(eZodBuilderType type) : Component
{
    [Inject]
    private readonly ContentFolder _content = null!;

    private readonly List<Node> _workers = [];

    public eZodBuilderType Type => type;

    public void ShowOnSlots(IReadOnlyList<SlotController> slots)
    {
        // Zip stops at the shorter list: with three workers and two slots, the third worker is
        // left as he was. Slots whose view is not a BaseSlotView drop out before the pairing.
        foreach (var (worker, slot) in _workers.Zip(slots.Select(slot => slot.View).OfType<BaseSlotView>()))
        {
            worker.Active = true;
            worker.Transform.Position = slot.Transform.Position;
            worker.Transform.Rotation = slot.Transform.Rotation;
            worker.Require<Animator>().Play(slot.AnimationName);

            var lighting = worker.Require<InteriorMaterialChanger>();
            lighting.Initialize();
            lighting.ForceOverlap();
        }
    }

    public void Hide() => _workers.ForEach(worker => worker.Active = false);

    protected override void OnCreated()
    {
        var figures = FigureLibrary.Of(_content);
        // For RED the prefix is "builder_red_".
        foreach (var look in figures.Numbered($"builder_{type.ToString().ToLowerInvariant()}_"))
        {
            var worker = figures.Build(look.Id).Node;
            InteriorMaterialChanger.AddTo(worker);
            _workers.Add(Node.AddChild(worker));
        }

        // A new team is idle, so its crew starts out of sight.
        Hide();
    }
}
