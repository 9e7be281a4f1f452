using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.People;

namespace Billable.Firm.LiveOps.Seasons;

/// <summary>The season's special person, who takes the season's look unless given one of their own.</summary>
public sealed class PatientZeroController(ZodPeopleModel model) : ZodPeopleController(model)
{
    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    public override string GetVisualSuffix()
    {
        if ((ZodModel.VisualId != 0 ? ZodModel.VisualId : _seasons.CurrentSeason?.Model.StaticModel.VisualIndex) is { } visual)
            return visual.ToString("00", CultureInfo.InvariantCulture);

        Log.Error("No season active");
        return "";
    }
}
