using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Offers;

/// <summary>A row of the prizes that the season still holds, each kind once.</summary>
public sealed class ShopPackSeasonPrizesDataWidget : Component
{
    private const int MostPrizes = 7;

    [Inject]
    private readonly SeasonUIAdapter _season = null!;

    private readonly Image[] _icons = [.. Enumerable.Range(0, MostPrizes).Select(_ => Icon())];

    public static ShopPackSeasonPrizesDataWidget Build()
    {
        var widget = new ShopPackSeasonPrizesDataWidget();
        return Card(Caption("UI_SEASON_OFFER_PRIZES").Centered(), Row([.. widget._icons]).Justified(Align.Center))
            .Gap(Space.Tight)
            .As(widget);
    }

    public void SetData(IEnumerable<SeasonPrizeModel> prizes)
    {
        var names = prizes.Select(prize => _season.GetPrizeDataProvider(prize).GetPrizeStepIconName(prize)).Distinct().ToList();
        foreach (var (index, icon) in _icons.Index())
        {
            icon.Node.Active = index < names.Count;
            if (icon.Node.Active)
                icon.Sprite = names[index];
        }
    }
}
