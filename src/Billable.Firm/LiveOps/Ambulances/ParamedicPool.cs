using Billable.Firm.People;
using Billable.Firm.People.Paramedics;

namespace Billable.Firm.LiveOps.Ambulances;

/// <summary>Supplies the crews. They are neither hired, paid nor saved.</summary>
public interface IParamedicPool
{
    /// <summary>The paramedic reports to the vehicle after that many seconds.</summary>
    void SpawnParamedic(AmbulanceController ambulance, float delay);
}

/// <inheritdoc/>
public sealed class ParamedicPool(IZodPeopleSystem people) : IParamedicPool
{
    private const string TemplateId = "PARAMEDIC";

    public void SpawnParamedic(AmbulanceController ambulance, float delay)
    {
        var paramedic =
            people.CreateController(TemplateId) as ParamedicController
            ?? throw new InvalidOperationException($"The template {TemplateId} does not make a paramedic.");
        paramedic.AssignAmbulance(ambulance);
        paramedic.SpawnInWorld();
        paramedic.Fsm?.SetFloat(ParamedicController.DelayVariable, delay);
    }
}
