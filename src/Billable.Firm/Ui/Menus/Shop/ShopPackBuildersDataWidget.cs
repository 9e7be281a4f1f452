/*
 * Turns a count into one benefit row, with the text key and icon chosen by whether it stands for
 * builder teams or investigators.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Managers;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>The line on a pack's builder teams, or on its investigators.</summary>
public sealed class ShopPackBuildersDataWidget : Component
{
    [Inject]
    private readonly Localizer _texts = null!;

    public static ShopPackBuildersDataWidget Build() => BenefitRow.Build().As(new ShopPackBuildersDataWidget());

    public void SetData(int teams, bool isBuilder)
    {
        // Below 2 the key is singular: 1 team gives PACK_BUILDER_TEAM_DESC and 2 give
        // PACK_BUILDER_TEAMS_DESC.
        var word = (isBuilder ? "BUILDER_TEAM" : "INVESTIGATOR") + (teams < 2 ? "" : "S");
        var text = _texts.Format($"PACK_{word}_DESC", UIManagersAdapter.LOCALIZATION_EXCEL_SHEET, teams);
        Node.Require<BenefitRow>().SetData(isBuilder ? "icon_builder" : "icon_investigator", text);
    }
}
