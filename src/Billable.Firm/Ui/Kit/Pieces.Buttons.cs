using System.Numerics;
using Billable.Engine;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Kit;

// Everything that can be pressed. The name goes on the node that takes the click, where tutorials and scripts look for it.
public static partial class Pieces
{
    public const float ButtonHeight = 108;

    /// <summary>A raised button around a <see cref="ButtonText"/>, perhaps after an icon.</summary>
    public static ZodButtonBase Button(string name, Rgba color, params ReadOnlySpan<Component?> children) =>
        Button(new ZodButtonBase(), name, color, children);

    /// <summary>The same look for a button of another class.</summary>
    public static T Button<T>(T button, string name, Rgba color, params ReadOnlySpan<Component?> children)
        where T : ButtonBase
    {
        var row = Row(children).Gap(Space.Tight).Justified(Align.Center).Padded(new Insets(Space.Normal, Space.Tight / 2));
        var plate = Surface(name, color, Shapes.Button, row);
        plate.Node.Element().MinHeight = ButtonHeight;
        plate.Node.Element().MinWidth = ButtonHeight;
        foreach (var label in plate.Node.FindAll<Label>(includeInactive: true))
        {
            if (color == Theme.Gold)
                label.Color = Theme.Ink;
            else
            {
                label.Color = Theme.White;
                label.Outline = 3.5f;
                label.OutlineColor = Theme.Ink.WithAlpha(0.45f);
            }
        }

        button.ChangeColor = true;
        button.EnabledColor = color;
        button.DisabledColor = Theme.Disabled;
        return Tappable(button, name, plate);
    }

    /// <summary>A square button with only an icon.</summary>
    public static ZodButtonBase IconButton(string name, Rgba color, Sprite icon, float size = IconSize.Normal + Space.Tight)
    {
        var button = Button(name, color, Icon(icon, size / 2)).Padded(new Insets(0, 0, 0, Shapes.Button.Lip)).Sized(size);
        button.Node.Element().MinHeight = size;
        button.Node.Element().MinWidth = size;
        return button;
    }

    /// <summary>Shows a price with its currency, under a short caption if it is given one.</summary>
    public static BuyButton PriceButton(string name, eCurrencyType currency = eCurrencyType.MONEY, Label? caption = null) =>
        PriceButton(new BuyButton(), name, currency, caption);

    /// <inheritdoc cref="PriceButton(string, eCurrencyType, Label)"/>
    public static T PriceButton<T>(T button, string name, eCurrencyType currency = eCurrencyType.MONEY, Label? caption = null)
        where T : BuyButton
    {
        button.MoneyIcon = "icon_money";
        button.GemsIcon = "icon_gems";
        button.TokensIcon = "icon_tokens";
        button.CurrencyIcon = Icon(size: IconSize.Small);
        button.PriceLabel = ButtonText();
        PricedButton(button, name, button.CurrencyIcon, button.PriceLabel, caption);
        button.MoneyColor = Theme.Confirm;
        button.GemsColor = Theme.Gems;
        button.SetCurrencyType(currency);
        return button;
    }

    /// <summary>A price in money that goes on buying while it is held.</summary>
    public static BuyButtonRepeatable RepeatPriceButton(string name, Label? caption = null)
    {
        var button = new BuyButtonRepeatable { PriceLabel = ButtonText() };
        return PricedButton(button, name, Icon("icon_money", IconSize.Small), button.PriceLabel, caption);
    }

    /// <summary>Makes a whole card, row, tile or icon a button.</summary>
    public static ZodButtonBase Tappable(string name, Graphic piece) => Tappable(new ZodButtonBase(), name, piece);

    /// <inheritdoc cref="Tappable(string, Graphic)"/>
    public static T Tappable<T>(T button, string name, Graphic piece)
        where T : ButtonBase
    {
        button.Background = piece.Named(name);
        piece.Node.Add(button);
        var glow = piece is Panel { Shape: var shape }
            ? Plate(Rgba.Clear, new PanelShape(shape.Radius)).Named("Glow").Filling()
            : null;
        piece.With(glow).Node.Add(new ButtonFeel(button, glow));
        glow?.Node.SiblingIndex = 0;
        return button;
    }

    public static ToggleButton Switch(string name)
    {
        const float Travel = 33;
        var off = Plate(Theme.Disabled, Shapes.Round).Named("Off");
        var knob = Plate(Theme.White, Shapes.Round with { Shadow = 6 }).Named("Handle").Sized(66).Pinned(Anchor.Center, Travel);
        var track = Plate(Theme.Confirm, Shapes.Round).Width(IconSize.Normal + Travel * 2).Height(IconSize.Normal);
        var toggle = new ToggleButton
        {
            BackgroundOff = off,
            Handle = knob.Rect,
            HandleOnPosition = new Vector2(Travel, 0),
            HandleOffPosition = new Vector2(-Travel, 0),
        };
        track.With(Icon("glyph_check", Space.Wide).Pinned(Anchor.Left, Space.Normal), off);
        return Tappable(toggle, name, track).With(knob);
    }

    private static T PricedButton<T>(T button, string name, Image icon, Label price, Label? caption)
        where T : ButtonBase
    {
        var amount = Row(icon, price).Gap(Space.Tight).Justified(Align.Center);
        Button(button, name, Theme.Confirm, Lines(caption?.Centered().MaxLines(1), amount).Flex());

        // A long price shrinks instead of widening its button, so the buttons of a list line up.
        button.Node.Element().MinWidth = Widths.Price;
        price.Node.Element().MaxWidth = Widths.Price - IconSize.Small - Space.Loose;
        return button.Padded(new Insets(Space.Tight, Space.Tight / 2, Space.Normal, Space.Tight / 2 + Shapes.Button.Lip));
    }
}
