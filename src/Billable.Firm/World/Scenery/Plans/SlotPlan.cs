using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Models;
using Billable.Firm.Rooms;

namespace Billable.Firm.World.Scenery.Plans;

/// <summary>A place for one person, written as "Lawyer 2 1.5 0 as desk with visitor plays sit works type": type, x, z, heading.</summary>
public sealed record SlotPlan(eSlotType Type, Vector2 At, float Yaw)
{
    private static readonly Dictionary<string, eSlotType> Types = Enum.GetValues<eSlotType>()
        .ToDictionary(type => type.ToString());

    public string? Name { get; private init; }

    /// <summary>The name of the slot that this one depends on.</summary>
    public Reference? Partner { get; private init; }

    /// <summary>What a person does on arriving.</summary>
    public Reference? Animation { get; private init; }

    /// <summary>What a person does here while a job runs.</summary>
    public Reference? ProcessAnimation { get; private init; }

    public bool IsWaitingSeat => Type is eSlotType.Chair or eSlotType.OfficeWaiting;

    public static SlotPlan Parse(Reference line)
    {
        var words = new Words(line);
        var slot = new SlotPlan(words.Word().Resolve(Types, "slot type"), words.Pair(), words.Number());
        while (!words.AtEnd)
        {
            var option = words.Word();
            slot = option.Name switch
            {
                "as" => slot with { Name = words.Word().Name },
                "with" => slot with { Partner = words.Word() },
                "plays" => slot with { Animation = words.Word() },
                "works" => slot with { ProcessAnimation = words.Word() },
                _ => throw option.Unknown("option"),
            };
        }

        return slot;
    }
}
