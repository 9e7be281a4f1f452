/*
 * Keeps the hired lawyers of the loaded building by id and moves them through their whole career.
 * Lawyers are created from one template, then either join the roster through a hire or a spin, or
 * are rebuilt from a save. Assigning links lawyer and office both ways and spawns the body;
 * freeing undoes this and leaves the lawyer on the roster. Initialize empties the roster, so it
 * has to run before LoadPersistentData. The draft lives and is saved alongside, and hires and
 * dismissals are passed to the listener.
 */
using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.Data.Globals;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.People.Lawyers.Gacha;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Rooms.Offices;
using Billable.Firm.World.Buildings;
using Billable.Framework.Server;
using Billable.Modules.Zones;

namespace Billable.Firm.People.Lawyers;

/// <summary>The loaded building's roster of lawyers: making, hiring, assigning, firing and saving them.</summary>
public sealed class LawyersSystem
{
    private const string TemplateId = "LAWYER";

    [Inject]
    private readonly IZodPeopleSystem _people = null!;

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly LawyerAttributeGenerator _attributes = null!;

    [Inject]
    private readonly LawyerDraftSystem _draft = null!;

    [Inject]
    private readonly LawyerSalaries _salaries = null!;

    [Inject]
    private readonly LawyerExchange _exchange = null!;

    [Inject]
    private readonly LawyersSystemEventsListener _listener = null!;

    [Inject]
    private readonly IGlobalsSystem _globals = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    [Inject]
    private readonly ZodUserModel _user = null!;

    [Inject]
    private readonly ServerTimeController _time = null!;

    /// <summary>
    /// Keeps the order of joining, which the save list and FindFirst follow.
    /// </summary>
    private readonly OrderedDictionary<int, LawyerController> _roster = [];
    /// <summary>
    /// Tells apart lawyers made at the same server time: at 5000 the ids end up as 5000_0 and
    /// 5000_1.
    /// </summary>
    private int _created;

    public IReadOnlyDictionary<int, LawyerController> HiredLawyers => _roster;

    /// <summary>
    /// Spins can push the roster past its capacity, and hiring then stays closed until enough
    /// lawyers have left: with 12 of 10, three must go.
    /// </summary>
    public bool CanHireMoreLawyers => _roster.Count < GetLawyerCapacity();

    public void Initialize()
    {
        _attributes.Initialize();
        _draft.Initialize();
        _roster.Clear();
    }

    public void Dispose()
    {
        _draft.Dispose();
        _roster.Clear();
        _attributes.Dispose();
    }

    public void Tick(float deltaTime) => _draft.Tick(deltaTime);

    public int GetLawyerCapacity() => _globals.GetInt(VendrelGlobalsConstants.BASE_DOCTOR_CAPACITY);

    public float GetLawyerIdealSalary(LawyerController lawyer) => _salaries.GetIdealSalary(lawyer.LawyerModel);

    public float GetGachaLawyerSalary(LawyerController lawyer) => _salaries.DrawGachaSalary(lawyer.LawyerModel);

    public List<LawyerController> Find(Func<LawyerController, bool> filter) => [.. _roster.Values.Where(filter)];

    /// <summary>
    /// Gives null for a candidate, which is how the hiring system tells a first offer from a raise.
    /// </summary>
    public LawyerController? Find(int id) => _roster.GetValueOrDefault(id);

    public LawyerController? FindFirst(Func<LawyerController, bool> filter) => _roster.Values.FirstOrDefault(filter);

    /// <summary>
    /// Returns false on a full roster, with nothing changed or reported.
    /// </summary>
    public bool AddLawyer(LawyerController lawyer)
    {
        if (!CanHireMoreLawyers)
            return false;
        _roster[lawyer.Model.Id] = lawyer;
        _listener.OnLawyerHired(lawyer);
        return true;
    }

    /// <summary>A lawyer who has been paid for joins even a full roster.</summary>
    public void AddLawyerFromGacha(LawyerController lawyer, eRarity gachaRarity)
    {
        _roster[lawyer.Model.Id] = lawyer;
        _listener.OnGachaLawyerHired(lawyer, gachaRarity);
    }

    /// <summary>A lawyer won from a spin leaves only once the server has exchanged them for tokens.</summary>
    public void FireLawyer(LawyerController lawyer)
    {
        // The exchange gets the removal as a callback, so the lawyer may still be on the roster
        // when this method returns.
        if (lawyer.LawyerModel.FromGacha)
            _exchange.Exchange(lawyer.LawyerModel, () => RemoveLawyer(lawyer));
        else
            RemoveLawyer(lawyer);
    }

    /// <summary>The caller takes the lawyer off any former office first.</summary>
    public void AssignLawyerToOffice(LawyerController lawyer, OfficeRoomController office)
    {
        // Whoever holds the office now is sent off first, or they would stay linked to a room that
        // has a new lawyer.
        FreeLawyerFromOffice(office);
        AssociateLawyerToOffice(lawyer, office, callAssociateEvent: true);
    }

    public void FreeLawyerFromCurrentOffice(LawyerController lawyer)
    {
        if (lawyer.Office is { } office)
            FreeLawyerFromOffice(office);
    }

    /// <summary>
    /// Clears the link on both sides and takes the body out of the world. An office without a
    /// lawyer is left alone.
    /// </summary>
    public void FreeLawyerFromOffice(OfficeRoomController office)
    {
        if (office.Lawyer is not { } lawyer)
            return;
        // Left running, the job would report its end to whoever has the pooled view by then.
        lawyer.ZoneTimedJob.CancelCurrentJob();
        lawyer.AssociatedZone.FreeZone();
        office.FreeLawyer();
        lawyer.Slot.FreeCurrentSlot();
        lawyer.DespawnFromWorld();
    }

    public LawyerController CreateLawyerForDraft(string draftPrefix) => CreateNewLawyer(draftPrefix, isPremium: false);

    public void CreateLawyersFromGacha(eRarity rarity, IEnumerable<LawyerGachaPrizeModel> prizes)
    {
        foreach (var prize in prizes)
        {
            var lawyer = CreateNewLawyer(prize.DraftPrefix, isPremium: true);
            lawyer.LawyerModel.ExchangeId = prize.ExchangeId;
            // The salary is summed from the attributes, so it can be drawn only after
            // CreateNewLawyer has assigned them. The exchange id is also set before joining, since
            // FromGacha depends on it.
            lawyer.LawyerModel.BaseSalary = GetGachaLawyerSalary(lawyer);
            AddLawyerFromGacha(lawyer, rarity);
        }
    }

    /// <summary>
    /// Rebuilds the lawyer and their place in the office, but leaves it to the caller to put them
    /// on a roster. If the saved zone is not found or is no office, the lawyer comes back
    /// unassigned.
    /// </summary>
    public LawyerController CreateLawyerFromPersistentModel(LawyerPersistentModel record)
    {
        var lawyer = CreateLawyer();
        lawyer.LoadPersistentData(record);
        if (_zones.Find(record.AssociatedZoneId) is OfficeRoomController office)
        {
            // With a saved job the event is held back, because StartJobFromPersistentModel sends
            // it once the job has been restored.
            AssociateLawyerToOffice(lawyer, office, callAssociateEvent: record.Job is null);
            if (record.Job is not null)
                lawyer.StartJobFromPersistentModel(record.Job);
        }

        // An id that the user's list does not hold is blanked, so that firing this lawyer no
        // longer goes through the exchange.
        if (record.ExchangeId is { Length: > 0 } exchangeId && !_user.LawyerExchangeIds.Contains(exchangeId))
            lawyer.LawyerModel.ExchangeId = "";
        return lawyer;
    }

    public LawyersSystemPersistentModel GeneratePersistentData() =>
        new()
        {
            HiredLawyers = [.. _roster.Values.Select(lawyer => (LawyerPersistentModel)lawyer.GeneratePersistentData())],
            LawyerDraft = _draft.GeneratePersistentData(),
        };

    public void LoadPersistentData(LawyersSystemPersistentModel model)
    {
        // Writes to the roster directly: loaded lawyers are not new hires, so they skip the
        // capacity check and the reports.
        foreach (var lawyer in model.HiredLawyers.Select(CreateLawyerFromPersistentModel))
            _roster[lawyer.Model.Id] = lawyer;
        _draft.LoadPersistentData(model.LawyerDraft);
    }

    private static void AssociateLawyerToOffice(LawyerController lawyer, OfficeRoomController office, bool callAssociateEvent)
    {
        lawyer.SpawnInWorld();
        lawyer.AssociatedZone.AssociateZone(office, callAssociateEvent);
        office.AssociateLawyer(lawyer);
    }

    private LawyerController CreateLawyer()
    {
        // A template that makes another kind of person stops here with a clear error, not later at
        // a failed cast.
        var lawyer =
            _people.CreateController(_ids.GetIdByCurrentVendrel(TemplateId)) as LawyerController
            ?? throw new InvalidOperationException("The lawyers' template does not make a lawyer.");
        // Provisional for a loaded lawyer, whose saved id replaces it.
        lawyer.LawyerModel.UniqueId = $"{_time.GetServerTimestamp()}_{_created++}";
        return lawyer;
    }

    private LawyerController CreateNewLawyer(string draftPrefix, bool isPremium)
    {
        var lawyer = CreateLawyer();
        lawyer.AssignVisualNameAndGenderId();
        lawyer.LawyerModel.AssignAttributes(_attributes.GenerateAttributesFromDraftPrefix(draftPrefix, isPremium));
        return lawyer;
    }

    private void RemoveLawyer(LawyerController lawyer)
    {
        // A lawyer who never joined the roster, such as a draft candidate, skips to the removal
        // below and is not reported as fired.
        if (_roster.ContainsKey(lawyer.Model.Id))
        {
            lawyer.LawyerModel.Hired = false;
            FreeLawyerFromCurrentOffice(lawyer);
            _roster.Remove(lawyer.Model.Id);
            // Told only after the roster has let go of the lawyer, because the listener refreshes
            // the menus.
            _listener.OnLawyerFired(lawyer);
        }

        _people.Remove(lawyer);
    }
}
