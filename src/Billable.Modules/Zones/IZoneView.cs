namespace Billable.Modules.Zones;

/// <summary>A zone in the scene, as the module drives it.</summary>
public interface IZoneView
{
    string Id { get; }

    string TemplateId { get; }

    /// <summary>Above 0 for a zone that starts built.</summary>
    int InitialLevel { get; }

    IZoneView? ParentZoneView { get; }

    /// <summary>A slot's id is its index here.</summary>
    IReadOnlyList<ISlotView>? Slots { get; }

    /// <summary>Once, before the zone is created.</summary>
    void Initialize();

    void Dispose();

    void ShowLevel(int level);

    void ShowBuilding();

    void ShowBuildingForLevel(int level);

    void ShowBuildingProgress(float progress);

    void Show();

    void Hide();

    void OnUseStarted();

    void OnUseFinished();

    /// <summary>The visual level of each level, starting with level 1.</summary>
    void SetVisualOverrides(int[]? levels);

    void ClearVisualOverrides();

    void RefreshSlots();
}
