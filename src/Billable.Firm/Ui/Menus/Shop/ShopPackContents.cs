using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Shop;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Framework.Ui.Formatting;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>Spells out a pack: a line for each kind of manager in it, then its builders, investigators and gems.</summary>
public sealed class ShopPackContents : Component
{
    [Inject]
    private readonly UIManagersAdapter _managers = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly List<BenefitRow> _rows = [];

    public static ShopPackContents Build() => Column().Gap(Space.Tight).As(new ShopPackContents());

    public void SetData(ZodInAppStaticModel pack)
    {
        var lines = Describe(pack).ToList();
        while (_rows.Count < lines.Count)
            _rows.Add(Node.AddChild(BenefitRow.Build().Node).Require<BenefitRow>());
        for (var i = 0; i < _rows.Count; i++)
        {
            _rows[i].Node.Active = i < lines.Count;
            if (i < lines.Count)
                _rows[i].SetData(lines[i].Icon, lines[i].Text);
        }
    }

    private IEnumerable<(Sprite? Icon, string Text)> Describe(ZodInAppStaticModel pack)
    {
        var managers = _managers.GetManagersToHire(pack);
        foreach (var type in managers.Select(manager => manager.Type).Distinct())
            yield return (_managers.GetManagerTypeIcon(type), _managers.GetManagersTotalDescription(managers, type));
        if (UIShopAdapter.GetBuildersReward(pack) is var teams and > 0)
            yield return ("icon_builder", Workers("BUILDER_TEAM", teams));
        if (UIShopAdapter.GetInvestigatorsReward(pack) is var investigators and > 0)
            yield return ("icon_investigator", Workers("INVESTIGATOR", investigators));
        if (UIShopAdapter.GetGemsReward(pack) is var gems and > 0)
            yield return ("icon_gems", $"+{gems.ToDotSeparated()}");
    }

    private string Workers(string word, int count) =>
        _texts.Format($"PACK_{word}{(count < 2 ? "" : "S")}_DESC", "MANAGERS", count);
}
