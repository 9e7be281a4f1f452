using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Framework.Ui;
using Billable.Framework.Ui.Buttons;
using Billable.Framework.Ui.Formatting;

namespace Billable.Firm.Ui.Kit.Buttons;

/// <summary>
/// Shows a price and can be pressed only while the player can pay, which its host has it check every frame.
/// A price in gems never disables it: the purchase itself leads to the shop.
/// </summary>
public class BuyButton : ButtonBase
{
    [Inject(Optional = true)]
    private readonly IPurse? _purse = null;

    [Inject]
    private readonly Localizer _texts = null!;

    private (double Price, eCurrencyType Type, LanguageCode Language)? _written;

    public Label PriceLabel { get; set; } = null!;

    public Image? CurrencyIcon { get; set; }

    public Sprite? MoneyIcon { get; set; }

    public Sprite? GemsIcon { get; set; }

    public Sprite? TokensIcon { get; set; }

    /// <summary>With <see cref="GemsColor"/>, what the button rests at for each currency.</summary>
    public Rgba? MoneyColor { get; set; }

    public Rgba? GemsColor { get; set; }

    public ButtonTextColors? TextColors { get; set; }

    /// <summary>Once the button is initialised, change it through <see cref="SetCurrencyType"/>.</summary>
    public eCurrencyType Type { get; set; }

    public double Price { get; private set; }

    public override bool MustBeMeant => Type != eCurrencyType.MONEY;

    public override bool Spends => true;

    protected virtual bool CanBePressed => Type == eCurrencyType.GEMS || HasEnoughMoney(Price);

    public void SetCurrencyType(eCurrencyType type)
    {
        Type = type;
        CurrencyIcon?.Sprite = type switch
        {
            eCurrencyType.MONEY => MoneyIcon,
            eCurrencyType.GEMS => GemsIcon,
            eCurrencyType.TOKENS => TokensIcon,
            _ => null,
        };
        if ((type == eCurrencyType.GEMS ? GemsColor : MoneyColor) is { } color && color != EnabledColor)
        {
            EnabledColor = color;
            SetColorBackground(Interactable ? color : DisabledColor);
        }
    }

    /// <summary>Cheap enough for every frame: the label is written only when it would change.</summary>
    public void SetPrice(double price)
    {
        Price = price;
        if (_written != (price, Type, _texts.Language))
        {
            _written = (price, Type, _texts.Language);
            PriceLabel.Text =
                price == 0 ? _texts.Get("UI_FREE", TextSheets.Ui)
                : Type == eCurrencyType.MONEY ? price.ToShortUnitWithUnits(_texts)
                : Math.Truncate(price).ToDotSeparated();
        }

        Tick(0f);
    }

    public void Tick(float deltaTime)
    {
        if (Interactable != CanBePressed)
            Interactable = !Interactable;
    }

    public bool HasEnoughMoney(double price) =>
        _purse?.CanAfford(Type, Type == eCurrencyType.MONEY ? price : Math.Truncate(price)) ?? false;

    protected override void InitializeInternal() => SetCurrencyType(Type);

    protected override void OnInteractableSet()
    {
        base.OnInteractableSet();
        TextColors?.Paint(this);
    }
}
