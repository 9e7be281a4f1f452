/*
 * Joins a person's model, view, state machine and room-related sub-controllers into one object
 * with a common life cycle. InitializeInternal builds the sub-controllers, SpawnInWorldInternal
 * starts the state machine and shows the look, and DisposeInternal releases what the person holds.
 * Look, name and gender depend on each other: the look is chosen first, the name is drawn for that
 * look's gender, and the gender is then copied to the model. Saving keeps the look and name
 * numbers, and loading works the gender out again from the look.
 */
using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.People.InRooms;
using Billable.Firm.People.Looks;
using Billable.Firm.People.Requests;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People;

/// <summary>A person of the firm: one who belongs to a room, holds a slot, queues, works and is saved.</summary>
public class ZodPeopleController(ZodPeopleModel model) : PeopleController(model)
{
    /// <summary>
    /// SendEvent passes these names on as plain strings, so whatever listens for them must use the
    /// same spelling.
    /// </summary>
    public const string InitializeEvent = "INITIALIZE";
    public const string RestartEvent = "RESTART";
    public const string ClientExitEvent = "CLIENT_EXIT";

    [Inject]
    private readonly Injector _injector = null!;

    [Inject]
    private readonly IZodPeopleNameService _names = null!;

    [Inject]
    private readonly IPeopleSystem _people = null!;

    [Inject]
    private readonly Dice _dice = null!;

    [Inject]
    private readonly IPeopleVisualsService _visuals = null!;

    [Inject]
    private readonly PeopleEffects _effects = null!;

    /// <summary>
    /// Null until first shown, and again after ReturnEffects; in between, the same effect is reused
    /// for each show.
    /// </summary>
    private PeopleFx? _moneyFx;
    private PeopleFx? _heartFx;

    public ZodPeopleModel ZodModel => (ZodPeopleModel)Model;

    /// <summary>
    /// The sub-controllers are null until InitializeInternal has run, so nothing may use them
    /// before that.
    /// </summary>
    public PeopleSlotSubController Slot { get; private set; } = null!;

    public PeopleRequestsSubController Requests { get; private set; } = null!;

    public PeopleQueueSubController Queue { get; private set; } = null!;

    public PeopleAssociatedZoneSubController AssociatedZone { get; private set; } = null!;

    public ZodPeopleZoneTimedJobSubController ZoneTimedJob { get; private set; } = null!;

    public ZodPeopleView? View => BaseView as ZodPeopleView;

    /// <summary>Whether menus call the person by name.</summary>
    public virtual bool IsKnownByName => false;

    public string GetName() => _names.GetName(ZodModel);

    /// <summary>
    /// A name that a colleague has gives way to the next free one, or once every name is taken, to the next of those that the
    /// fewest have.
    /// </summary>
    public void AssignRandomName()
    {
        const int Count = ZodPeopleModel.MAX_NAMES - 1;
        // Draws from 1 to 19. The number is stored at once, because it is final for anyone not
        // known by name or without a look to be found.
        var drawn = _dice.Range(1, ZodPeopleModel.MAX_NAMES);
        ZodModel.NameId = drawn;
        if (!IsKnownByName || _visuals.FindLook(ZodModel.PeopleType, GetVisualSuffix()) is not { } look)
            return;

        // Counts how many others known by name bear each number within the same gender. It uses
        // the look's gender, since the model's own may not be set until after the name.
        var bearers = _people
            .Find(person => person != this && person is ZodPeopleController { IsKnownByName: true })
            .Select(person => (ZodPeopleModel)person.Model)
            .Where(other => other.Gender == look.Gender)
            .CountBy(other => other.NameId)
            .ToDictionary();
        // Lists all 19 numbers once, starting from the drawn one and wrapping round: a draw of 18
        // gives 18, 19, 1, 2 and so on up to 17.
        var inTurn = Enumerable.Range(drawn - 1, Count).Select(index => (index % Count) + 1);
        // An unused name counts as 0. MinBy returns the first of equals, so the drawn name wins
        // unless a later one has fewer bearers.
        ZodModel.NameId = inTurn.MinBy(name => bearers.GetValueOrDefault(name));
    }

    public void InitializeFSM()
    {
        // The id is set before the event is sent, so that states entered on INITIALIZE can already
        // read it.
        Fsm?.SetGlobalInt(PeopleIdVariable, Model.Id);
        SendEvent(InitializeEvent);
    }

    public void RestartFSM() => SendEvent(RestartEvent);

    public void CancelJobAndSendClientExitEvent()
    {
        // The job is cancelled first, so that whatever reacts to the exit event does so after the
        // cancellation.
        ZoneTimedJob.CancelCurrentJob();
        SendEvent(ClientExitEvent);
    }

    /// <summary>Spawns, associates and starts nothing: that is for the owner to do.</summary>
    public void LoadPersistentData(ZodPeoplePersistentModel record)
    {
        // The look must be restored before AssignGender, which finds the gender from it. The saved
        // name is set directly, without a new draw.
        AssignSpecificVisualAndName(record.VisualId, record.NameId);
        // A record without a zone becomes an empty string, which the model uses for having no
        // room.
        ZodModel.AssociatedZoneId = record.AssociatedZoneId ?? "";
        AssignGender();
        LoadPersistentDataInternal(record);
    }

    public ZodPeoplePersistentModel GeneratePersistentData()
    {
        // The subclass makes and fills its record first; the common members are then written over
        // it, so a subclass cannot change them here.
        var record = GeneratePersistentDataInternal();
        record.StaticId = Model.Template.Id;
        record.AssociatedZoneId = ZodModel.AssociatedZoneId;
        record.VisualId = ZodModel.VisualId;
        record.NameId = ZodModel.NameId;
        return record;
    }

    public void AssignVisualNameAndGenderId()
    {
        // The look comes first, as AssignGender does nothing while VisualId is 0.
        AssignVisualAndName();
        AssignGender();
    }

    /// <summary>A person who has a look keeps it, and their name.</summary>
    public void AssignVisualAndName()
    {
        if (ZodModel.VisualId == 0)
            AssignSpecificVisualId(_visuals.SelectVisualSuffix(ZodModel.PeopleType));
    }

    public void AssignSpecificVisualAndName(int visual, int name)
    {
        ZodModel.VisualId = visual;
        ZodModel.NameId = name;
    }

    public void AssignSpecificVisualId(int visual)
    {
        // Set before the name is drawn: AssignRandomName asks for the suffix, and with VisualId
        // still 0 that would choose another look and draw again.
        ZodModel.VisualId = visual;
        AssignRandomName();
    }

    public void AssignGender()
    {
        if (ZodModel.VisualId == 0)
            return;

        if (_visuals.FindLook(ZodModel.PeopleType, GetVisualSuffix()) is { } look)
            ZodModel.Gender = look.Gender;
        else
            Log.Error($"Did not found visualData for peopleType: {ZodModel.PeopleType} with visualId: {ZodModel.VisualId}");
    }

    /// <summary>Chooses a look and a name if the person has none yet.</summary>
    public virtual string GetVisualSuffix()
    {
        // A fixed look is returned without choosing a number, so VisualId may stay 0 for such
        // people.
        if (ZodModel.ZodStaticModel.VisualSuffix is { Length: > 0 } suffix)
            return suffix;

        AssignVisualAndName();
        // Pads to two digits, so look 7 becomes "07" and look 12 stays "12".
        return ZodModel.VisualId.ToString("00", CultureInfo.InvariantCulture);
    }

    public void PlaceOn(ISlotView slot) => Navigation.Teleport(slot.Position, slot.Rotation);

    /// <summary>Sets off for the slot, or for its remote point, and there turns the way the slot faces.</summary>
    public void WalkTo(ISlotView slot) => Navigation.MoveTo(slot.WalkTarget(), slot.Rotation);

    public void ShowMoneyFx(bool attachToPerson) => ShowEffect(ref _moneyFx, _effects.Money, attachToPerson);

    public void ShowHeartFx(bool attachToPerson) => ShowEffect(ref _heartFx, _effects.Heart, attachToPerson);

    /// <summary>
    /// Sub-controllers that need services go through the injector; the slot and zone ones are given
    /// only this person.
    /// </summary>
    protected override void InitializeInternal()
    {
        Slot = new PeopleSlotSubController(this);
        Requests = _injector.Inject(new PeopleRequestsSubController(this));
        Queue = _injector.Inject(new PeopleQueueSubController(this));
        AssociatedZone = new PeopleAssociatedZoneSubController(this);
        ZoneTimedJob = _injector.Inject(new ZodPeopleZoneTimedJobSubController(this));
    }

    /// <summary>
    /// Frees the slot and zone so that others can take them, and ends requests and the timed job.
    /// It relies on InitializeInternal having created the sub-controllers.
    /// </summary>
    protected override void DisposeInternal()
    {
        Slot.FreeCurrentSlot();
        Requests.Dispose();
        AssociatedZone.FreeZone();
        ZoneTimedJob.Dispose();
        ReturnEffects();
    }

    protected override void SpawnInWorldInternal()
    {
        // The state machine gets its references before INITIALIZE is sent, as the first states may
        // use them.
        Fsm?.SetReferences(this);
        InitializeFSM();
        ShowVisual();
    }

    /// <summary>
    /// Called last in loading, when look, name, zone and gender are already restored.
    /// </summary>
    protected virtual void LoadPersistentDataInternal(ZodPeoplePersistentModel record) { }

    /// <summary>A record with the members of the person's own kind filled in.</summary>
    protected virtual ZodPeoplePersistentModel GeneratePersistentDataInternal() => GeneratePersistentModel();

    /// <summary>
    /// A subclass with more to save overrides this to supply its own record type, which
    /// GeneratePersistentDataInternal can then fill in.
    /// </summary>
    protected virtual ZodPeoplePersistentModel GeneratePersistentModel() => new();

    protected override void TickInternal(float deltaTime) => View?.AppearOncePlaced();

    // The view goes back to its pool, so the effects that hang on it must come off first.
    protected override void DisposeViewInternal(IPeopleView? baseView) => ReturnEffects();

    protected void ReturnEffects()
    {
        _effects.Money.Despawn(_moneyFx);
        _effects.Heart.Despawn(_heartFx);
        // Cleared so that a second call, as when both the view and the person are disposed, does
        // not return the same effect twice.
        _moneyFx = null;
        _heartFx = null;
    }

    private void ShowVisual()
    {
        View?.ShowVisual(GetVisualSuffix());
        // Takes the gender from the look actually shown. This also covers people with a fixed
        // suffix and a VisualId of 0, whom AssignGender skips.
        if (View?.VisualData is { } visual)
            ZodModel.Gender = visual.Look.Gender;
    }

    /// <summary>
    /// The field is passed by reference so that a newly spawned effect is kept in it for later
    /// calls. Without a view or alert point nothing is spawned.
    /// </summary>
    private void ShowEffect(ref PeopleFx? effect, PeopleFxPool pool, bool attachToPerson)
    {
        if (View?.AlertPoint is not { } point)
            return;

        // Attachment is decided only at spawning: while an effect is held, a later call with
        // another attachToPerson just shows it again where it is. An unattached effect takes the
        // point's position once and does not follow the person.
        if (effect is null)
        {
            effect = pool.Spawn();
            if (attachToPerson)
                effect.BindView(point);
            else
                effect.Transform.Position = point.Transform.Position;
        }

        effect.Show();
    }
}
