using Billable.Engine.Routines;
using Billable.Firm.Core.Saves;

namespace Billable.Firm.Core.Cities;

/// <summary>Writes and reads the buildings' entries in the save root.</summary>
public interface ICitySystemPersistentService
{
    string CurrentVendrelId { get; }
    IReadOnlyList<string> VisitedVendrels { get; }

    /// <summary>The number of the building that the next load should open.</summary>
    int GetLevelPersistentData();

    float GetVendrelProgress(string id);

    /// <summary>Writes the running systems into that building's entry.</summary>
    VendrelCitiesPersistentModel GenerateCityPersistentData(int cityLevel);

    Future LoadCityScene(int cityLevel);

    void LoadCityPersistentData(VendrelCitiesPersistentModel cities, int cityLevel);
}
