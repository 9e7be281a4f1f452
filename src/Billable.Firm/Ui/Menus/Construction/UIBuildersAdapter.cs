/*
 * Answers questions about builder teams by asking IBuildersService each time, so it keeps no copy
 * that could go stale.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Firm.Progression.Builders;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Construction;

/// <summary>What screens say about the builder teams.</summary>
public sealed class UIBuildersAdapter
{
    [Inject]
    private readonly IBuildersService _builders = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    /// <summary>
    /// Indexes start at 0 and text keys at 1, so index 0 reads UI_BUILDER_TEAM_1_NAME. With two
    /// teams, indexes 0 and 1 are available.
    /// </summary>
    public string GetBuilderTeamName(int teamIndex) => _texts.Get($"UI_BUILDER_TEAM_{teamIndex + 1}_NAME", TextSheets.Ui);

    public bool IsBuilderTeamAvailable(int teamIndex) => teamIndex < GetCurrentBuilderTeams();

    public int GetCurrentBuilderTeams() => _builders.Builders.Count;

    public int GetMaxBuilderTeams() => _builders.MaxBuilders;

    public bool HasMaxBuilderTeams() => _builders.HasMaxBuilders;
}
