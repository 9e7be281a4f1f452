using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Firm.LiveOps.Emergencies;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;

namespace Billable.Firm.Boot;

/// <summary>Holds up a quit, a restart or a travel until what the player is paying for has been given.</summary>
public sealed class Departure
{
    // Windows gives a program five seconds to end with its player's session.
    public const float LongestWait = 4;

    [Inject]
    private readonly WebCallJsonEngine _calls = null!;

    [Inject]
    private readonly SaveGate _gate = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly IEmergenciesSystem _emergencies = null!;

    [Inject]
    private readonly RoutineRunner _routines = null!;

    [Inject]
    private readonly Clock _clock = null!;

    /// <summary>Whether leaving now would cost the player something.</summary>
    /// <remarks>A call is sent only once the loading popup is up, by when a store has already taken its payment.</remarks>
    public bool IsBusy => _gate.IsOpen && (_calls.IsBusy || _ui.LoadingPopupController.IsBusy);

    /// <summary>Ends with no call left unfinished. Leave in the same frame, before another can begin.</summary>
    public async Future FinishCalls()
    {
        // An emergency is never saved, so what it has won is paid now.
        _emergencies.CurrentEmergency?.CollectRewards(isLeaving: true);

        // In real time, since no call gets on while the game makes up for a standstill.
        for (var waited = 0f; IsBusy && waited < LongestWait; waited += _clock.RealDeltaTime)
            await _routines.NextFrame();

        if (IsBusy)
            _calls.GiveUp();
    }

    /// <summary>A reply that came now would find no firm to pay.</summary>
    public void DropCalls() => _calls.Stop();
}
