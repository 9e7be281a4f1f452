using Billable.Engine.Timing;
using Billable.Firm.Data.Design;
using Billable.Framework.Core.Utilities;

namespace Billable.Firm.People.Lawyers.Hiring;

/// <summary>Finds and draws draft templates by their prefix.</summary>
public sealed class LawyerDraftService(RuvAdevOzorudOvezo design, Dice dice)
{
    /// <summary>A template after a gap in the numbering is never used.</summary>
    public List<DraftStaticModel> GetDrafts(string draftPrefix)
    {
        var drafts = new List<DraftStaticModel>();
        while (design.GetDraft($"{draftPrefix}_{drafts.Count + 1}") is { } draft)
            drafts.Add(draft);
        return drafts;
    }

    public DraftStaticModel? GetRandomDraft(string draftPrefix) =>
        dice.PickByWeight(GetDrafts(draftPrefix), draft => draft.Weight);
}
