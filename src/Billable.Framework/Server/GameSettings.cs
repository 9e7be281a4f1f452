/*
 * Holds init-only values with defaults, so a game states what differs when it creates the object,
 * and the values stay fixed afterwards. The switches are worded negatively and start false: a game
 * that sets none of them disables nothing.
 */
using Billable.Engine;

namespace Billable.Framework.Server;

/// <summary>What a game says about itself, and a few switches.</summary>
public sealed class GameSettings
{
    public string APP_NAME { get; init; } = "Game template";

    /// <summary>Sent with every call.</summary>
    public float APP_VERSION { get; init; } = 0.1f;

    public string URL_APPSTORE { get; init; } = "";

    public string URL_GOOGLE_PLAY { get; init; } = "";

    public string GOOGLE_SENDER_ID { get; init; } = "";

    public bool DISABLE_LOGS { get; init; }

    public bool TUTORIAL_DISABLED { get; init; }

    public bool DISABLE_REBUILD_WAREHOUSES_IN_QUESTS { get; init; }

    public int CLANS_CACHE_EXPIRATION_TIME { get; init; } = 60;

    public Rgba NOTIFICATION_ICON_BACKGROUND_COLOR { get; init; } = Rgba.Black;
}
