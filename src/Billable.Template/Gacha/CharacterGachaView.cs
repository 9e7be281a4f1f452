using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Templates.Gacha;

/// <summary>A character, drawn from its figure.</summary>
public sealed class CharacterGachaView : GachaPrizeView
{
    private readonly Image _picture = Icon();

    public static CharacterGachaView Build()
    {
        var view = new CharacterGachaView();
        return Portrait(view._picture).As(view);
    }

    protected override void SetupJson() => ShowPicture(_picture, Model.Json ?? "", $"Unable to find {Model.Json} in resources");
}
