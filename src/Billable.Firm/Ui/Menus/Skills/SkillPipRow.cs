using System.Numerics;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Pools;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>A row of pips, which close up when they would not fit otherwise.</summary>
public abstract class SkillPipRow(float pipWidth) : UiComponent
{
    public const float MAX_SPACING = 14;

    private readonly List<VendrelSkillUseWidget> _pips = [];

    public IReadOnlyList<VendrelSkillUseWidget> Pips => _pips;

    /// <summary>In place of the middle.</summary>
    public bool StartsAtLeft { get; init; }

    public float Spacing =>
        _pips.Count < 2 ? 0 : Math.Min((Rect.Width - (pipWidth * _pips.Count)) / (_pips.Count - 1), MAX_SPACING);

    private InternalPool<VendrelSkillUseWidget> Pool =>
        field ??= new(new Template(() => VendrelSkillUseWidget.Build(pipWidth).Node), Node, initialSize: 1);

    protected static T Lay<T>(T row)
        where T : SkillPipRow => Layer().Height(VendrelSkillUseWidget.Height).Named("Charges").As(row);

    protected void SetCount(int count)
    {
        while (_pips.Count < count)
            _pips.Add(Pool.Spawn());
        while (_pips.Count > count)
        {
            Pool.Despawn(_pips[^1]);
            _pips.RemoveAt(_pips.Count - 1);
        }
    }

    // The row's width is not known before its first layout, and changes with the window.
    protected override void OnLateUpdate()
    {
        var pitch = pipWidth + Spacing;
        var first = StartsAtLeft ? (pipWidth - Rect.Width) / 2 : -pitch * (_pips.Count - 1) / 2;
        for (var i = 0; i < _pips.Count; i++)
            _pips[i].Node.Rect().AnchoredPosition = new Vector2(first + (i * pitch), 0);
    }
}
