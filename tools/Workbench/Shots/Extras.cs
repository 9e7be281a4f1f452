/*
 * Puts posed figures into a building's slots without running the firm's simulation. Fill opens a
 * building through Showroom and calls Stand for each zone with the last look of its kit; Stand can
 * also be called alone for one zone, look or building site. For each occupied slot, Stand asks
 * RoleAt for a role, picks a figure of that role and plays a fitting clip. Random choices come
 * from the stage's Dice, so adding or reordering draws changes the later ones.
 */
using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Timing;
using Billable.Firm.Rooms;
using Billable.Firm.World.Figures;
using Billable.Firm.World.Scenery;

namespace Workbench.Shots;

/// <summary>Fills a building with figures who only act, to see that they fit its seats, desks and light.</summary>
public static class Extras
{
    /// <summary>
    /// Looked for inside a worker's zone id, ignoring case. The first match wins, and the same word
    /// then starts the figure's id.
    /// </summary>
    private static readonly string[] Roles = ["paralegal", "archive", "detective", "anesthesia", "delivery"];
    private static readonly string[] Pastimes = ["sit", "sit_read", "sit_phone", "sit_drink", "sit_sleep"];

    public static BuildingRig Fill(Stage stage, string building)
    {
        var rig = new Showroom(stage, building).Rig;
        foreach (var zone in rig.Zones)
            Stand(stage, zone, zone.Plan.Kit.Looks);
        return rig;
    }

    /// <summary>Shows one zone with the people who would be in it.</summary>
    public static void Stand(Stage stage, ZoneRig zone, int look, bool underConstruction = false)
    {
        var figures = FigureLibrary.Of(stage.Get<ContentFolder>());
        var dice = stage.Get<Dice>();
        Showroom.Show(zone, look, underConstruction);
        // The list is completed before any figure is added, so changing the node tree below cannot
        // disturb the enumeration.
        foreach (var (slot, view) in Showroom.SlotsOf(zone).ToList())
        {
            // Builders appear only during construction. Other slots need a look above 0, and a
            // waiting seat stays empty about half the time.
            var isTaken =
                slot.Type == eSlotType.Builder ? underConstruction : look > 0 && !(slot.IsWaitingSeat && dice.Chance(0.5));
            if (!isTaken || !zone.Node.Active || RoleAt(slot.Type, zone.Plan.Id) is not { } role)
                continue;
            var figure = figures.Build(dice.Pick(figures.Numbered($"{role}_")).Id);
            view.Node.AddChild(figure.Node);
            // Someone waiting gets a random pastime. Elsewhere the slot's process animation comes
            // before its ordinary one, with "idle" when it has neither.
            var clip = slot.IsWaitingSeat ? dice.Pick(Pastimes) : (slot.ProcessAnimation ?? slot.Animation)?.Name ?? "idle";
            var walks = slot.Type is eSlotType.Delivery or eSlotType.Wandering or eSlotType.Point;
            // Slots for moving people override the clip with "walk". The random starting point
            // keeps neighbours from moving in step.
            figure.Animator.SetBool("isMoving", walks);
            figure.Animator.Play(walks ? "walk" : clip, dice.Value());
        }
    }

    /// <summary>
    /// The order of the arms matters: RECEPTION, ICU and SPOT are tried before the general worker
    /// arm, which falls back to "partner". Null leaves the slot empty, as for a wandering slot
    /// outside a reception.
    /// </summary>
    private static string? RoleAt(eSlotType slot, string zoneId) =>
        slot switch
        {
            eSlotType.Lawyer => "lawyer",
            eSlotType.Builder => "builder_red",
            eSlotType.Client or eSlotType.Chair or eSlotType.OfficeWaiting or eSlotType.Point => "client",
            eSlotType.Wandering when zoneId.Contains("RECEPTION") => "client",
            eSlotType.SpecialClient => "special_case",
            eSlotType.Manager => "manager",
            eSlotType.Delivery => "delivery",
            eSlotType.Worker when zoneId.Contains("RECEPTION") => "receptionist",
            eSlotType.Worker when zoneId.Contains("ICU") => "icu_worker",
            eSlotType.Worker when zoneId.Contains("SPOT") => "paramedic",
            eSlotType.Worker => Roles.FirstOrDefault(role => zoneId.Contains(role, StringComparison.OrdinalIgnoreCase))
                ?? "partner",
            _ => null,
        };
}
