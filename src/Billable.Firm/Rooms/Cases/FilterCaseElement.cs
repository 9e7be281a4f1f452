namespace Billable.Firm.Rooms.Cases;

/// <summary>Questions about the clues of a case. The game does not use it.</summary>
public sealed class FilterCaseElement(OrderedDictionary<string, CaseElementModel> allElements)
{
    /// <summary>The share of the clues that has been investigated; 0 for a case without any.</summary>
    public float Progress => (float)InvestigatedCaseElements.Count / Math.Max(allElements.Count, 1);

    public List<CaseElementModel> VisibleCaseElements => [.. allElements.Values.Where(clue => clue.Revealed)];

    public List<CaseElementModel> InvestigatedCaseElements => [.. allElements.Values.Where(clue => clue.Investigated)];

    public CaseElementModel? FirstUnInvestigatedClue => allElements.Values.FirstOrDefault(clue => !clue.Investigated);

    public CaseElementModel? FirstUnusedProsecutorClue => allElements.Values.FirstOrDefault(clue => !clue.UsedByProsecutor);

    public List<CaseElementModel> GetCaseElements() => [.. allElements.Values];
}
