/*
 * Picks the template id for a new client: the current season's own for an event client, otherwise
 * the one for the current building. ClientsSystem asks for it each time it creates or restores a
 * client.
 */
using Billable.Engine.Injection;
using Billable.Firm.LiveOps.Seasons;
using Billable.Firm.World.Buildings;

namespace Billable.Firm.People.Clients;

/// <summary>Which template a new client is made from.</summary>
public interface IClientControllerIdProvider
{
    string GetClientId(bool isEventClient);
}

/// <inheritdoc/>
public sealed class ZodClientControllerIdProvider : IClientControllerIdProvider
{
    [Inject]
    private readonly ISeasonsSystem _seasons = null!;

    [Inject]
    private readonly IVendrelDependantDataProvider _ids = null!;

    /// <summary>
    /// A season with a null or empty ClientId also falls back to "CLIENT", so event clients may
    /// look up the ordinary template.
    /// </summary>
    public string GetClientId(bool isEventClient) =>
        isEventClient && _seasons.CurrentSeason?.Model.StaticModel.ClientId is { Length: > 0 } id
            ? id
            : _ids.GetIdByCurrentVendrel("CLIENT");
}
