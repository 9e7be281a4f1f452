/*
 * Covers three parts of tracking: remote values that override test settings, the naming of
 * funnels, and the start-up task that may show a tracking menu. The first two need little more
 * than a settings object, while the third runs a whole online game with a prepared server reply
 * and a hand-built menu.
 */
using Billable.Engine.Injection;
using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Engine.Web;
using Billable.Framework.Core.Tasks;
using Billable.Framework.GameData.Users;
using Billable.Framework.Services.Tracking;
using Billable.Framework.Tests.Server;
using Billable.Testing;

namespace Billable.Framework.Tests.Services;

public sealed class TrackingTests
{
    /// <summary>
    /// The default is 3. "5" parses as a whole number and takes over; "4.5" does not, and the
    /// default stays in force rather than a rounded value.
    /// </summary>
    [Theory]
    [InlineData("5", 5)]
    [InlineData("4.5", 3)]
    public void ARemoteValueReplacesTheDefaultIfItIsAWholeNumber(string remote, int inForce)
    {
        using var game = new TestStage(new TestABUtilsInstaller(new TestABUtilsSettings(SalesSessions: 3)).Install);

        game.Get<LocalRemoteConfig>().Assign("sales", "late", new Dictionary<string, string> { ["sales_ses"] = remote });

        Assert.Equal(inForce, game.Get<TestABUtils>().MinSessionToShowSales);
    }

    /// <summary>
    /// The index counts from zero, so two names allow 0 and 1. Both -1 and 2 fall outside and give
    /// an empty id instead of throwing.
    /// </summary>
    [Theory]
    [InlineData(-1, "")]
    [InlineData(1, "poster")]
    [InlineData(2, "")]
    public void AFunnelIsNamedOnlyWithinTheList(int funnel, string id) =>
        Assert.Equal(id, new FunnelSystem(new FunnelSettings("friend", "poster"), new UserModel { Funnel = funnel }).FunnelId);

    [Theory]
    [InlineData(false, true, 0, false)]
    [InlineData(true, false, 1, false)]
    [InlineData(true, true, 1, true)]
    public void TheTrackingMenuHoldsUpTheStartOnlyWhenLeaveIsPendingAndTheServerAsks(
        bool isPending,
        bool isEnabled,
        int calls,
        bool isShown
    )
    {
        var node = new Node("Tracking");
        var content = node.AddChild("Content");
        var button = content.Add<Button>();
        var menu = node.Add(
            new IdfaConfirmationMenu(node.AddChild("Background"), content, content.AddChild("Text").Add<Label>(), button)
        );
        using var game = new OnlineGame(builder =>
        {
            builder.Single<IdfaSystem>();
            builder.Instance(menu);
        });
        game.Stage.Root.AddChild(node);
        // Set before the tasks start, because without pending leave the task must finish without
        // sending a request (the case with 0 calls).
        game.Get<IdfaSystem>().AdvertisingTrackingPending = isPending;
        // With two dollar signs only double braces interpolate, so the single ones stay JSON. The
        // bool is written as the text "True" or "False" in quotes.
        game.Tampered["AdvertisingTracking"] = new WebReply(
            200,
            $$"""{"result":1,"showPrevious":true,"isEnabled":"{{isEnabled}}"}"""
        );
        var list = game.Stage.Root.AddChild("Boot").Add<TaskManager>();
        var task = list.Add<TaskIDFATracking>();

        list.StartTasks();
        game.Stage.Tick(5);
        Assert.Equal(calls, game.Requests.Count);
        Assert.Equal(isShown, content.Active);
        Assert.Equal(!isShown, task.IsCompleted);

        // Where the menu is up, the click releases the waiting task and closes it. In the other
        // cases the same two asserts show that a click changes nothing.
        button.Click();
        Assert.True(task.IsCompleted);
        Assert.False(content.Active);
    }
}
