using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Storage;
using Billable.Framework.Core.Messaging;
using Billable.Framework.GameData.Saves;
using Billable.Framework.Server;

namespace Billable.Firm.Data.Saves;

/// <summary>
/// Lets saves through while the firm is whole, and makes those that no feature asks for: after a reply, on being
/// minimised, on quitting, and every so often.
/// </summary>
public sealed class SaveKeeper : IInitializable, IDisposable
{
    private const float SecondsBetweenSaves = 25;

    [Inject]
    private readonly SaveGate _gate = null!;

    [Inject]
    private readonly ISaveService _saves = null!;

    [Inject]
    private readonly ITimeProvider _clock = null!;

    [Inject]
    private readonly Application _application = null!;

    [Inject]
    private readonly Preferences _preferences = null!;

    [Inject]
    private readonly IMessageBusGlobalSubscriber _bus = null!;

    private int _playedUntil;
    private float _secondsUnsaved;

    /// <summary>
    /// The time up to which the loaded building has been played or simulated, and so where its time away begins. It
    /// stands still with the game, so that a save made at the welcome menu or while a restart waits forfeits nothing. Only a
    /// clock that is set back meanwhile takes it along, or the next absence would not count.
    /// </summary>
    public int BuildingStamp => _gate.IsOpen ? Math.Min(_playedUntil, _clock.Time) : _clock.Time;

    public void Initialize()
    {
        ShutGate();
        _application.MinimisedChanged += OnMinimisedChanged;
        _application.Quitting += Save;
        _bus.SubscribeToGlobalBus<OnCallBaseOk>(OnCallOk);
        _bus.SubscribeToGlobalBus<CallServerErrorEvent>(OnCallRefused);
    }

    public void Dispose()
    {
        _application.MinimisedChanged -= OnMinimisedChanged;
        _application.Quitting -= Save;
        _bus.UnSubscribeFromGlobalBus<OnCallBaseOk>(OnCallOk);
        _bus.UnSubscribeFromGlobalBus<CallServerErrorEvent>(OnCallRefused);
    }

    /// <summary>The firm has been restored, and has caught up with the present.</summary>
    public void OpenGate()
    {
        _playedUntil = _clock.Time;
        _secondsUnsaved = 0;
        _gate.Open();
    }

    public void ShutGate() => _gate.Shut();

    /// <summary>Called for each frame that is played.</summary>
    public void Tick(float deltaTime)
    {
        _playedUntil = _clock.Time;
        _secondsUnsaved += deltaTime;
        if (_secondsUnsaved >= SecondsBetweenSaves)
            Save();
    }

    private void Save()
    {
        _secondsUnsaved = 0;
        _saves.Save(null);

        // Those that a full disk has refused are waiting.
        _preferences.Save();
    }

    private void OnMinimisedChanged(bool minimised)
    {
        if (minimised)
            Save();
    }

    // Heard before the call's callback; the gate holds the save back until that has run.
    private void OnCallOk(OnCallBaseOk reply)
    {
        if (reply.CallObject is CallPlayerState)
            Save();
    }

    // A refusal may settle something too, such as a prize that the server has paid before.
    private void OnCallRefused(CallServerErrorEvent refusal)
    {
        if (refusal.Call is CallPlayerState)
            Save();
    }
}
