namespace Billable.Firm.Rooms.Offices.Procedures;

/// <summary>The work that an office does for one client, with the documents that this client's case needs.</summary>
public sealed class ProcedureModel(ProcedureStaticModel staticModel, OrderedDictionary<string, int> requisites)
{
    public ProcedureStaticModel StaticModel => staticModel;

    /// <summary>Amounts by document id, all above 0. Not to be changed.</summary>
    public OrderedDictionary<string, int> GetRequisites() => requisites;

    public ProcedurePersistentModel GeneratePersistentData() =>
        new() { StaticModelId = staticModel.Id, Requisites = new(requisites) };
}
