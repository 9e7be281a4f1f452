using System.Globalization;
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Tweens;
using Billable.Firm.Data.Flags;

namespace Billable.Firm.Ui.Kit.Animations;

/// <summary>An animation that plays once for each context and flag, restarts included. After that it jumps to its end.</summary>
public abstract class BaseWidgetAnimation : Component
{
    [Inject]
    private readonly IFlagsProviderService _flags = null!;

    private Node? _animationId;
    private Sequence? _playing;
    private string _flagId = "";
    private string _context = "";

    /// <summary>The owner of the sequence, through which a screen can complete or kill it.</summary>
    public Node AnimationID => _animationId ?? Node;

    public bool HasFlag => _flags.GetFlag(_context, FlagKey);

    /// <summary>A format with a place for the flag's id.</summary>
    protected abstract string Key { get; }

    private string FlagKey => string.Format(CultureInfo.InvariantCulture, Key, _flagId);

    public void SetData(Node? animationId, string flagId, string context)
    {
        _animationId = animationId;
        _flagId = flagId;
        _context = context;
    }

    /// <summary>The flag is set as the animation starts, so one that is cut short does not play again.</summary>
    public Sequence TryPlay()
    {
        var sequence = AnimationID.Sequence();
        if (!_flags.GetAndSetFlag(_context, FlagKey))
            _playing = sequence.Append(AnimateInternal());
        else if (_playing is not { IsActive: true })
            NoAnimationInternal();
        return sequence;
    }

    protected abstract Sequence AnimateInternal();

    protected abstract void NoAnimationInternal();
}
