using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Firm.Ui.Kit;

/// <summary>Rearranges a piece when it is first shown, and whenever the window turns wide or narrow.</summary>
internal sealed class Adaptation(Action<bool> adapt) : Component
{
    [Inject]
    private readonly Screen _screen = null!;

    private bool? _isWide;

    protected override void OnCreated() => Follow();

    protected override void OnEnabled() => Follow();

    protected override void OnUpdate(float deltaTime) => Follow();

    private void Follow()
    {
        if (_isWide == _screen.IsWide)
            return;
        _isWide = _screen.IsWide;
        adapt(_screen.IsWide);
    }
}
