/*
 * Plays small games through a TurnsController and compares the order of its callbacks with a
 * string. The test class is itself the listener: its callbacks and the entities' turns go through
 * Say, which adds a mark to _heard a frame later. The marks are < and > for the game, a number and
 * ; for a turn, and round brackets for an entity's turn. Each game is initialized with its turns
 * and listener and given its entities before PlayGame, and then moves only as the stage is run.
 */
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Templates.Turns;
using Billable.Testing;

namespace Billable.Templates.Tests;

public sealed class TurnTests : ITurnsEventListener
{
    /// <summary>
    /// Starts empty for each case, because xUnit builds a new instance of the class for each.
    /// </summary>
    private string _heard = "";

    /// <summary>
    /// With no turns, only the start and the end are heard. When the first entity stops the game,
    /// its closing bracket still comes, but b, the end of the turn and the second turn are left
    /// out.
    /// </summary>
    [Theory]
    [InlineData(0, false, "<>")]
    [InlineData(2, false, "<0(a0)(b1);1(a0)(b1);>")]
    [InlineData(2, true, "<0(a0)>")]
    public void EveryoneActsInOrderUntilTheGameIsStopped(int turns, bool firstStops, string expected)
    {
        using var stage = new TestStage(builder => builder.Install(new TurnsManagerInstaller()));
        var game = stage.Get<TurnsController>();
        game.Initialize(turns, this);
        game.AddTurnEntity(new Entity(order => Say($"a{order}", firstStops ? game.StopGame : null)));
        game.AddTurnEntity(new Entity(order => Say($"b{order}")));

        game.PlayGame();
        stage.Run(2);

        Assert.Equal(expected, _heard);
    }

    [Fact]
    public void HoldsAddUpAndAPauseWaitsBetweenEntities()
    {
        using var stage = new TestStage(builder => builder.Install(new TurnsManagerInstaller()));
        var game = stage.Get<TurnsController>();
        game.Initialize(1, this);
        game.AddTurnEntity(new Entity(_ => Say("a", game.PauseTurns)));
        game.AddTurnEntity(new Entity(_ => Say("b")));
        // The two holds add up to 4 seconds, so after 3.9 only the start has been heard. If the
        // second replaced the first, the turn would have begun at about 2.
        game.AddPauseForNextTurn(2);
        game.AddPauseForNextTurn(2);

        game.PlayGame();
        stage.Run(3.9);
        Assert.Equal("<", _heard);
        stage.Run(2);
        Assert.Equal("<0(a)", _heard);
        // The count already includes the turn in progress, while OnNewTurn was given 0 for that
        // same turn.
        Assert.Equal(1, game.CurrentTurn);

        game.ResumeTurns();
        stage.Run(1);
        Assert.Equal("<0(a)(b);>", _heard);
        Assert.Equal(0, game.LeftTurns);
    }

    IEnumerable<Wait> ITurnsEventListener.OnStartGame() => Say("<");

    IEnumerable<Wait> ITurnsEventListener.OnNewTurn(int turnNumber) => Say($"{turnNumber}");

    IEnumerable<Wait> ITurnsEventListener.OnBeforeEntityTurn(ITurnEntity entity) => Say("(");

    IEnumerable<Wait> ITurnsEventListener.OnAfterEntityTurn(ITurnEntity entity) => Say(")");

    IEnumerable<Wait> ITurnsEventListener.OnEndTurn() => Say(";");

    IEnumerable<Wait> ITurnsEventListener.OnEndGame() => Say(">");

    private IEnumerable<Wait> Say(string text, Action? then = null)
    {
        // The frame's wait makes the order meaningful: a controller that didn't wait for one
        // routine to end before starting the next would mix up the marks. As an iterator, this
        // does nothing until it is run, and the action comes after the mark, in the middle of the
        // entity's turn.
        yield return Wait.NextFrame;
        _heard += text;
        then?.Invoke();
    }

    private sealed class Entity(Func<int, IEnumerable<Wait>> turn) : ITurnEntity
    {
        public IEnumerable<Wait> OnTurn(int orderInTurn) => turn(orderInTurn);

        public void Initialize(TurnsModel model) { }

        public void ForceEndTurn() { }

        public void Dispose() { }
    }
}
