using Billable.Engine.Injection;
using Billable.Firm.Progression.Skills;

namespace Billable.Firm.People.Staff.Deliveries;

/// <summary>What the delivery room's running skills give a courier for one round.</summary>
public sealed class DeliveryWorkerSkillBonusesSubController(DeliveryWorkerController worker)
{
    [Inject]
    private readonly SkillService _skills = null!;

    public float SpeedBonus { get; private set; }

    public int CapacityBonus { get; private set; }

    public void ResetBonuses()
    {
        SpeedBonus = 0;
        CapacityBonus = 0;
    }

    /// <summary>Counts one use of each skill that applies.</summary>
    public void UpdateBonuses()
    {
        if (worker.ZodModel.Temporary || worker.Booth?.Hierarchy.ParentZone is not { } room)
            return;

        SpeedBonus = _skills.TryUse(eSkillType.FASTER_WORKERS, room.Model.Id)?.Model.Bonus ?? 0;
        CapacityBonus = (int)(_skills.TryUse(eSkillType.ORGANIZED_TRANSPORT, room.Model.Id)?.Model.Bonus ?? 0);
    }
}
