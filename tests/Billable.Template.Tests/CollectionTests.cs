/*
 * Tests three collections without a stage: the tree against SortedSet, the queue against a fixed
 * order, and the expiring list against a clock that the test class itself provides through Time.
 */
using Billable.Engine.Timing;
using Billable.Framework.Server;
using Billable.Templates.Collections;

namespace Billable.Templates.Tests;

public sealed class CollectionTests : ITimeProvider
{
    public int Time { get; private set; }

    [Fact]
    public void TheTreeAgreesWithASortedSet()
    {
        var tree = new BinaryTree<int>();
        var set = new SortedSet<int>();
        var dice = new Dice(1);
        for (var i = 0; i < 500; i++)
        {
            var item = dice.Range(1, 30);
            // Add returns false for an item already present, so each roll either inserts or
            // removes. With so few values over 500 rolls, both paths and their exceptions come up
            // again and again.
            if (set.Add(item))
            {
                Assert.Throws<ItemNotFoundException>(() => tree.Remove(item));
                tree.Insert(item);
            }
            else
            {
                Assert.Throws<DuplicateItemException>(() => tree.Insert(item));
                set.Remove(item);
                tree.Remove(item);
            }

            Assert.Equal(set.Count, tree.NodeCount);
            // Min and Max of an empty SortedSet<int> are 0, so an empty tree has to answer 0 as
            // well.
            Assert.Equal(set.Min, tree.FindMin());
            Assert.Equal(set.Max, tree.FindMax());
        }
    }

    [Fact]
    public void LookingAtTheQueueLeavesItAsItWas()
    {
        var queue = new PriorityQueue<int>((a, b) => b - a, 1).EnqueueArray([1, 5, 4, 1]);
        Assert.Equal(5, queue.Clone().Dequeue());
        Assert.Equal("[5,4,1,1]", queue.ToString());
        Assert.Equal(4, queue.Length);
    }

    [Fact]
    public void AnElementExpiresExactlyAtItsDuration()
    {
        var list = new ExpirablePartialUniqueList<string>(this, 10) { "a", "b" };
        // "b" already stands at index 1, so writing it to index 0 would make a duplicate.
        Assert.Throws<DuplicateItemException>(() => list[0] = "b");
        Assert.Throws<ItemNotFoundException>(() => list.IsExpired("c"));

        Time = 1;
        // "c" starts at 1 and is 9 old at time 10, while "a" started at 0 and has reached its
        // duration of 10.
        list[1] = "c";
        Time = 10;
        Assert.True(list.IsExpired("a"));
        Assert.False(list.IsExpired("c"));
        Assert.DoesNotContain("b", list);
    }
}
