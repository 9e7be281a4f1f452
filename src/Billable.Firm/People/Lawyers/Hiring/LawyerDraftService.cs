using Billable.Engine.Injection;
using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>Finds and draws draft templates by their prefix.</summary>
public sealed class LawyerDraftService
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly Dice _dice = null!;

    /// <summary>A template after a gap in the numbering is never used.</summary>
    public List<DraftStaticModel> GetDrafts(string draftPrefix)
    {
        var drafts = new List<DraftStaticModel>();
        while (_design.GetDraft($"{draftPrefix}_{drafts.Count + 1}") is { } draft)
            drafts.Add(draft);
        return drafts;
    }

    public DraftStaticModel? GetRandomDraft(string draftPrefix) =>
        _dice.PickByWeight(GetDrafts(draftPrefix), draft => draft.Weight);
}
