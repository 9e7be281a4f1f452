/*
 * Runs a turn-based game as one routine on the task service. Initialize has to come first, since
 * it sets the listener and replaces the model, then AddTurnEntity, then PlayGame. Game waits for
 * the listener at each stage and hands the turn to Entities, while StopGame and PauseTurns only
 * set flags that these loops read at their next check.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Routines;
using Billable.Modules.Tasks;

namespace Billable.Templates.Turns;

/// <summary>Plays a fixed number of turns, in each of which every entity acts in order. It pauses and stops between entities.</summary>
public sealed class TurnsController(ITaskService taskService) : IDisposable
{
    private TurnsModel _model = new(0);
    private ITurnsEventListener _listener = null!;
    private bool _isStopped;
    private bool _isPaused;

    public int LeftTurns => _model.LeftTurns;

    public int MaxTurns => _model.MaxTurns;

    /// <summary>From 1.</summary>
    public int CurrentTurn => MaxTurns - LeftTurns + 1;

    /// <summary>
    /// Entities added earlier stay with the old model and take no part in the new game.
    /// </summary>
    public void Initialize(int totalTurns, ITurnsEventListener eventListener)
    {
        _model = new(totalTurns);
        _listener = eventListener;
    }

    public void AddTurnEntity(ITurnEntity entity)
    {
        _model.AddTurnEntity(entity);
        entity.Initialize(_model);
    }

    /// <summary>
    /// Clears an earlier stop, but neither a pause nor the count of turns left, so once all turns
    /// are played another game needs Initialize first.
    /// </summary>
    public void PlayGame()
    {
        _isStopped = false;
        taskService.StartTask(Game());
    }

    public void StopGame() => _isStopped = true;

    public void PauseTurns() => _isPaused = true;

    public void ResumeTurns() => _isPaused = false;

    public void AddPauseForNextTurn(float timeSeconds) => _model.AddPauseForNextTurn(timeSeconds);

    public void Dispose()
    {
        foreach (var entity in _model.TurnEntities)
            entity.Dispose();
        taskService.StopAllTasks();
    }

    private IEnumerable<Wait> Game()
    {
        yield return Wait.For(_listener.OnStartGame());
        for (var turn = 0; LeftTurns > 0 && !_isStopped; turn++)
        {
            if (_model.PauseNextTurnTime > 0)
                yield return Wait.Seconds(_model.PauseNextTurnTime);
            // Cleared before the turn starts, so pauses added during it count for the next: 1.5
            // and 2 seconds make 3.5.
            _model.ResetPause();

            yield return Wait.For(_listener.OnNewTurn(turn));
            yield return Wait.For(Entities());
            // A turn that was stopped gets no OnEndTurn and stays counted in LeftTurns, but
            // OnEndGame still follows.
            if (_isStopped)
                break;
            yield return Wait.For(_listener.OnEndTurn());
            _model.NextTurn();
        }

        yield return Wait.For(_listener.OnEndGame());
    }

    private IEnumerable<Wait> Entities()
    {
        // Count is read again for each entity, so one added during a turn still acts in it.
        for (var order = 0; order < _model.TurnEntities.Count && !_isStopped; order++)
        {
            while (_isPaused)
                yield return Wait.NextFrame;

            var entity = _model.TurnEntities[order];
            yield return Wait.For(_listener.OnBeforeEntityTurn(entity));
            yield return Wait.For(entity.OnTurn(order));
            yield return Wait.For(_listener.OnAfterEntityTurn(entity));
        }
    }
}

/// <summary>Binds a new controller for each object that asks for one.</summary>
public sealed class TurnsManagerInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Install(new TaskServiceInstaller());
        builder.RegisterType<TurnsController>();
    }
}
