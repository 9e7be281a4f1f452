using Billable.Engine.Animation;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Builders;

/// <summary>The crew of one team, shown on the builder slots of the room they work on.</summary>
public sealed class BuilderView(eZodBuilderType type) : Component
{
    private const int CrewSize = 3;

    [Inject] private readonly FigureFactory _figures = null!;

    private readonly List<Node> _workers = [];

    public eZodBuilderType Type => type;

    public void ShowOnSlots(IReadOnlyList<SlotController> slots)
    {
        foreach (var (worker, slot) in _workers.Zip(slots.Select(slot => slot.View).OfType<BaseSlotView>()))
        {
            worker.Active = true;
            (worker.Transform.Position, worker.Transform.Rotation) = (slot.Transform.Position, slot.Transform.Rotation);
            worker.Require<Animator>().Play(slot.AnimationName);
        }
    }

    public void Hide() => _workers.ForEach(worker => worker.Active = false);

    protected override void OnCreated()
    {
        for (var i = 0; i < CrewSize; i++)
            _workers.Add(Node.AddChild(_figures.Build($"builder_{type.ToString().ToLowerInvariant()}")));
        Hide();
    }
}
