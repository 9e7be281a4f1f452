namespace Billable.Firm.Rooms;

/// <summary>The money that rooms compare their prices with.</summary>
public interface IZoneCurrencyProvider
{
    double GetMoney();
}

/// <summary>What bonuses add to a room's storage and to its queue.</summary>
public interface IZoneBonusProvider
{
    int GetStorageBonusAmount(string zoneId, string zoneType);

    int GetUpgradeQueueAmount(string zoneId, string zoneType);
}

/// <summary>A room that works out for itself how long its job takes.</summary>
public interface IZodJobDurationZone
{
    float GetJobDuration();
}
