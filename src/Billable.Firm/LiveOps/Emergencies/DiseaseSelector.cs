using Billable.Firm.Progression.Marketing;

namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>The procedure types that can have clients now, with the building's prefix.</summary>
public interface IDiseaseSelector
{
    string SelectDisease();

    string[] GetAvailableDiseases();
}

/// <inheritdoc/>
public sealed class DiseaseSelector(MarketingSystem marketing) : IDiseaseSelector
{
    public string SelectDisease() => marketing.GetProcedureTypeForNewClient();

    public string[] GetAvailableDiseases() => [.. marketing.GetWeightDictionary().Keys];
}
