/*
 * Keeps a column of skill cards drawn from a pool. SpawnWidget prepares a card and shows it; the
 * card leaves through OnWidgetHidden, either when its own slide out ends or when ClearWidgets
 * takes it away at once.
 */
using Billable.Engine.Tree;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Kit;
using Billable.Framework.Core.Pools;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Hud;

/// <summary>
/// A column of cards for running skills. Rooms show those themselves, so no menu holds it. The game does not use it.
/// </summary>
public sealed class ActiveSkillsParentWidget : BaseWidget
{
    private readonly List<ActiveSkillWidget> _activeWidgets = [];
    private InternalPool<ActiveSkillWidget> _widgetPool = null!;

    public static ActiveSkillsParentWidget Build() => Column().Gap(Space.Tight).As(new ActiveSkillsParentWidget());

    public ActiveSkillWidget SpawnWidget(SkillController skill)
    {
        var card = _widgetPool.Spawn();
        // Puts the card last among the children, so the newest one stands at the end of the
        // column.
        card.Node.SiblingIndex = Node.Children.Count - 1;
        // Must precede Show, since it sets the card at the hidden position from which the slide
        // starts.
        card.Initialize();
        card.SetData(skill, OnWidgetHidden);
        card.Show();
        _activeWidgets.Add(card);
        return card;
    }

    public void Refresh() => ClearWidgets();

    public void ClearWidgets()
    {
        // OnWidgetHidden removes the card from the list, which is what brings this loop to its
        // end.
        while (_activeWidgets.Count > 0)
            OnWidgetHidden(_activeWidgets[^1]);
    }

    /// <summary>
    /// The pool is made once and kept, so initialising again reuses the cards it holds.
    /// </summary>
    protected override void InitializeInternal() =>
        _widgetPool ??= new InternalPool<ActiveSkillWidget>(new Template(ActiveSkillWidget.Build), Node, initialSize: 1);

    protected override void DisposeInternal() => ClearWidgets();

    private void OnWidgetHidden(ActiveSkillWidget card)
    {
        _activeWidgets.Remove(card);
        card.Dispose();
        _widgetPool.Despawn(card);
    }
}
