using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.GameData.Gacha;
using Billable.Templates.Menus;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Gacha;

/// <summary>Shows the resources and characters that a spin or a chest gave, and forgets them when it is hidden.</summary>
public sealed class ExampleGachaMenu() : TemplateMenu("Prizes")
{
    private readonly GridLayout _iconsGrid = Grid(3);
    private readonly StackLayout _characterPlaceHolder = Row().Justified(Align.Center);

    public void AssociatePrizes(IEnumerable<GachaPrizesModel> prizes)
    {
        foreach (var prize in prizes)
        {
            if (prize.Type == GachaType.RESOURCES)
                Place(IconGachaView.Build(), _iconsGrid, prize);
            else if (prize.Type == GachaType.CHARACTERS)
                Place(CharacterGachaView.Build(), _characterPlaceHolder, prize);
        }
    }

    protected override Component BuildContent() => Column(_characterPlaceHolder, _iconsGrid);

    protected override void PostHide()
    {
        foreach (var view in Node.FindAll<GachaPrizeView>(includeInactive: true).ToList())
            view.Node.Destroy();
    }

    private static void Place(GachaPrizeView view, Layout holder, GachaPrizesModel prize)
    {
        holder.With(view);
        view.Setup(prize);
    }
}
