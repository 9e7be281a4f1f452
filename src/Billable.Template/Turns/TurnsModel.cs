using Billable.Engine.Routines;

namespace Billable.Templates.Turns;

/// <summary>Who plays, and how many turns are left.</summary>
public sealed class TurnsModel(int maxTurns)
{
    private readonly List<ITurnEntity> _turnEntities = [];

    public IReadOnlyList<ITurnEntity> TurnEntities => _turnEntities;

    public int MaxTurns { get; } = maxTurns;

    public int LeftTurns { get; private set; } = maxTurns;

    /// <summary>Seconds to hold before the next turn.</summary>
    public float PauseNextTurnTime { get; private set; }

    public void AddTurnEntity(ITurnEntity entity) => _turnEntities.Add(entity);

    internal void NextTurn() => LeftTurns--;

    internal void AddPauseForNextTurn(float pauseSeconds) => PauseNextTurnTime += pauseSeconds;

    internal void ResetPause() => PauseNextTurnTime = 0;
}

/// <summary>Someone who takes turns.</summary>
public interface ITurnEntity : IDisposable
{
    void Initialize(TurnsModel model);

    IEnumerable<Wait> OnTurn(int orderInTurn);

    /// <summary>For the game's own use; the loop never calls it.</summary>
    void ForceEndTurn();
}

/// <summary>The moments around turns. The loop waits for each of them to finish.</summary>
public interface ITurnsEventListener
{
    IEnumerable<Wait> OnStartGame();

    /// <param name="turnNumber">From 0.</param>
    IEnumerable<Wait> OnNewTurn(int turnNumber);

    IEnumerable<Wait> OnBeforeEntityTurn(ITurnEntity entity);

    IEnumerable<Wait> OnAfterEntityTurn(ITurnEntity entity);

    IEnumerable<Wait> OnEndTurn();

    IEnumerable<Wait> OnEndGame();
}
