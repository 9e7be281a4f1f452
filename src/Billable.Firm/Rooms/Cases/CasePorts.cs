namespace Billable.Firm.Rooms.Cases;

/// <summary>What a case may ask about the player.</summary>
public interface IPlayerInfo
{
    int GetCurrentPrestige();
}

/// <summary>The firm's cases are the same at every rank.</summary>
public sealed class GameCasesPlayerInfo : IPlayerInfo
{
    public int GetCurrentPrestige() => 1;
}

/// <summary>A player of the second rank, for trying out cases that depend on it.</summary>
public sealed class DummyPlayerInfo : IPlayerInfo
{
    public int GetCurrentPrestige() => 2;
}

/// <summary>What winning a case is worth.</summary>
public interface ICaseDataProvider
{
    double CaseExperience { get; }

    double CasePrize { get; }
}

/// <summary>The firm's cases pay through their season's prizes, and nothing of their own.</summary>
public sealed class CaseDataProvider : ICaseDataProvider
{
    public double CaseExperience => 0;

    public double CasePrize => 0;
}
