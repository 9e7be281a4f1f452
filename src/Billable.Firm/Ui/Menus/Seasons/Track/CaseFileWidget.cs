/*
 * Draws the season's case file: a tinted poster with portrait, room, client and story, above a
 * card that holds the clues and the text of one clue. Build makes the tree and its adaptive layout
 * once. SetData then fills the poster and creates the clue models; it must come before Refresh,
 * which reads the season stored there. Refresh turns claimed prizes into investigated clues, and
 * both it and a tap on a clue end in Describe, which picks the text.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Ui;
using Billable.Firm.Data.Design;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Rooms.Cases;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Cases;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Seasons.Track;

/// <summary>Who the season's client is, what they are accused of, and the clues found so far.</summary>
public sealed class CaseFileWidget : CaseElementsGridWidget
{
    [Inject]
    private readonly RuvAdevOzorudOvezo _design = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly Image _portrait = Icon();
    private readonly Label _room = Tag("UI_SEASON_CASE_ROOM").Tinted(Theme.White);
    private readonly Label _client = Title();
    private readonly Label _story = Caption().Tinted(Theme.White);
    private readonly Label _clueText = Caption().Centered().Tinted(Theme.Ink);
    private Panel _poster = null!;
    private SeasonController _season = null!;

    public static CaseFileWidget Build()
    {
        var clues = Row().Justified(Align.Center);
        var file = new CaseFileWidget { WidgetParent = clues.Node, InitialSize = 0 };
        var portrait = Portrait(file._portrait);
        var showcase = Showcase(portrait, Theme.White.WithAlpha(0.35f));
        var poster = Row(showcase, Lines(file._room, file._client, file._story).Flex()).Justified(Align.Center);
        file._poster = Banner(Theme.Navy, poster.Flex()).Padded(Space.Normal);
        // When wide, the portrait stands over the text, because the menu then puts the file in a
        // side column of fixed width. Otherwise the two stand side by side and the text takes the
        // width that is left.
        poster.Adaptive(isWide =>
        {
            poster.Axis = isWide ? Axis.Vertical : Axis.Horizontal;
            poster.Align = isWide ? Align.Stretch : Align.Center;
            file._client.Node.Parent!.Element().Flex = isWide ? 0 : 1;
            foreach (var line in (Label[])[file._room, file._client, file._story])
                line.Align = isWide ? Align.Center : Align.Start;
            showcase.Padded(isWide ? Space.Loose : 0).Node.Children[0].Active = isWide;
            portrait.Sized(isWide ? IconSize.Hero - Space.Loose : IconSize.Huge);
        });
        return Column(file._poster.Flex(), Card(clues, file._clueText.Height(IconSize.Normal + Space.Tight)).Gap(Space.Tight))
            .As(file);
    }

    public void SetData(SeasonController season)
    {
        _season = season;
        var caseId = season.Model.StaticModel.CaseId;
        _poster.Color = SeasonUIAdapter.GetSeasonOfferLightColor(season.Model.StaticModel.VisualIndex);
        // The sprite name takes the case id in lower case, while the text keys take it as it
        // stands: CASE_A gives portrait_special_case_a and CASE_A_CLIENT.
        _portrait.Sprite = $"portrait_special_{caseId.ToLowerInvariant()}";
        _client.Text = _texts.Get($"{caseId}_CLIENT", CaseElementModel.Sheet);
        _story.Text = _texts.Get($"{caseId}_DESC", CaseElementModel.Sheet);

        // A case that the design does not know gives no clues, and OfType drops any null that the
        // element lookup returns.
        var clues = (_design.GetCase(caseId)?.Clues ?? []).Select(_design.GetCaseElement).OfType<CaseElementStaticModel>();
        SetData([.. clues.Select(clue => new CaseElementModel(clue, _texts))], caseId);
    }

    public void Refresh()
    {
        // Ends as the last found clue in widget order, which need not be the one claimed most
        // recently.
        CaseElementModel? latest = null;
        foreach (var widget in Widgets)
        {
            var clue = widget.CaseElementModel;
            if (_season.Model.Prizes.Any(prize => prize.PrizeId == clue.StaticModel.Id && _season.IsPrizeClaimed(prize)))
            {
                // Has to precede widget.Refresh, so that the redraw sees the new state.
                clue.Investigate();
                latest = clue;
            }

            widget.Refresh();
        }

        // A selected clue wins even if it is not found yet; Describe then shows the unknown text.
        Describe(SelectedCaseElement ?? latest);
    }

    protected override void OnCaseElementSelected(CaseElementWidget widget) => Describe(widget.CaseElementModel);

    private void Describe(CaseElementModel? clue) =>
        _clueText.Text = clue is { Investigated: true } ? clue.Description : _texts.Get("UI_SEASON_CLUE_UNKNOWN", TextSheets.Ui);
}
