/*
 * Defines server calls about buildings. A caller makes one with CallFactory, sets the write-only
 * properties, which store request parameters, and sends it with Calling.Call; the reply is then
 * read into the members marked with JsonProperty. The derived classes differ in their route and,
 * for a few, in one extra parameter or reply field.
 */
using Newtonsoft.Json;

namespace Billable.Framework.Server.Calls;

/// <summary>A call about one building.</summary>
public abstract class CallBuildingsBase(string command) : CallPlayerState(command)
{
    /// <summary>
    /// Sent under Time with a capital, as Id is below, whereas the chest calls use lower-case keys
    /// for theirs.
    /// </summary>
    public int Time
    {
        set => AddParameterAsText("Time", value);
    }
    public string Id
    {
        set => AddParameter("Id", value);
    }

    [JsonProperty("buildingId")]
    public string? BuildingId { get; private set; }

    [JsonProperty("message")]
    public string? Message { get; private set; }
}

public class CallCreate() : CallBuildingsBase("BuildingService/Create")
{
    /// <summary>
    /// Goes out as templateId, not under the property's name.
    /// </summary>
    public string StaticId
    {
        set => AddParameter("templateId", value);
    }
}

public class CallCreateInstantly() : CallBuildingsBase("/BuildingService/CreateInstantly")
{
    public string StaticId
    {
        set => AddParameter("templateId", value);
    }
}

public class CallCreateMainBuilding() : CallBuildingsBase("/BuildingService/CreateMainBuilding");

public class CallLevelUp() : CallBuildingsBase("/BuildingService/LevelUp");

public class CallLevelUpInstantly() : CallBuildingsBase("/BuildingService/LevelUpInstantly");

public class CallFinishLevelUp() : CallBuildingsBase("/BuildingService/FinishLevelUp");

public class CallFinishLevelUpInstantly() : CallBuildingsBase("/BuildingService/FinishLevelUpInstantly");

public class CallCancelLevelUp() : CallBuildingsBase("/BuildingService/CancelLevelUp");

public class CallBoost() : CallBuildingsBase("/BuildingService/Boost");

public class CallProduce() : CallBuildingsBase("/BuildingService/Produce");

public class CallCollect() : CallBuildingsBase("/BuildingService/Collect")
{
    [JsonProperty("productionValue")]
    public int ProductionValue { get; private set; }
}
