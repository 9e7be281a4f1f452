/*
 * Tracks what has happened to one clue during a trial, next to its unchanging definition. Its
 * texts are looked up on each read, so they are not kept here.
 */
using Billable.Engine.Localisation;

namespace Billable.Firm.Rooms.Cases;

/// <summary>The two halves of a trial.</summary>
public enum eTRIAL_PHASE
{
    FIRST,
    LAST,
}

/// <summary>A clue, and what has been done with it.</summary>
public sealed class CaseElementModel(CaseElementStaticModel staticModel, Localizer texts)
{
    public const string Sheet = "CASES";

    public CaseElementStaticModel StaticModel => staticModel;

    public bool IsField { get; set; }

    public bool Revealed { get; private set; } = true;

    public bool Investigated { get; private set; }

    public eTRIAL_PHASE Phase { get; set; }

    public CaseElementModel? Evidence { get; set; }

    public bool UsedByProsecutor { get; set; }

    public bool UsedByLawyer { get; set; }

    /// <summary>
    /// Only the lawyer's use counts; a clue that the prosecutor has used stays usable.
    /// </summary>
    public bool IsUsable => !UsedByLawyer;

    public string Description => Text("DESC");

    public string ProsecutorDescription => Text("PROSEC");

    public string DefenseDescription => Description;

    public void Reveal() => Revealed = true;

    public void Hide() => Revealed = false;

    public void Investigate() => Investigated = true;

    /// <summary>
    /// Keys are the upper-case id plus a suffix: id "clue_a" gives "CLUE_A_DESC" in the CASES
    /// sheet.
    /// </summary>
    private string Text(string suffix) => texts.Get($"{staticModel.Id.ToUpperInvariant()}_{suffix}", Sheet);
}
