using Billable.Engine;
using Billable.Engine.Content;
using Billable.Engine.Timing;
using Billable.Engine.Tree;
using Billable.Firm.Figures;
using Billable.Firm.Rooms;
using Billable.Firm.Scenery;

namespace Workbench.Shots;

/// <summary>Fills a complete building with figures who only act, to see that they fit its seats, desks and light.</summary>
public static class Extras
{
    private static readonly string[] Roles = ["paralegal", "archive", "detective", "anesthesia", "delivery"];
    private static readonly string[] Pastimes = ["sit", "sit_read", "sit_phone", "sit_drink", "sit_sleep"];

    public static BuildingRig Fill(Stage stage, string building)
    {
        var (figures, dice) = (FigureLibrary.Of(stage.Get<ContentFolder>()), stage.Get<Dice>());
        var rig = new Showroom(stage, building).Rig;
        var cast = 0;
        foreach (var zone in rig.Zones.Where(zone => zone.Node.Active))
        {
            Showroom.Show(zone, zone.Plan.Kit.Looks);
            foreach (var (slot, view) in Showroom.SlotsOf(zone).ToList())
            {
                if (RoleAt(slot.Type, zone.Plan.Id) is not { } role || (slot.IsWaitingSeat && dice.Chance(0.5)))
                    continue;
                var looks = figures.Numbered($"{role}_");
                var animator = view.Node.AddChild(figures.Build(looks[cast++ % looks.Count].Id).Node).Require<Figure>().Animator;
                var clip = slot.IsWaitingSeat ? dice.Pick(Pastimes) : (slot.ProcessAnimation ?? slot.Animation)?.Name ?? "idle";
                var walks = slot.Type is eSlotType.Delivery or eSlotType.Wandering or eSlotType.Point;
                animator.SetBool("isMoving", walks);
                animator.Play(walks ? "walk" : clip, dice.Value());
            }
        }

        return rig;
    }

    private static string? RoleAt(eSlotType slot, string zoneId) => slot switch
    {
        eSlotType.Lawyer => "lawyer",
        eSlotType.Client or eSlotType.Chair or eSlotType.OfficeWaiting or eSlotType.Point => "client",
        eSlotType.Wandering when zoneId.Contains("RECEPTION") => "client",
        eSlotType.SpecialClient => "special_case",
        eSlotType.Manager => "manager",
        eSlotType.Delivery => "delivery",
        eSlotType.Worker when zoneId.Contains("RECEPTION") => "receptionist",
        eSlotType.Worker when zoneId.Contains("ICU") => "icu_worker",
        eSlotType.Worker when zoneId.Contains("SPOT") => "paramedic",
        eSlotType.Worker => Roles.FirstOrDefault(role => zoneId.Contains(role, StringComparison.OrdinalIgnoreCase)) ?? "partner",
        _ => null,
    };
}
