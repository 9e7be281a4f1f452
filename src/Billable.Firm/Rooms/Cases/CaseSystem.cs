namespace Billable.Firm.Rooms.Cases;

/// <summary>Why a case could not be made.</summary>
public enum eERROR_CODES
{
    ALL_OK,
    INVALID_FIELDS,
    INVALID_CLUE_IN_FIELDS,
    NOT_ENOUGH_CLUES,
    CASE_NOT_FOUND,
}

/// <summary>The live state of a case.</summary>
public sealed class CaseModel(CaseStaticModel staticModel)
{
    public CaseStaticModel StaticModel => staticModel;

    public int Season => staticModel.Season;
}

/// <summary>A running case.</summary>
public abstract class CaseController(CaseModel model)
{
    public CaseModel Model => model;
}

/// <summary>The case of a season, and so far the only kind.</summary>
public sealed class CaseControllerSpecial(CaseModel model) : CaseController(model);

/// <summary>Turns a definition into a running case.</summary>
public sealed class CaseSystem(ICasesStaticDataService definitions, CaseCreatorsFactory creators)
{
    public eERROR_CODES LastError { get; private set; }

    public CaseController? CreateCase(string caseId)
    {
        if (definitions.GetCaseStaticModel(caseId) is not { } definition)
        {
            LastError = eERROR_CODES.CASE_NOT_FOUND;
            return null;
        }

        var model = new CaseModel(definition);
        var outcome = creators.GetCaseCreator(definition.Controller).CreateNewCase(model);
        if (outcome == eERROR_CODES.ALL_OK)
            return new CaseControllerSpecial(model);

        LastError = outcome;
        return null;
    }
}
