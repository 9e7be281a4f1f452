/*
 * Passes changes in skills on to the menus, room indicators, sound, analytics and gameplay events.
 * Selection marks the rooms that can be targeted, casts and their ends refresh the room concerned,
 * and gains in level or charges also save the game. The one state kept here is the id of the
 * selected skill, which is needed when the selection ends. Apart from selection, the calls come
 * from the skill controllers while they tick, cast, level up or load.
 */
using System.Globalization;
using Billable.Engine.Injection;
using Billable.Firm.Boot;
using Billable.Firm.LiveOps.Sessions;
using Billable.Firm.Reporting;
using Billable.Firm.Rooms;
using Billable.Firm.Tutorials;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Services.Audio;
using Billable.Modules.Zones;

namespace Billable.Firm.Progression.Skills;

/// <summary>Hears what happens to skills. The skills menu itself reports selection.</summary>
public interface ISkillsEventsListener
{
    void OnSkillSelected(SkillController skill);

    void OnSkillDeselected();

    void OnActivated(SkillController skill, string zoneId, bool isRestored);

    void OnDeactivated(SkillController skill, string zoneId);

    void OnSkillRecharged(SkillController skill);

    void OnSkillLeveledUp(SkillController skill);

    void OnSkillEffectApplied(SkillController skill, string zoneId);

    void OnSkillGainedExtraCharge(SkillController skill);
}

/// <summary>Keeps menus and rooms in step with the skills, reports them and saves.</summary>
public sealed class ZodSkillsEventsListener : ISkillsEventsListener
{
    private const string Category = "Skills";

    [Inject]
    private readonly IZonesSystem _zones = null!;

    [Inject]
    private readonly IGameplayEventsListener _gameplayEvents = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly ISessionService _session = null!;

    [Inject]
    private readonly GameSystem _game = null!;

    [Inject]
    private readonly ZodUISystem _ui = null!;

    /// <summary>
    /// Kept because OnSkillDeselected is not told which skill it was.
    /// </summary>
    private string _selectedSkillId = "";

    public void OnSkillSelected(SkillController skill)
    {
        // Each room is either marked or unmarked, so choosing another skill also clears the marks
        // of the previous one.
        MarkTargets(skill);
        _selectedSkillId = skill.Id;
        _gameplayEvents.OnSkillSelected(skill.Id);
    }

    public void OnSkillDeselected()
    {
        MarkTargets(null);
        // The id must be reported before it is cleared.
        _gameplayEvents.OnSkillDeselected(_selectedSkillId);
        _selectedSkillId = "";
    }

    public void OnActivated(SkillController skill, string zoneId, bool isRestored)
    {
        _ui.SkillMenuController.RefreshTargets();
        _ui.RefreshMenus();
        _gameplayEvents.OnSkillActivated();
        // By now the cast is registered, so the room can find it when it refreshes.
        RefreshIndicator(zoneId);
        _sounds.PlaySound(ZodSounds.SKILL_CASTED);
        _gameplayEvents.OnSkillUsed(skill.Id, zoneId, isRestored);
        // The same use is reported by skill, then by room within the skill, and then as a
        // progression event.
        _analytics.SendEvent(new DesignEvent(skill.Id, categories: [Category, "Use"]));
        _analytics.SendEvent(new DesignEvent(zoneId, categories: [Category, "Use", skill.Id]));
        _analytics.SendEvent(new SkillProgressionEvent(SkillProgressionEvent.eSkillProgressionType.USE, skill.Id, zoneId, 0));
    }

    public void OnDeactivated(SkillController skill, string zoneId)
    {
        RefreshIndicator(zoneId);
        // With the cast gone, the room may be a valid target again, so the menu has to check its
        // targets.
        RefreshSkillViews();
    }

    public void OnSkillRecharged(SkillController skill) => RefreshSkillViews();

    public void OnSkillLeveledUp(SkillController skill) => Gained(skill, "Level", skill.Level);

    /// <summary>
    /// One use changes what is left on the room but not the skill's charges, so the menus are left
    /// alone.
    /// </summary>
    public void OnSkillEffectApplied(SkillController skill, string zoneId) => RefreshIndicator(zoneId);

    /// <summary>
    /// Reports the charges in hand, which do not yet include the extra ones; those come with later
    /// ticks.
    /// </summary>
    public void OnSkillGainedExtraCharge(SkillController skill) => Gained(skill, "Charge", skill.Charges);

    /// <summary>
    /// Shared by both kinds of gain. The new count is the event's own name and the days since the
    /// first session are its value, so reaching level 3 sends "3" under Skills, Level and the
    /// skill's id.
    /// </summary>
    private void Gained(SkillController skill, string what, int count)
    {
        RefreshSkillViews();
        _analytics.SendEvent(
            new DesignEvent(
                count.ToString(CultureInfo.InvariantCulture),
                categories: [Category, what, skill.Id],
                value: _session.GetDaysSinceFirstSession()
            )
        );
        // The controller has already changed its model when it calls here, so the save holds the
        // gain.
        _game.SaveGame(false);
    }

    private void RefreshSkillViews()
    {
        _ui.SkillMenuController.RefreshTargets();
        _ui.RefreshMenus();
        _ui.MainMenu.RefreshSkillsButton();
    }

    /// <summary>
    /// Does nothing when the id leads to no zone, or to one of another kind.
    /// </summary>
    private void RefreshIndicator(string zoneId) => (_zones.Find(zoneId) as ZodZoneController)?.RefreshSkillIndicator();

    /// <summary>
    /// A null skill clears the marks.
    /// </summary>
    private void MarkTargets(SkillController? skill)
    {
        // Rooms that are not built, or that belong to a parent, are passed over and keep their
        // indicator as it is.
        foreach (var room in _zones.Find<ZodZoneController>(room => room.IsBuilt && !room.HasParent))
        {
            // Uses the same test as casting except for charges, so rooms are marked even when none
            // is left.
            if (skill?.ShouldShowHighlight(room.Model.Id, room.Model.Template.ZoneType) ?? false)
                room.View?.ShowSkillTargetIndicator();
            else
                room.View?.HideSkillTargetIndicator();
        }
    }
}
