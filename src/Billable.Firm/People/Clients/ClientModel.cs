namespace Billable.Firm.People.Clients;

/// <summary>What a client came for, and how far they have got.</summary>
public sealed class ClientModel(int id, ZodPeopleStaticModel template) : ZodPeopleModel(id, template)
{
    /// <summary>May begin with a building's prefix.</summary>
    public string ProcedureType { get; set; } = "";

    public string ProcedureWithoutBuildingCode =>
        ProcedureType.IndexOf('_') is > 0 and var end ? ProcedureType[(end + 1)..] : ProcedureType;

    /// <summary>Whether this is the current client of an office.</summary>
    public bool BeingProcessed { get; set; }

    public bool FirstClientOfSession { get; set; }

    /// <summary>Whether a season brought the client.</summary>
    public bool IsEventClient { get; private set; }

    public string SeasonId { get; private set; } = "";

    public bool Healed { get; set; }

    /// <summary>The unique id of the emergency that brought the client, if one did.</summary>
    public int? EmergencyId { get; set; }

    public eClientProcessState ProcessState { get; private set; }

    public void SetSeasonInfo(bool isEventClient, string seasonId)
    {
        IsEventClient = isEventClient;
        SeasonId = seasonId;
    }

    public void SetProcessState(eClientProcessState state) => ProcessState = state;
}
