/*
 * Chooses a lawyer and an event for DoctorEventsSystem, then runs that event. The lawyer is drawn
 * by a weight for their mood, and the kind of event by three further weights for the same mood.
 * Attribute events change the lawyer first, then go to DoctorEventsListener and last to a popup. A
 * salary event opens the raise popup and only reports that the talk has begun. A false result
 * means that nothing was shown, and the caller then tries again sooner.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Globals;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.People.Lawyers.Events;

/// <summary>Draws which lawyer comes forward, by mood, and with what.</summary>
public sealed class DoctorEventsGenerateService
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly LawyersSystem _lawyers = null!;

    [Inject]
    private readonly IAttributeGenerator _attributes = null!;

    [Inject]
    private readonly DoctorEventsListener _listener = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly Dice _dice = null!;

    public int HiredDoctorsCount => _lawyers.HiredLawyers.Count;

    /// <summary>
    /// Lawyers hired this session or already visited by an event in it are left out. The id is -1
    /// when nobody is drawn, but it can name a lawyer even when the result is false, because an
    /// attribute event may still fail after the draw.
    /// </summary>
    public bool TryGenerateEvent(IReadOnlyCollection<int> sessionDoctorIds, out int affectedDoctorId)
    {
        var candidates = _lawyers.Find(lawyer =>
            !lawyer.LawyerModel.HiredThisSession && !sessionDoctorIds.Contains(lawyer.Model.Id)
        );
        var chosen = _dice.PickByWeight(candidates, lawyer => Weight(lawyer, ""));
        affectedDoctorId = chosen?.Model.Id ?? -1;
        return chosen is not null && TryRun(DrawKind(chosen), chosen);
    }

    /// <summary>
    /// SALARY has no case of its own and takes the default branch, which succeeds without any
    /// check.
    /// </summary>
    public bool TryRun(eDoctorEventType kind, LawyerController lawyer)
    {
        switch (kind)
        {
            case eDoctorEventType.ADD_ATTRIBUTE:
                return TryGainAttribute(lawyer);
            case eDoctorEventType.LOSE_ATTRIBUTE:
                return TryLoseAttribute(lawyer);
            default:
                _ui.SalaryIncreasePopupController.ShowMenu(lawyer);
                _listener.OnRaiseRequested(lawyer);
                return true;
        }
    }

    private eDoctorEventType DrawKind(LawyerController lawyer)
    {
        lawyer.LawyerModel.Greedy |= lawyer.LawyerModel.CurrentState != eLawyerHappinessState.ANGRY;
        // The drawn index is cast straight to eDoctorEventType, so the weights must stay in the
        // order of its members: 0 is SALARY, 1 LOSE_ATTRIBUTE, 2 ADD_ATTRIBUTE.
        return (eDoctorEventType)
            _dice.GetRandomIndexUsingWeightArray([
                Weight(lawyer, "SALARY_EVENT_"),
                Weight(lawyer, "LOST_ATT_EVENT_"),
                Weight(lawyer, "WIN_ATT_EVENT_"),
            ]);
    }

    /// <summary>
    /// Builds the globals key from the mood's name. A HAPPY lawyer gives DOCTOR_HAPPY_WEIGHT for an
    /// empty part and DOCTOR_HAPPY_SALARY_EVENT_WEIGHT for "SALARY_EVENT_", so renaming a mood
    /// breaks the lookup. An UNKNOWN mood is logged and weighs 0.
    /// </summary>
    private int Weight(LawyerController lawyer, string of)
    {
        if (lawyer.LawyerModel.CurrentState is var mood and not eLawyerHappinessState.UNKNOWN)
            return _globals.GetInt($"DOCTOR_{mood}_{of}WEIGHT");
        Log.Warning($"Unexpected doctor state: {lawyer.LawyerModel.CurrentState}");
        return 0;
    }

    private bool TryGainAttribute(LawyerController lawyer)
    {
        if (_attributes.GetRandomAttribute((eRarity)_dice.Range((int)eRarity.COMMON, (int)eRarity.TOKENS)) is not { } row)
            return false;
        var attribute = _attributes.GenerateAttribute(row);
        if (!lawyer.TryAddAttribute(attribute))
            return false;
        // The mood is settled and the game saved before the popup opens, so the gain does not wait
        // for the player to close it.
        _listener.OnAttributeGained(lawyer, attribute);
        _ui.DoctorAttributePopupController.ShowMenu(lawyer, attribute, eAttributeActionType.ADD);
        return true;
    }

    private bool TryLoseAttribute(LawyerController lawyer)
    {
        if (!lawyer.TryRemoveRandomAttribute(out var attribute))
            return false;
        _listener.OnAttributeLost(lawyer, attribute);
        _ui.DoctorAttributePopupController.ShowMenu(lawyer, attribute, eAttributeActionType.REMOVE);
        return true;
    }
}
