using Billable.Engine.Diagnostics;

namespace Billable.Firm.Rooms.Cases;

/// <summary>Prepares the cases of one kind, and may refuse one.</summary>
public interface ICaseCreator
{
    /// <summary>What a definition names as its controller.</summary>
    string Kind { get; }

    eERROR_CODES CreateNewCase(CaseModel model);
}

/// <summary>A season's case needs no preparing, and is never refused.</summary>
public sealed class CaseCreatorSpecial : ICaseCreator
{
    public string Kind => CaseConstants.CONTROLLER_SPECIAL;

    public eERROR_CODES CreateNewCase(CaseModel model) => eERROR_CODES.ALL_OK;
}

/// <summary>Finds the creator of a kind among those that are bound.</summary>
public sealed class CaseCreatorsFactory(IEnumerable<ICaseCreator> creators)
{
    private readonly Dictionary<string, ICaseCreator> _byKind = creators.ToDictionary(creator => creator.Kind);

    public ICaseCreator GetCaseCreator(string controllerId)
    {
        if (_byKind.TryGetValue(controllerId, out var creator))
            return creator;

        Log.Error($"#cases# Unable to get a creator controller for ({controllerId}), using default");
        return _byKind[CaseConstants.CONTROLLER_SPECIAL];
    }
}
