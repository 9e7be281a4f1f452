namespace Billable.LocalServer.Protocol;

/// <summary>The error codes that this server sends, out of the table that the client knows.</summary>
internal enum ReplyCode
{
    NotImplemented = -1,
    UnexpectedException = 3,
    BadSign = 10,
    BadParameters = 11,
    ClientVersionRequireUpdate = 12,
    None = 99,
    SessionNotFound = 100,
    SessionAnotherDevice = 101,
    UnableToLoadUser = 400,
    SpinNotFound = 703,
    SpinNotEnoughResources = 704,
    SpinNotActive = 705,
    SpinInvalidDate = 706,
    UsedOrInvalidNick = 900,
    QuestsNotFound = 1100,
    QuestsNotComplete = 1101,

    LinkAlreadyExists = 1901,
    LinkDoesNotExist = 1902,
    NotEnoughResources = 20000,
    NotPremiumResource = 20001,
    SeasonPrizeAlreadyClaimed = 28301,
    SeasonPrizeNotFound = 28302,
    SeasonInvalidPrize = 28303,
    SeasonUnknown = 28399,
    ClaimNotPossible = 50001,
    PrizeNotFound = 50002,
}

/// <summary>Ends a command with an error code and undoes whatever it had changed.</summary>
internal sealed class Refusal(ReplyCode code) : Exception(code.ToString())
{
    public ReplyCode Code => code;

    public static string ReplyWith(ReplyCode code) => $$"""{"result":2,"errorCode":{{(int)code}}}""";
}
