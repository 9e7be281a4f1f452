namespace Billable.Firm.LiveOps.Emergencies;

/// <summary>Owns the current emergency.</summary>
public interface IEmergenciesSystem
{
    EmergencyController? CurrentEmergency { get; }

    void Initialize();

    void Dispose();

    void Tick(float deltaTime);

    void StartEmergency(string id);

    void StopEmergency();

    EmergenciesPersistentModel GeneratePersistentModel();

    void LoadPersistentModel(EmergenciesPersistentModel model);
}

/// <inheritdoc/>
// TODO: choose, time and save emergencies. Until then there never is one.
public sealed class EmergenciesSystem : IEmergenciesSystem
{
    public EmergencyController? CurrentEmergency => null;

    public void Initialize() { }

    public void Dispose() { }

    public void Tick(float deltaTime) { }

    public void StartEmergency(string id) { }

    public void StopEmergency() { }

    public EmergenciesPersistentModel GeneratePersistentModel() => new();

    public void LoadPersistentModel(EmergenciesPersistentModel model) { }
}
