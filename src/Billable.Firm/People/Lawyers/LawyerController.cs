using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Progression.Bonuses;
using Billable.Firm.Rooms.Offices;
using Billable.Framework.Core.Utilities;
using Billable.Modules.TimedJobs;

namespace Billable.Firm.People.Lawyers;

/// <summary>A lawyer as a person. They are in the world only while assigned to an office.</summary>
public sealed class LawyerController(LawyerModel model) : ZodPeopleController(model)
{
    private const float ShortestResumedJob = 1;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly ZodBonusesService _bonuses = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly Dice _dice = null!;

    public LawyerModel LawyerModel => model;

    public override bool IsKnownByName => true;

    public OfficeRoomController? Office => AssociatedZone.AssociatedZone as OfficeRoomController;

    /// <summary>What the firm pays each game hour.</summary>
    public float GetSalary() => GetSalaryAfterDiscounts(model.BaseSalary);

    /// <summary>What the firm would pay if the lawyer's agreed salary were this one.</summary>
    public float GetSalaryAfterDiscounts(float agreed) =>
        MathF.Round(
            agreed
                * (Office is { } office ? _bonuses.GetOfficeLawyerLessSalaryMultiplier(office.ProcedureType, office.Model.Id) : 1)
        );

    public bool CanUpgradeAttribute() => model.TrainedAttributesCount < _bonuses.GetMaxTrainableAttributes();

    public bool TryAddAttribute(AttributeModel attribute)
    {
        var hasRoom = attribute.IsTrained
            ? CanUpgradeAttribute()
            : model.NormalAttributeCount < _globals.GetInt(VendrelGlobalsConstants.BASE_MAX_ATTRIBUTES);
        if (hasRoom)
            model.AddAttribute(attribute);
        return hasRoom;
    }

    /// <summary>Trained attributes are never lost.</summary>
    public bool TryRemoveRandomAttribute([NotNullWhen(true)] out AttributeModel? attribute)
    {
        attribute = model.NormalAttributes.GetRandom(_dice);
        return attribute is not null && model.TryRemoveAttribute(attribute);
    }

    public void StartJobFromPersistentModel(TimedJobSaveModel saveModel)
    {
        // The client is back at the desk only some frames after a load. Served before that, they would begin a new visit.
        saveModel.TimeElapsed = Math.Min(saveModel.TimeElapsed, saveModel.Duration - ShortestResumedJob);

        // With the saved duration: asking the office anew would draw its chances again, and could use up a skill.
        Office?.TimedJobs.CreateJob(ZoneTimedJob, saveModel.Duration, []).Load(saveModel);
        SendEvent("ASSOCIATED_TO_ZONE");
    }

    protected override ZodPeoplePersistentModel GeneratePersistentDataInternal() =>
        new LawyerPersistentModel
        {
            BaseSalary = model.BaseSalary,
            Job = ZoneTimedJob.CurrentJob?.Save(),
            Attributes = [.. model.Attributes.Select(attribute => attribute.Save())],
            ExchangeId = model.ExchangeId,
            Season = model.Season,
            UniqueId = model.UniqueId,
            Greedy = model.Greedy,
            State = model.CurrentState,
        };

    protected override void LoadPersistentDataInternal(ZodPeoplePersistentModel record)
    {
        var saved = (LawyerPersistentModel)record;
        model.BaseSalary = saved.BaseSalary;
        model.ExchangeId = saved.ExchangeId;
        model.Season = saved.Season;
        model.Greedy = saved.Greedy;
        model.Hired = true;
        model.SetState(saved.State == eLawyerHappinessState.UNKNOWN ? eLawyerHappinessState.NEUTRAL : saved.State);
        model.UniqueId = saved.UniqueId ?? model.UniqueId;
        model.AssignAttributes(AttributeModel.Restore(saved.Attributes, _design));
    }
}
