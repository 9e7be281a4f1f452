/*
 * Seats clients, gives them a procedure, takes the fee and sees them out. AssociateClient only
 * seats someone, while AssociateNewClient goes on to create the procedure, report it and alert the
 * lawyer. ProcessClient ends a case with payment and CheckForceExitCurrentClient ends one without,
 * and both leave Client, CurrentProcedure and the stored documents cleared for whoever comes next.
 * The queue reports people through OnEnter, which may pay a deposit, and OnDequeue, which seats a
 * patient brought by a carrier.
 */
using Billable.Engine.Injection;
using Billable.Firm.Core.Currencies;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.People.Belonging;
using Billable.Firm.People.Clients;
using Billable.Firm.Rooms.Procedures;
using Billable.Firm.Rooms.Queues;
using Billable.Modules.Queues;

namespace Billable.Firm.Rooms.Offices;

// A client's way through the office, from the queue to the fee.
public sealed partial class OfficeRoomController : IZoneQueueEventsListener
{
    private const string HandedOverEvent = "QUEUE_SUCCESS";

    [Inject] private readonly IOfficeRoomProcedureGeneratorService _procedureGenerator = null!;
    [Inject] private readonly IOfficeRoomEventsListener _listener = null!;
    [Inject] private readonly IClientEventsListener _clientsListener = null!;
    [Inject] private readonly ProcedureFeatureService _procedures = null!;
    [Inject] private readonly SeasonProceduresFeature _seasonProcedures = null!;
    [Inject] private readonly ICurrencyService _currencies = null!;

    public ClientController? Client { get; private set; }

    public ProcedureModel? CurrentProcedure { get; private set; }

    public ProcedureModel? LastCompletedProcedure { get; private set; }

    /// <summary>How long the client has been here, in seconds. Couriers serve the longest wait first.</summary>
    public float TimeWaitingForDocuments { get; private set; }

    public bool HasClient => Client is not null;

    public bool HasProcedure => CurrentProcedure is not null;

    public float GetProcedureDuration(bool includeInstantJobChance) =>
        _procedures.GetProcedureDuration(this, includeInstantJobChance);

    public float GetJobDuration() => GetProcedureDuration(includeInstantJobChance: true);

    public float GetReward() => _procedures.GetProcedureReward(this);

    public OrderedDictionary<string, int> GetNeededDocuments() => ProcedureFeatureService.GetNeededDocuments(this);

    /// <summary>Seats a client whose procedure, if any, came with the save.</summary>
    public void AssociateClient(ClientController client)
    {
        Client = client;
        client.ClientModel.BeingProcessed = true;
        TimeWaitingForDocuments = 0;
        RefreshDocumentsBubble();
    }

    /// <summary>
    /// AssociateClient refreshes the bubble before the new procedure exists, so it is refreshed
    /// again once CurrentProcedure has been replaced.
    /// </summary>
    public void AssociateNewClient(ClientController client)
    {
        AssociateClient(client);
        CurrentProcedure = _procedureGenerator.CreateProcedure(this);
        _listener.OnOfficeProcedureStarted(this);
        RefreshDocumentsBubble();
        Lawyer?.SendEvent(CLIENT_READY_EVENT);
    }

    /// <summary>Ends the procedure: the fee is paid, the documents are used up and the client leaves.</summary>
    public void ProcessClient()
    {
        LastCompletedProcedure = CurrentProcedure;
        // The reward has to come before MakeClientLeave, because it shows the money on the client
        // and reports them as attended, and both need Client to be set.
        ProcessReward();
        _listener.OnOfficeProcedureFinished(this);
        CurrentProcedure = null;
        SpendDocuments();
        MakeClientLeave();
    }

    public void SpendDocuments() => Storage.RemoveAllElements();

    public void MakeClientLeave()
    {
        TimeWaitingForDocuments = 0;
        Client?.DeassociateAndDispose();
        Client = null;
    }

    /// <summary>
    /// Asks the season's rules about the seated client. One who must go pays nothing, and the
    /// procedure is neither reported as finished nor kept as LastCompletedProcedure.
    /// </summary>
    public void CheckForceExitCurrentClient()
    {
        if (Client is not { } client || !_seasonProcedures.ShouldClientExitOffice(this, client))
            return;

        MakeClientLeave();
        CurrentProcedure = null;
        SpendDocuments();
        Lawyer?.CancelJobAndSendClientExitEvent();
    }

    public void CheckForceExitQueueClients()
    {
        // ToList copies the places before the loop starts. ForceExit takes people out of the
        // queue, and reading by index while it shrinks could skip someone or run past the end.
        foreach (var place in Enumerable.Range(0, Queue.Length).Select(Queue.ElementAt).ToList())
        {
            if (place is PeopleQueueSubController { Person: ClientController client }
                && _seasonProcedures.ShouldClientExitOffice(this, client))
            {
                Queue.ForceExit(place);
                client.DeassociateAndDispose();
            }
        }
    }

    void IZoneQueueEventsListener.OnEnter(IQueueElement element)
    {
        // Only a person who joins for the first time can bring a deposit, and only if the bonus
        // share is above zero. With a share of 0.1 and a reward of 200, 20 is added on entry,
        // apart from the later fee.
        if (element is not PeopleQueueSubController { IsRejoining: false } place
            || _bonuses.GetAdditionalPercentageProfitOnAssignClient(ProcedureType, Model.Id) is not (> 0 and var share))
            return;

        _currencies.MoneyController.AddAmount(share * GetReward(), ZodCurrencyConstants.DEPOSIT_ITEM_TYPE, ProcedureType);
        place.Person.ShowMoneyFx(attachToPerson: true);
    }

    // An ordinary client walks in by themselves; a patient has to be handed over.
    void IZoneQueueEventsListener.OnDequeue(IQueueElement element)
    {
        // HandOverPatient is called only on a carrier. If it returns null, nobody is seated and
        // the carrier is not told of a handover.
        if (element is not IPatientCarrier paramedic || paramedic.HandOverPatient() is not { } patient)
            return;

        AssociateNewClient(patient);
        Lawyer?.SendEvent(CLIENT_READY_EVENT);
        paramedic.SendEvent(HandedOverEvent);
    }

    private void ProcessReward()
    {
        var fee = GetReward();
        _currencies.MoneyController.AddAmount(fee, ZodCurrencyConstants.PROCEDURE_ITEM_TYPE, ProcedureType);
        ShowMoneyFx(fee);

        // A job resumed from a save may have lost its client.
        if (Client is { } client)
        {
            client.ShowMoneyFx(attachToPerson: true);
            _clientsListener.OnClientLeftAttended(Model.Id, client);
        }
    }
}
