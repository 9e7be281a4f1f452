using System.Globalization;

namespace Workbench.Kills;

/// <summary>Follows what the victims on one data folder say, and holds each start against what came before it.</summary>
internal sealed class Ledger
{
    /// <summary>Followed by the number of the save that was loaded.</summary>
    public const string Ready = "ready";

    /// <summary>Followed by the gems held and the rewards bought, less the gems won as prizes.</summary>
    public const string Worth = "worth";

    public const string Claimed = "claimed";

    /// <summary>Followed by the number of the save.</summary>
    public const string Saved = "saved";

    public const string Sent = "sent";
    public const string Answered = "answered";

    private int _lastSave;
    private int? _worth;

    public List<string> Findings { get; } = [];

    public bool IsCallInFlight { get; private set; }

    public int Purchases { get; private set; }

    public int Prizes { get; private set; }

    public int GemsLostInFlight { get; private set; }

    public void Hear(string line)
    {
        switch (line.Split(' '))
        {
            case [Ready, var save]:
                AuditSave(Number(save));
                break;
            case [Worth, var worth]:
                AuditGems(Number(worth));
                break;
            case [Claimed]:
                Prizes++;
                break;
            case [Saved, var save]:
                _lastSave = Number(save);
                break;
            case [Sent]:
                IsCallInFlight = true;
                break;
            case [Answered]:
                IsCallInFlight = false;
                Purchases++;
                break;
            default:
                Findings.Add(line);
                break;
        }
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    private void AuditSave(int save)
    {
        if (save < _lastSave)
            Findings.Add($"Started from save {save}, although save {_lastSave} had been completed.");

        _lastSave = save;
    }

    private void AuditGems(int worth)
    {
        var lost = (_worth ?? worth) - worth;
        if (lost == 1 && IsCallInFlight)
            GemsLostInFlight++;
        else if (lost != 0)
            Findings.Add($"Gems and rewards came to {_worth} before the kill and to {worth} after it.");
        _worth = worth;
        IsCallInFlight = false;
    }
}
