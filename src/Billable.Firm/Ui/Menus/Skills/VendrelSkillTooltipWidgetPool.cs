using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tree;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Pools;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Skills;

/// <summary>Sends a hint across the screen every few seconds, saying what to do next: pick a skill, or pick a room.</summary>
public sealed class VendrelSkillTooltipWidgetPool : BaseWidget
{
    // The hint before has faded out by then, so that the two never overlap in a narrow window.
    private const float SpawnDelay = 7;

    [Inject]
    private readonly Localizer _texts = null!;

    private readonly List<VendrelSkillTooltipWidget> _hints = [];
    private InternalPool<VendrelSkillTooltipWidget> _pool = null!;
    private float _currentCooldown;
    private bool _hasSkillSelected;

    /// <summary>The hints cross the middle of its rectangle.</summary>
    public static VendrelSkillTooltipWidgetPool Build() => Layer().Named("Hints").As(new VendrelSkillTooltipWidgetPool());

    /// <summary>Hints that no longer hold give way to a new one at once.</summary>
    public void SetData(bool hasSkillSelected)
    {
        if (hasSkillSelected == _hasSkillSelected)
            return;
        _hasSkillSelected = hasSkillSelected;
        Restart();
    }

    public void Restart()
    {
        _currentCooldown = 0;
        while (_hints.Count > 0)
            RemoveOldest();
    }

    protected override void InitializeInternal()
    {
        _pool ??= new(new Template(VendrelSkillTooltipWidget.Build), Node, initialSize: 3);
        _hasSkillSelected = false;
    }

    protected override void DisposeInternal() => Restart();

    protected override void TickInternal(float deltaTime)
    {
        if (_hints is [{ HasCrossed: true }, ..])
            RemoveOldest();
        _currentCooldown -= deltaTime;
        if (_currentCooldown > 0 || !IsActive)
            return;
        _currentCooldown = SpawnDelay;
        var hint = _pool.Spawn();
        hint.Initialize();
        hint.Play(_texts.Get(_hasSkillSelected ? "UI_USE_SKILL_ROOM" : "UI_SELECT_SKILL", TextSheets.Ui));
        _hints.Add(hint);
    }

    private void RemoveOldest()
    {
        _hints[0].Dispose();
        _pool.Despawn(_hints[0]);
        _hints.RemoveAt(0);
    }
}
