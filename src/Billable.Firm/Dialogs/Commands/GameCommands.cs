/*
 * Lets a script change who is in the firm's world: one command redraws the lawyer draft, the other
 * brings in a person. Each hands the work to the system that owns it and does not wait for a
 * result.
 */
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.People;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.Marketing;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>LAWYER_REFRESH: draws new candidates.</summary>
public sealed class DialogCommandLawyerRefresh(LawyerDraftSystem draft) : DialogCommandBase
{
    protected override void Act() => draft.GenerateCandidates();
}

/// <summary>PEOPLE SPAWN: brings in a client for a kind of case, or anyone else by id.</summary>
public sealed class DialogCommandPeople(IZodPeopleSystem people, MarketingSystem marketing) : DialogCommandBase
{
    private string _order = "";
    private string _peopleType = "";
    private string _extra = "";

    protected override void Read(CommandLine line)
    {
        _order = line.Word(1);
        _peopleType = line.Word(2);
        _extra = line.Optional(3) ?? "";
    }

    protected override void Act()
    {
        // Any order but SPAWN is ignored without an error.
        if (_order != "SPAWN")
            return;

        // The third word is the kind of case for a client, but the id to create for anyone else.
        if (_peopleType == "CLIENT")
            marketing.CreateClient(_extra, amount: 1, canBeSeasonal: false);
        else
            people.CreateController(_extra);
    }
}
