using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Engine.Tree;

namespace Billable.Firm.Dialogs.Scripts;

/// <summary>One line of a script.</summary>
public abstract class DialogCommandBase
{
    /// <summary>No tap reaches anything while it runs, not even the popup.</summary>
    public virtual bool BlockDialogInput => true;

    /// <summary>Whether it counts as a step of a running tutorial.</summary>
    public virtual bool IsTutorialStep => false;

    /// <summary>It gives the player something back, and so runs even when its script has ended early.</summary>
    public virtual bool IsCleanUp => false;

    [Inject]
    protected IDialogService Dialogs { get; } = null!;

    [Inject]
    protected Stage Stage { get; } = null!;

    /// <exception cref="FormatException">An argument is missing or unreadable.</exception>
    public virtual void Parse(string line) => Read(new CommandLine(line));

    public virtual IEnumerable<Wait> Process()
    {
        Act();
        yield return Wait.NextFrame;
    }

    protected virtual void Read(CommandLine line) { }

    /// <summary>What the command does, if one frame is enough for it.</summary>
    protected virtual void Act() { }

    protected Node Require(string name) =>
        Stage.Root.Find(name) ?? throw new InvalidOperationException($"Nothing is named {name}.");
}
