using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Emergencies;

/// <summary>Draws the gems of the next emergency. Nothing is credited until they are claimed.</summary>
internal sealed class ReserveEmergencyGems : ICommand
{
    private const int FewestGems = 2;
    private const int MostGems = 4;

    public string Name => "User/DroneKill";

    public JObject Run(Request request)
    {
        var gems = request.Dice.Range(FewestGems, MostGems + 1);
        new EmergencyTicket(request.Account).Issue(gems);
        return new JObject { ["prizeGems"] = gems };
    }
}

/// <summary>Credits the ticket's gems, once.</summary>
internal sealed class ClaimEmergencyGems : ICommand
{
    public string Name => "User/DroneClaim";

    public JObject Run(Request request)
    {
        request.Account.Grant("gems", new EmergencyTicket(request.Account).TakeGems());
        return request.PlayerState();
    }
}
