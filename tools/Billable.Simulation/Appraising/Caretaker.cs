using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;
using Billable.Firm.Rooms.Offices;
using Billable.Modules.Zones;
using Billable.Simulation.Soaking;

namespace Billable.Simulation.Appraising;

/// <summary>Leaves a firm as it is, counts its fees, and casts one skill at most.</summary>
internal sealed class Caretaker(SoakRun run, eSkillType? skill) : IPlayStyle
{
    private const double Minute = 60;
    private const int SkillLevel = 3;

    private double _nextCount = run.Diary.Now + Minute;

    /// <summary>Of each minute.</summary>
    public List<double> Fees { get; } = [];

    public void Move()
    {
        // A full vault would turn fees away.
        run.Firm.SetMoney(run.Ledger.VaultCapacity / 10);
        run.Ledger.Open();
        if (skill is { } type)
            Cast(run.Firm.Get<ISkillsSystem>().Find(type.ToString())!);
        if (run.Diary.Now < _nextCount)
            return;

        _nextCount += Minute;
        Fees.Add(run.Personnel.Offices.Sum(static office => office.FeesOfLastMinute ?? 0));
    }

    private static double Value(ZodZoneController room) =>
        room is OfficeRoomController office
            ? office.GetReward() / (office.GetProcedureDuration(includeInstantJobChance: false) + office.UsualWait)
            : double.MaxValue;

    // The charges that a firm has saved up would make it seem better than it is, so each cast waits for a charge of its own.
    private void Cast(SkillController cast)
    {
        if (cast.Level != SkillLevel)
        {
            cast.Model.Level = SkillLevel;
            cast.Model.Charges = 0;
            cast.Model.Cooldown = cast.Model.GetCooldown(SkillLevel);
        }

        // The room that needs it, or the best office.
        var target = run
            .Firm.Get<IZonesSystem>()
            .Find<ZodZoneController>(room => room.IsBuilt && !room.HasParent && cast.CanActivate(room.Model.Id, room.ZoneType))
            .MaxBy(Value);
        if (target is not null)
            cast.TryActivate(target.Model.Id, target.ZoneType);
    }
}
