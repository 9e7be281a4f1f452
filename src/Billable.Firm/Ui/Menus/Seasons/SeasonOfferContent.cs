using Billable.Engine;
using Billable.Engine.Ui;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.Ui.Kit;

namespace Billable.Firm.Ui.Menus.Seasons;

/// <summary>One of a season's two offers, with the colours and pictures of its look.</summary>
public sealed record SeasonOfferContent(string InAppId, int VisualIndex, int SeasonVisualIndex)
{
    /// <summary>How many looks there are, numbered from 1.</summary>
    public const int Looks = 2;

    public Rgba ButtonColor => Theme.Named($"season_offer_button_{VisualIndex}");

    public Rgba PatternColor => Theme.Named($"season_offer_pattern_{VisualIndex}");

    public Rgba DarkColor => Theme.Named($"season_offer_widget_dark_{VisualIndex}");

    public Rgba LightColor => Theme.Named($"season_offer_widget_light_{VisualIndex}");

    public Sprite ButtonSprite => new($"season_offer_button_{VisualIndex}");

    public Sprite BigIconSprite => new($"season_offer_big_{VisualIndex}");

    public Sprite BackgroundSprite => new($"season_offer_background_{VisualIndex}");

    public Sprite BannerSprite => new($"season_offer_banner_{VisualIndex}");
}

/// <summary>Finds what a season offers in the store.</summary>
public interface ISeasonOfferContentProvider
{
    SeasonOfferContent GetManagerOfferContent(SeasonController season);

    SeasonOfferContent GetPackOfferContent(SeasonController season);
}

/// <inheritdoc/>
public sealed class ZodSeasonOfferContentProvider : ISeasonOfferContentProvider
{
    public SeasonOfferContent GetManagerOfferContent(SeasonController season)
    {
        var design = season.Model.StaticModel;
        return new SeasonOfferContent(design.ManagerInApp, design.ManagerVisualIndex, design.VisualIndex);
    }

    public SeasonOfferContent GetPackOfferContent(SeasonController season)
    {
        var design = season.Model.StaticModel;
        return new SeasonOfferContent(design.PackInApp, design.PackVisualIndex, design.VisualIndex);
    }
}
