/*
 * Sets a small icon beside a caption that takes the rest of the row; Build makes both once, and
 * SetData can refill them for another benefit.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Shop;

/// <summary>A line on one thing that a pack or a manager brings.</summary>
public sealed class BenefitRow : Component
{
    private readonly Label _description = Caption().Tinted(Theme.Ink);

    /// <summary>
    /// Open to callers so that they can adjust the image beyond the sprite that SetData gives it.
    /// </summary>
    public Image Icon { get; } = Icon(size: IconSize.Small);

    public static BenefitRow Build()
    {
        var row = new BenefitRow();
        return Row(row.Icon, row._description.Flex()).Gap(Space.Tight).As(row);
    }

    public void SetData(Sprite? icon, string description)
    {
        Icon.Sprite = icon;
        _description.Text = description;
    }
}
