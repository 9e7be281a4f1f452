/*
 * Controls one client: their look, the bubbles over them, the end of their case and what is saved
 * of them. Facts about the visit live in ClientModel, while animator settings and bubbles go with
 * the current view. A bubble is taken from the shared pool at the first alert of its kind, reused
 * from _bubbles after that, and given back when the view is disposed of.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.People.Looks;
using Billable.Firm.Rooms.Offices.Procedures;
using Billable.Framework.Core.Utilities;
using Billable.Modules.People;

namespace Billable.Firm.People.Clients;

/// <summary>A person who comes with a case, and leaves served or cross.</summary>
public sealed class ClientController(ClientModel model) : ZodPeopleController(model)
{
    private const string ProcessedEvent = "CLIENT_PROCESSED";

    [Inject]
    private readonly ClientAlertBubbleViewPool _bubblePool = null!;

    [Inject]
    private readonly IPeopleVisualsService _visuals = null!;

    private readonly OrderedDictionary<eClientAlert, ClientAlertBubbleView> _bubbles = [];

    public ClientModel ClientModel => (ClientModel)Model;

    /// <summary>The bubble takes the place of any other that is still up.</summary>
    public void ShowAlert(eClientAlert alert, string? roomIcon = null)
    {
        // Without a view there is nowhere to hang a bubble, so the alert is dropped and not shown
        // later.
        if (View?.AlertPoint is not { } point)
            return;

        HideAlerts();
        if (!_bubbles.TryGetValue(alert, out var bubble))
        {
            bubble = _bubblePool.Spawn(alert);
            _bubbles[alert] = bubble;
        }

        bubble.BindView(point);
        bubble.Show(ClientModel.ProcedureType, roomIcon);
    }

    public void HideAlerts()
    {
        foreach (var bubble in _bubbles.Values)
            bubble.Hide();
    }

    /// <summary>
    /// The bonus is a fraction of the base speed: 0.25 gives 1.25 times BaseSpeed. Repeated calls
    /// replace each other and do not add up.
    /// </summary>
    public void UpdateSpeed(float bonus)
    {
        if (View is { } view)
            view.Speed = ZodPeopleView.BaseSpeed * (1 + bonus);
        else
            Log.Error($"View not set, can't update speed in client: {Model.Id}");
    }

    /// <summary>A healed client skips, and a seasonal one looks like anybody else again.</summary>
    public void SetHealed(bool healed)
    {
        ClientModel.Healed = healed;
        if (healed && ClientModel.IsEventClient)
        {
            // What hangs on the old figure would be destroyed with it.
            DisposeViewInternal(View);
            View?.ChangeSkinType(eZodPeopleType.CLIENT, GetVisualSuffix());
        }

        View?.Animator?.SetInteger("walkType", healed ? 1 : 0);
    }

    /// <summary>Lets the client go from their office.</summary>
    public void DeassociateAndDispose()
    {
        // The flag and the room are given up before the event goes out, so whatever reacts to it
        // finds the client already released.
        ClientModel.BeingProcessed = false;
        AssociatedZone.FreeZone();
        SendEvent(ProcessedEvent);
    }

    protected override void SpawnInWorldInternal()
    {
        base.SpawnInWorldInternal();
        var procedure = ClientModel.ProcedureWithoutBuildingCode;
        View?.Animator?.Controller = ClientModel.IsEventClient
            ? _visuals.GetSeasonalPatientAnimator()
            : _visuals.GetPatientAnimatorForIllness(procedure);
        // The integers set from here on are parameters of the controller just assigned, so they
        // must follow it. Passing false never leads to the change of skin.
        SetHealed(false);
        View?.Animator?.SetInteger("illness", (int)procedure.ToEnum(eProcedureType.TRAFFIC));
    }

    protected override void DisposeViewInternal(IPeopleView? baseView)
    {
        base.DisposeViewInternal(baseView);
        foreach (var bubble in _bubbles.Values)
            _bubblePool.Despawn(bubble);
        // A returned bubble may be handed to another client, so no reference may stay here. The
        // next alert spawns a fresh one.
        _bubbles.Clear();
    }

    /// <summary>
    /// Each value written here is read back in LoadPersistentDataInternal, so change the two
    /// together. Healed is left out, and spawning resets it to false.
    /// </summary>
    protected override ZodPeoplePersistentModel GeneratePersistentModel() =>
        new ClientPersistentModel
        {
            ProcedureTypeString = ClientModel.ProcedureType,
            BeingProcessed = ClientModel.BeingProcessed,
            IsEventClient = ClientModel.IsEventClient,
            SeasonId = ClientModel.SeasonId,
            ProcessState = ClientModel.ProcessState,
        };

    protected override void LoadPersistentDataInternal(ZodPeoplePersistentModel record)
    {
        var saved = (ClientPersistentModel)record;
        // The string wins if it has any text. A null or empty one falls back to the text of the
        // record's ProcedureType.
        ClientModel.ProcedureType = saved.ProcedureTypeString is { Length: > 0 } procedure
            ? procedure
            : saved.ProcedureType.ToString();
        ClientModel.BeingProcessed = saved.BeingProcessed;
        ClientModel.SetSeasonInfo(saved.IsEventClient, saved.SeasonId ?? "");
        ClientModel.SetProcessState(saved.ProcessState);
    }
}
