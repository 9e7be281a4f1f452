using Billable.Firm.LiveOps.Seasons;

namespace Billable.Firm.Ui.Menus.Seasons;

/// <summary>One of a season's two offers, with the number of its look and of its season's.</summary>
public sealed record SeasonOfferContent(string InAppId, int VisualIndex, int SeasonVisualIndex)
{
    /// <summary>How many looks there are, numbered from 1.</summary>
    public const int Looks = 2;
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
