/*
 * Puts a gem price under a caption that is hidden again with every new offer. SetData stores the
 * offer, hides the caption and sets the price, so SetDescription has to be called after it for the
 * text to be seen.
 */
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Purchases;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>The price of an in-game offer, under what it buys if the host says so.</summary>
public sealed class IngameButton : BuyButton
{
    private Label _descLabel = null!;

    public VendrelInGameStaticModel? Ingame { get; private set; }

    public static IngameButton Build(string name)
    {
        // The button and PriceButton need the same label: one to change it later, the other to lay
        // it out.
        var button = new IngameButton { _descLabel = Caption() };
        return PriceButton(button, name, eCurrencyType.GEMS, button._descLabel);
    }

    public void SetData(VendrelInGameStaticModel ingame)
    {
        Ingame = ingame;
        _descLabel.Node.Active = false;
        SetPrice(ingame.Amount);
    }

    public void SetDescription(string text)
    {
        _descLabel.Text = text;
        _descLabel.Node.Active = true;
    }
}
