using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Rooms.Markers;

/// <summary>A row of badges over a room, one for each skill that is running on it.</summary>
public sealed class ZoneSkillIndicator : RoomMarker
{
    private const float SpentBelow = 0.01f;

    [Inject]
    private readonly ISkillsSystem _skills = null!;

    // There are only a few skills, so a badge that has gone waits here for its skill's next cast.
    private readonly List<ZoneSkillWidget> _badges = [];
    private StackLayout _row = null!;
    private string _zoneId = "";

    public static Node Build()
    {
        var indicator = new ZoneSkillIndicator { _row = Row().Gap(Space.Tight) };
        var node = indicator.Wearing(indicator._row);
        node.Active = false;
        return node;
    }

    public void Initialize(string zoneId) => _zoneId = zoneId;

    /// <summary>A timed skill drains without any event to say so.</summary>
    public void Tick(float deltaTime)
    {
        foreach (var badge in _badges)
            badge.Drain();
    }

    public ZoneSkillWidget? FindWidget(SkillController skill) => _badges.Find(badge => badge.Skill == skill);

    public void RefreshData()
    {
        foreach (var skill in _skills.Skills)
        {
            if (IsRunningHere(skill))
                (FindWidget(skill) ?? AddBadge(skill)).Show();
            else
                FindWidget(skill)?.Hide();
        }
    }

    private bool IsRunningHere(SkillController skill) =>
        skill.Model.IsUnlocked
        && skill.IsBeingAffected(_zoneId)
        && skill.Activations.RemainingEffectOnZone(_zoneId) >= SpentBelow;

    private ZoneSkillWidget AddBadge(SkillController skill)
    {
        var badge = ZoneSkillWidget.Build(skill, _zoneId);
        _badges.Add(badge);
        _row.With(badge);
        Show();
        return badge;
    }
}
