using System.Diagnostics.CodeAnalysis;
using Billable.Engine.Tree;
using Billable.Framework.Core.Pools;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Kit.Lists;

/// <summary>
/// Pooled widgets under one layout, shown in the order they were added. A card is initialised while it is in the
/// list.
/// </summary>
[SuppressMessage("Design", "CA1001", Justification = "What it owns are nodes, which are destroyed with their parent.")]
public sealed class CardList<T>(Component container, Func<T> build)
    where T : BaseWidget
{
    private readonly InternalPool<T> _pool = new(new Template(() => build().Node), container.Node);
    private readonly List<T> _cards = [];

    public IReadOnlyList<T> Cards => _cards;

    public Node Container => container.Node;

    public T Add()
    {
        var card = _pool.Spawn();
        card.Node.SiblingIndex = _cards.Count;
        card.Initialize();
        _cards.Add(card);
        return card;
    }

    public void Clear()
    {
        foreach (var card in _cards)
        {
            card.Dispose();
            _pool.Despawn(card);
        }

        _cards.Clear();
    }
}
