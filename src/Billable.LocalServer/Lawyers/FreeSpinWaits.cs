/*
 * Keeps, for each spin begun, the Unix second at which it is free again, as JSON text in the
 * player's free_spins. LaunchSpinForFree asks IsOver before it calls Begin, which writes the whole
 * table back. At login, ShortenFreeSpinWaits begins again the waits that IsTooLong picks out.
 */
using Billable.LocalServer.Accounts;
using Billable.LocalServer.Protocol;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Lawyers;

/// <summary>When each spin of the account is free again.</summary>
internal sealed class FreeSpinWaits(Request request)
{
    private readonly JObject _freeAgainAt = JObject.Parse((string?)request.Account.Player["free_spins"] ?? "{}");

    /// <summary>
    /// A spin with no recorded end gives null, which makes the comparison false, so the spin counts
    /// as free.
    /// </summary>
    public bool IsOver(JObject spin) => !(request.Now < EndOf(spin));

    public void Begin(JObject spin)
    {
        _freeAgainAt[(string)spin["id"]!] = LatestEndOf(spin);
        request.Account.Player["free_spins"] = _freeAgainAt.ToString(Formatting.None);
    }

    /// <summary>
    /// With a 60-minute period and Now at 5000, a wait can end at 8600 at the latest, so a stored
    /// 13600 is too long.
    /// </summary>
    public bool IsTooLong(JObject spin) => EndOf(spin) > LatestEndOf(spin);

    private long? EndOf(JObject spin) => (long?)_freeAgainAt[(string)spin["id"]!];

    private long LatestEndOf(JObject spin) => request.Now + (((int?)spin["free_every_minutes"] ?? 0) * TimeSpan.SecondsPerMinute);
}

/// <summary>Begins the waits afresh that were begun while the clock ran ahead.</summary>
internal sealed class ShortenFreeSpinWaits : ILoginStep
{
    public void Run(Request request)
    {
        var waits = new FreeSpinWaits(request);
        foreach (var spin in request.Design.Rows("spins").Where(waits.IsTooLong))
            waits.Begin(spin);
    }
}
