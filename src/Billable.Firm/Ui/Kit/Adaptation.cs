using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;

namespace Billable.Firm.Ui.Kit;

/// <summary>Rearranges a piece when it is first shown, and whenever the window turns wide or narrow.</summary>
internal sealed class Adaptation(Action<bool> adapt) : Component
{
    [Inject]
    private readonly Screen _screen = null!;

    private FrameArea? _area;
    private bool? _isWide;

    protected override void OnCreated() => Follow();

    protected override void OnEnabled()
    {
        _area = Node.FindAbove<FrameArea>();
        Follow();
    }

    protected override void OnUpdate(float deltaTime) => Follow();

    private void Follow()
    {
        var isWide = _screen.IsWide && _area is not { IsCramped: true };
        if (_isWide == isWide)
            return;
        _isWide = isWide;
        adapt(isWide);
    }
}
