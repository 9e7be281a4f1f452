using Billable.Engine.Injection;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>One of a vehicle's crew.</summary>
public interface IParamedic
{
    /// <summary>Gets out after that many seconds.</summary>
    void ExitFromAmbulance(float delay);
}

/// <summary>A vehicle's crew. The vehicle leaves when the last of them is aboard.</summary>
public sealed class AmbulanceEmployeesSubController(AmbulanceController ambulance)
{
    private const float TimeBetweenDrops = 2;

    [Inject]
    private readonly IParamedicPool _pool = null!;

    private readonly List<IParamedic> _aboard = [];

    public void SpawnParamedic(float delay) => _pool.SpawnParamedic(ambulance, delay);

    public void MountParamedic(IParamedic paramedic)
    {
        _aboard.Add(paramedic);
        if (_aboard.Count == ambulance.Load)
            ambulance.Leave();
    }

    /// <summary>They get out one after another, in the order in which they boarded.</summary>
    public void DropAllParamedics()
    {
        for (var i = 0; i < _aboard.Count; i++)
            _aboard[i].ExitFromAmbulance(i * TimeBetweenDrops);
        _aboard.Clear();
    }
}
