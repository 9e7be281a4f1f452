/*
 * Builds the card of one city: icon, title and description above a row of progress, location mark,
 * travel button and lock.
 */
using Billable.Engine.Tree;
using Billable.Firm.Hud.Kit;
using static Billable.Firm.Hud.Kit.Pieces;

namespace Billable.Firm.Menus.Travel;

public sealed partial class VendrelCityWidget
{
    public static Node Build() => new VendrelCityWidget().LayOut();

    /// <summary>
    /// The element fields are assigned inside this expression, so code that uses them must run
    /// after Build.
    /// </summary>
    private Node LayOut() => (_card = Card(
        Row(
            IconTile(_icon = Icon(), IconSize.Huge).Tinted(Theme.Sky),
            Lines(_title = Heading(), _description = Caption()).Gap(Space.Tight).Flex()),
        Row(
            _progress = ProgressBar(Theme.Gold, _progressLabel = Tag()).Flex(),
            _here = Pill(Theme.Navy, Tag("UI_BUILDINGS_HERE")),
            _travelButton = Button(TRAVEL_BUTTON_NAME, Theme.Confirm, ButtonText("UI_BUILDINGS_TRAVEL")).Width(Widths.Price),
            _lock = Row(Icon("icon_lock", IconSize.Small), _requirement = Caption().Flex()).Flex()))).As(this).Node;
}
