using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Users;
using Newtonsoft.Json;

namespace Billable.Framework.Server.Accounts;

/// <summary>Creates an account and stores its id on this machine.</summary>
public class CallUserRegister : CallUserRegisterLoginBase
{
    public CallUserRegister(DeviceIdentity device)
        : base("User/Register") => AddParameter("device", device.Description);

    /// <summary>Asks for a test account.</summary>
    public bool Debug
    {
        set => AddParameter("debug", value.ToString());
    }

    protected override void OnSessionOpened()
    {
        GameData.LocalUserId = Player.IdUser;
        Player.IsfirstSessionOfDay = true;
    }
}

/// <summary>Opens a session for the account stored on this machine.</summary>
public class CallUserLogin : CallUserRegisterLoginBase
{
    public CallUserLogin(IGameStaticModel model)
        : base("User/Login") => AddParameter("id_user", model.LocalUserId);

    [JsonProperty("first_session_of_day")]
    public bool FirstSessionOfDay { get; private set; }

    protected override void OnSessionOpened() => Player.IsfirstSessionOfDay = FirstSessionOfDay;
}

/// <summary>Gets the design data from the server itself, past the storage and the cache.</summary>
public class CallGameDataRefresh() : CallSessionBinded("GameData/Refresh")
{
    public string IdUser
    {
        set => AddParameter("id_user", value);
    }

    [Inject, JsonProperty("gameData")]
    public IGameStaticModel GameData { get; } = null!;
}

/// <summary>Asks whether a platform account is linked, and to whom.</summary>
public class CallCheckLink() : CallPlayerState("User/CheckLink")
{
    public string? Id
    {
        set => AddParameter("id", value);
    }

    [JsonProperty("playerLevel")]
    public int PlayerLevel { get; private set; }
}

/// <summary>Links a platform account to the player's.</summary>
public class CallUpdateLink() : CallPlayerState("User/UpdateLink")
{
    public string? Id
    {
        set => AddParameter("id", value);
    }
    public string? IdUser
    {
        set => AddParameter("idUser", value);
    }
    public string? SocialNetwork
    {
        set => AddParameter("socialNetwork", value);
    }
    public string? RealName
    {
        set => AddParameter("realName", value);
    }
    public string? Email
    {
        set => AddParameter("email", value);
    }
    public string? Extra
    {
        set => AddParameter("extra", value);
    }
    public bool ForceOverride
    {
        set => AddParameter("forceOverride", value);
    }
}

public class CallUpdateNick() : CallPlayerState("User/UpdateNick")
{
    public string Nick
    {
        set => AddParameterOnce("nick", value);
    }
}

public class CallChangeAvatar() : CallPlayerState("User/ChangeAvatar")
{
    public string Avatar
    {
        set => AddParameterOnce("avatar", value);
    }
}

/// <summary>Registers the address to which push notifications go.</summary>
public class CallUserUpdateToken : CallSessionBinded
{
    public CallUserUpdateToken(UserModel user)
        : base("User/UpdateToken")
    {
        AddParameter("id_user", user.IdUser);
        AddParameter("platform", "ANDROID");
    }

    public string Token
    {
        set => AddParameterOnce("token", value);
    }
    public string Language
    {
        set => AddParameterOnce("language", value);
    }
}

/// <summary>Fills a resource's store for premium currency.</summary>
public class CallUserFillWarehouse() : CallPlayerState("User/FillWarehouse")
{
    public string Resource
    {
        set => AddParameterOnce("resource", value);
    }
    public float Percentage
    {
        set => AddParameterOnce("percentage", value);
    }
}

/// <summary>Buys an amount of a resource for premium currency.</summary>
public class CallUserConvertResource() : CallPlayerState("User/ConvertResource")
{
    public string Resource
    {
        set => AddParameterOnce("resource", value);
    }
    public int Amount
    {
        set => AddParameterOnce("amount", value);
    }
}

/// <summary>Tests the connection: the server says back what it was told.</summary>
public class CallEcho() : CallBase("echo")
{
    public string Voice
    {
        set => AddParameterOnce("voice", value);
    }

    [JsonProperty("message")]
    public string Message { get; private set; } = "";
}

/// <summary>Asks whether, and how, to request consent to advertising tracking.</summary>
public class CallAdvertisingTrackingRequest() : CallBase("Config/AdvertisingTrackingRequest")
{
    [JsonProperty("showPrevious")]
    public bool ShowPrevious { get; private set; }

    [JsonProperty("isEnabled")]
    public bool IsEnabled { get; private set; }
}
