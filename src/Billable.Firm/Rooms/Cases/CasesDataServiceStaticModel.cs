/*
 * Gives access to case and clue definitions by id, passing each lookup on to the design tables. An
 * unknown id yields null.
 */
using Billable.Firm.Data.Design;

namespace Billable.Firm.Rooms.Cases;

/// <summary>Looks up the definitions of cases and clues.</summary>
public interface ICasesStaticDataService
{
    /// <summary>
    /// Both existence checks rest on the lookups below, so an implementer need not write them; they
    /// are called through the interface type.
    /// </summary>
    bool ExistsCase(string staticId) => GetCaseStaticModel(staticId) is not null;

    bool ExistsClue(string staticId) => GetCaseElementStaticModel(staticId) is not null;

    CaseStaticModel? GetCaseStaticModel(string id);

    CaseElementStaticModel? GetCaseElementStaticModel(string id);
}

/// <summary>Answers from the firm's design tables.</summary>
public sealed class CasesDataServiceStaticModel(RuvAdevOzorudOvezo design) : ICasesStaticDataService
{
    public CaseStaticModel? GetCaseStaticModel(string id) => design.GetCase(id);

    public CaseElementStaticModel? GetCaseElementStaticModel(string id) => design.GetCaseElement(id);
}
