/*
 * Runs one skill over its SkillModel: it refills charges with time, raises levels and spends
 * charges on casts. TryActivate takes a charge, registers the cast with Activations, lets the
 * applicator carry out instant effects and then tells the listener. Tick must be called regularly,
 * both to refill charges and to clear spent casts. While a refill runs, Cooldown holds the seconds
 * to the next charge, and a full stack keeps it at 0.
 */
namespace Billable.Firm.Progression.Skills;

/// <summary>One skill: its levels, its charges as they refill, and casting it on a room.</summary>
public sealed class SkillController
{
    private readonly ISkillsEventsListener _listener;
    private readonly ZodSkillApplicatorService _applicator;

    public SkillController(SkillModel model, ISkillsEventsListener listener, ZodSkillApplicatorService applicator)
    {
        Model = model;
        _listener = listener;
        _applicator = applicator;
        Activations = new SkillActivationSubController(this, listener);
        // An unknown type name gives null, which matches no search by type, though the skill can
        // still be cast.
        Type = Enum.TryParse(model.StaticModel.Type, out eSkillType type) ? type : null;
    }

    public SkillModel Model { get; }

    public SkillActivationSubController Activations { get; }

    public string Id => Model.StaticModel.Id;

    public eSkillType? Type { get; }

    public bool IsInstant => Model.StaticModel.ControllerType == SkillsConstants.INSTANT_CONTROLLER_TYPE;

    public int Level => Model.Level;

    public int Tokens => Model.Tokens;

    public int Charges => Model.Charges;

    public float Cooldown => Model.Cooldown;

    /// <summary>
    /// With 3 of 12 seconds left this is 0.75; it is 0 when no refill runs.
    /// </summary>
    public float CooldownProgress => Cooldown > 0 ? 1 - (Cooldown / Model.GetCooldown(Level)) : 0;

    public void Tick(float deltaTime)
    {
        if (!Model.IsUnlocked)
            return;
        Activations.Tick(deltaTime);
        // A long step can refill several charges. With two missing, 4 seconds left, a cooldown of
        // 10 and a step of 16, the first takes 4 and the second 10; the last 2 are dropped because
        // the stack is full.
        while (deltaTime > 0 && Charges < Model.MaxCharges)
        {
            var step = Math.Min(deltaTime, Cooldown);
            deltaTime -= step;
            Model.Cooldown -= step;
            if (Cooldown <= 0)
                Recharge();
        }
    }

    public void Recharge()
    {
        if (Charges >= Model.MaxCharges)
            return;
        Model.Charges++;
        // The refill for the next charge starts at once, unless this one filled the stack.
        Model.Cooldown = Charges >= Model.MaxCharges ? 0 : Model.GetCooldown(Level);
        _listener.OnSkillRecharged(this);
    }

    public bool TryUnlock() => !Model.IsUnlocked && TryLevelUp();

    public bool TryLevelUp()
    {
        if (Model.IsAtMaxLevel)
            return false;
        Model.Level = Level + 1;
        Model.Tokens = 0;
        // A new level fills the stack, so no refill is left to run.
        Model.Charges = Model.MaxCharges;
        Model.Cooldown = 0;
        _listener.OnSkillLeveledUp(this);
        return true;
    }

    public bool TryAddExtraCharges(int amount)
    {
        // A locked skill goes to level 1 first, and the listener then hears of both the level and
        // the charge.
        TryUnlock();
        // This raises the limit, not the charges in hand. A stack at 2 of 2 becomes 2 of 3 with
        // Cooldown 0, so the next Tick adds the third at once.
        Model.ExtraCharges += amount;
        _listener.OnSkillGainedExtraCharge(this);
        return true;
    }

    public bool IsBeingAffected(string zoneId) => Activations.Find(zoneId) is { Done: false };

    /// <summary>
    /// Charges are left out on purpose of the test: rooms can be highlighted while the stack is
    /// empty, and CanActivate adds that check.
    /// </summary>
    public bool CanTargetZone(string zoneId, string zoneType) =>
        Model.IsUnlocked && !IsBeingAffected(zoneId) && Model.ShowZoneTypesContains(zoneType);

    public bool ShouldShowHighlight(string zoneId, string zoneType) => CanTargetZone(zoneId, zoneType);

    public bool CanActivate(string zoneId, string zoneType) => Charges != 0 && CanTargetZone(zoneId, zoneType);

    public bool TryActivate(string zoneId, string zoneType)
    {
        if (!CanActivate(zoneId, zoneType))
            return false;

        // A refill starts only from a full stack. From 2 of 3 with 4 seconds left, a cast leaves 1
        // of 3 and the same 4 seconds.
        var wasFull = Charges == Model.MaxCharges;
        Model.Charges--;
        if (wasFull)
            Model.Cooldown = Model.GetCooldown(Level);
        // The cast must be registered before ApplySkill, which ends by looking it up to mark its
        // effect as applied.
        Activations.Add(NewActivation(zoneId));
        _applicator.ApplySkill(this, zoneId);
        _listener.OnActivated(this, zoneId, isRestored: false);
        return true;
    }

    public void EffectApplied(string zoneId) => Activations.EffectApplied(zoneId);

    /// <summary>
    /// Ends the running casts but keeps level, charges and cooldown.
    /// </summary>
    public void ResetSkill() => Activations.Clear();

    public SkillPersistentModel GeneratePersistentData() =>
        new()
        {
            SkillId = Id,
            Level = Level,
            Tokens = Tokens,
            Charges = Charges,
            Cooldown = Cooldown,
            MaxExtraCharges = Model.ExtraCharges,
            // A spent instant cast would come back unspent, and block its room for good.
            Activations = [.. Activations.Activations.Where(cast => !cast.Done).Select(cast => cast.GeneratePersistentData())],
        };

    public void LoadPersistentData(SkillPersistentModel record)
    {
        Model.Cooldown = record.Cooldown;
        Model.Charges = record.Charges;
        // The level has to be in place before the casts below are rebuilt, since their uses or
        // seconds depend on it.
        Model.Level = record.Level;
        Model.Tokens = record.Tokens;
        Model.ExtraCharges = record.MaxExtraCharges;
        // Instant casts are not restored, and a missing list counts as empty. The applicator is
        // not called again for a restored cast.
        foreach (var saved in IsInstant ? [] : record.Activations ?? [])
        {
            var activation = NewActivation(saved.ZoneId);
            activation.LoadPersistentData(saved);
            Activations.Add(activation);
            _listener.OnActivated(this, saved.ZoneId, isRestored: true);
        }
    }

    /// <summary>
    /// A value of 3.9 gives 3 uses.
    /// </summary>
    private SkillActivation NewActivation(string zoneId) =>
        Model.StaticModel.ControllerType switch
        {
            SkillsConstants.CHARGES_CONTROLLER_TYPE => new ChargesSkillActivation(zoneId, (int)MathF.Floor(Model.Value)),
            SkillsConstants.TIME_CONTROLLER_TYPE => new TimeSkillActivation(zoneId, Model.GetDuration(Level)),
            _ => new InstantSkillActivation(zoneId),
        };
}
