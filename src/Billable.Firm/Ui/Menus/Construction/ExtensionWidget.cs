/*
 * Switches between an offer with a buy button and a countdown, according to the state of one zone.
 * A derived class supplies the labels, the button, the two content components and the description.
 * SetData only stores the zone and its text, so Refresh has to follow to choose the visible
 * content. Ticks then keep the countdown or the button current.
 */
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Rooms;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Kit.Formats;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>
/// The base of a card that offers a room's next level, and counts down while it is built. The game does not use it.
/// </summary>
public abstract class ExtensionWidget : BaseWidget
{
    protected TimeLabel TimeLabel { get; set; } = null!;

    protected Label DescriptionLabel { get; set; } = null!;

    protected BuyButton BuyButton { get; set; } = null!;

    protected Component AvailableContent { get; set; } = null!;

    protected Component InProgressContent { get; set; } = null!;

    protected ZodZoneController? Zone { get; private set; }

    protected abstract string Description { get; }

    public void SetData(ZodZoneController? zone)
    {
        // The zone is stored before Description is read, so that an override can build its text
        // from Zone. With null the old text stays, and the next Refresh hides the whole card.
        Zone = zone;
        if (zone is not null)
            DescriptionLabel.Text = Description;
    }

    public void Refresh()
    {
        Node.Active = Zone is { CanLevelUp: true };
        if (Zone is not { CanLevelUp: true, Build.IsBuilding: var isBuilding })
            return;
        InProgressContent.Node.Active = isBuilding;
        AvailableContent.Node.Active = !isBuilding;
        // The same label serves both contents: time left during a build, otherwise the full
        // duration of the next level.
        TimeLabel.Show(isBuilding ? Zone.Build.RemainingTime : Zone.Model.GetBuildDuration(Zone.ZodModel.NextLevel));
    }

    protected virtual void OnBuyButtonClick() { }

    protected override void InitializeInternal() => Wire(BuyButton, OnBuyButtonClick);

    protected override void TickInternal(float deltaTime)
    {
        // The tick does not swap the contents. When a build ends, the button ticks again, but its
        // content stays hidden until Refresh.
        if (Zone is { Build.IsBuilding: true })
            TimeLabel.Show(Zone.Build.RemainingTime);
        else
            BuyButton.Tick(deltaTime);
    }
}
