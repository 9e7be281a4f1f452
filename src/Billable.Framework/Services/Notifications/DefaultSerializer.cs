/*
 * Saves pending notifications as one binary file and reads them back. The layout is a version
 * byte, a count, then the fields of each notification with no names or separators, so Serialize
 * and Parse must agree on order and types. Disk errors are logged and not passed on, and an
 * unreadable file gives an empty list.
 */
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;

namespace Billable.Framework.Services.Notifications;

/// <summary>Keeps the notifications that must outlive the process.</summary>
public interface IPendingNotificationsSerializer
{
    /// <summary>Each must have a delivery time.</summary>
    void Serialize(IReadOnlyList<GameNotification> notifications);

    /// <summary>
    /// Gives an empty list, not null, when nothing was kept.
    /// </summary>
    IReadOnlyList<GameNotification> Deserialize();
}

/// <summary>Keeps them in a small binary file. Reminders are not worth stopping for, so a bad file or disk only loses them.</summary>
public sealed class DefaultSerializer(DataFolder folder) : IPendingNotificationsSerializer
{
    public const string DefaultFilename = "notifications.bin";

    private const byte Version = 1;

    public void Serialize(IReadOnlyList<GameNotification> notifications)
    {
        // Built whole in memory first, so a failure while encoding, such as a missing delivery
        // time, happens before the file is touched.
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(Version);
        writer.Write(notifications.Count);
        foreach (var notification in notifications)
        {
            WriteOptional(notification.Id);
            // BinaryWriter refuses a null string, so null is stored as empty text and comes back
            // as empty text.
            writer.Write(notification.Title ?? "");
            writer.Write(notification.Body ?? "");
            writer.Write(notification.Subtitle ?? "");
            writer.Write(notification.Group ?? "");
            writer.Write(notification.Data ?? "");
            WriteOptional(notification.BadgeNumber);
            // Only the ticks are kept; the time comes back with an unspecified Kind, to be read as
            // local time.
            writer.Write(notification.DeliveryTime!.Value.Ticks);
        }

        try
        {
            folder.Write(DefaultFilename, bytes.ToArray());
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warning($"{DefaultFilename} could not be written.", error);
        }

        void WriteOptional(int? number)
        {
            // A flag byte goes before the number: null takes one byte, a value five.
            writer.Write(number.HasValue);
            if (number is { } value)
                writer.Write(value);
        }
    }

    public IReadOnlyList<GameNotification> Deserialize()
    {
        try
        {
            return folder.Read(DefaultFilename) is { } bytes ? Parse(bytes) : [];
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or FormatException or ArgumentException)
        {
            // A file cut short lands here too, since EndOfStreamException is an IOException. One
            // bad record loses the whole list.
            Log.Warning($"{DefaultFilename} could not be read.", error);
            return [];
        }
    }

    private static List<GameNotification> Parse(byte[] bytes)
    {
        using var reader = new BinaryReader(new MemoryStream(bytes));
        // The version byte must be consumed, or the count would be read from the wrong place.
        reader.ReadByte();
        var notifications = new List<GameNotification>();
        for (var left = reader.ReadInt32(); left > 0; left--)
        {
            // Initialisers run in written order, so these lines must stay in the order of
            // Serialize. Scheduled, ShouldAutoCancel and the icons are not in the file and keep
            // their defaults.
            notifications.Add(
                new GameNotification
                {
                    Id = reader.ReadBoolean() ? reader.ReadInt32() : null,
                    Title = reader.ReadString(),
                    Body = reader.ReadString(),
                    Subtitle = reader.ReadString(),
                    Group = reader.ReadString(),
                    Data = reader.ReadString(),
                    BadgeNumber = reader.ReadBoolean() ? reader.ReadInt32() : null,
                    DeliveryTime = new DateTime(reader.ReadInt64()),
                }
            );
        }

        return notifications;
    }
}
