using Billable.Engine.Routines;
using Billable.Engine.Timing;
using Billable.Firm.Dialogs.Scripts;
using Billable.Firm.Tutorials;

namespace Billable.Firm.Dialogs.Commands;

/// <summary>WAIT: seconds of game time; none when they cannot be read.</summary>
public sealed class DialogCommandWait : DialogCommandBase
{
    private double _time;

    public override IEnumerable<Wait> Process() => [Wait.Seconds(_time)];

    protected override void Read(CommandLine line) => _time = CommandLine.TryParseNumber(line.Text(1), out var time) ? time : 0;
}

/// <summary>WAIT_EVENT: waits for a gameplay event.</summary>
public sealed class DialogCommandWaitEvent(IGameplayEventsListener events) : DialogCommandBase
{
    private string _event = "";

    public override bool IsTutorialStep => true;

    public override IEnumerable<Wait> Process()
    {
        using var awaited = new AwaitedEvent(events, _event);
        yield return awaited.Arrival;
    }

    protected override void Read(CommandLine line) => _event = line.Word(1);
}

/// <summary>TIME_SPEED: sets the scale of game time, which stays when the script has ended.</summary>
public sealed class DialogCommandTimeSpeed(Clock clock) : DialogCommandBase
{
    private float _speed;

    public override bool IsCleanUp => _speed == 1;

    protected override void Read(CommandLine line) =>
        _speed = line.Number(1) is >= 0 and var speed ? (float)speed : throw new FormatException("Time cannot run backwards.");

    protected override void Act() => clock.Scale = _speed;
}

/// <summary>TUTORIAL_LOCK: switches one of the rules that a tutorial can bend.</summary>
public sealed class DialogCommandTutorialLock(ZodTutorialsHelper tutorialsHelper) : DialogCommandBase
{
    private bool _lockState;

    public string LockName { get; private set; } = "";

    public override bool IsCleanUp => !_lockState;

    protected override void Read(CommandLine line)
    {
        _lockState = bool.Parse(line.Text(1));
        LockName = line.Word(2);
    }

    protected override void Act()
    {
        var tutorialLock = Enum.Parse<eTutorialLock>(LockName);
        if (_lockState)
            tutorialsHelper.EnableTutorialLock(tutorialLock);
        else
            tutorialsHelper.DisableTutorialLock(tutorialLock);
    }
}
