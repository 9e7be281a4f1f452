/*
 * Turns an instant cast into its effect on storage rooms or couriers. SkillController calls
 * ApplySkill during a cast, once the cast is registered; the skill's type picks the effect, and
 * its level sets the amounts.
 */
using Billable.Engine.Injection;
using Billable.Firm.Rooms.StorageRooms;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Skills;

/// <summary>Carries out instant skills. The others act only through those who ask <see cref="SkillService"/>.</summary>
public sealed class ZodSkillApplicatorService
{
    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly GhostSquad _ghosts = null!;

    public void Dispose() => _ghosts.Dispose();

    public void ApplySkill(SkillController skill, string zoneId)
    {
        // Casts that last are used up later, by Tick or by SkillService.TryUse.
        if (!skill.IsInstant)
            return;
        var model = skill.Model;
        switch (skill.Type)
        {
            // If no storage room matches, nothing is delivered, but the cast still counts as
            // applied below.
            case eSkillType.INSTANT_DELIVERY when FindStore(room => room.Model.Template.Id == zoneId) is { } store:
                store.TryAddElement(store.DocumentId, (int)model.Value);
                break;
            // The target room plays no part here: a value of 3 and a bonus of 50 call three
            // couriers with a load of 50 each.
            case eSkillType.LIGHTING_SQUAD:
                _ghosts.Call(workers: (int)model.Value, load: (int)model.Bonus);
                break;
            case eSkillType.GENERATE_DOCUMENTS:
                var document = model.StaticModel.ProcedureAffected;
                // The duration table serves as an amount here, not as seconds: 12.8 adds 12
                // documents.
                FindStore(room => room.IsBuilt && room.DocumentId == document)
                    ?.AddElementWithoutRestrictions(document, (int)MathF.Floor(model.GetDuration(model.Level)));
                break;
        }

        // Marks the cast as done, so that the next Tick removes it; otherwise it would go on
        // blocking its room.
        skill.EffectApplied(zoneId);
    }

    private StorageRoomController? FindStore(Func<StorageRoomController, bool> filter) => _zones.FindFirst(filter);
}
