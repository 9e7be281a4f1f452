using Billable.Engine.Injection;
using Billable.Firm.Data.Design;
using Billable.Firm.People.Lawyers.Hiring;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Rooms;

namespace Billable.Firm.People.Lawyers.Attributes;

/// <summary>Gives a new lawyer the attributes of a draft template.</summary>
public sealed class LawyerAttributeGenerator
{
    [Inject]
    private readonly IAttributeGenerator _attributes = null!;

    [Inject]
    private readonly LawyerDraftService _drafts = null!;

    [Inject]
    private readonly SkillService _skills = null!;

    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    public void Initialize() => _attributes.Initialize();

    public void Dispose() => _attributes.Dispose();

    /// <param name="draftPrefix">The family of templates to draw from.</param>
    /// <param name="isPremium">A lawyer won from a spin, whom the rare-draft skill does not touch.</param>
    public List<AttributeModel> GenerateAttributesFromDraftPrefix(string draftPrefix, bool isPremium)
    {
        var skill = isPremium ? null : _skills.TryUse(eSkillType.RARE_DRAFT, ZodZonesConstants.GENERIC_ZONE);
        return GenerateAttributesFromDraft(
            skill is null ? _drafts.GetRandomDraft(draftPrefix) : _design.GetDraft(skill.Model.StaticModel.ProcedureAffected)
        );
    }

    public List<AttributeModel> GenerateAttributesFromDraft(DraftStaticModel? draft) =>
        draft is null ? [] : _attributes.GetAttributes(draft.Quantity, draft.Rarity).ConvertAll(_attributes.GenerateAttribute);
}
