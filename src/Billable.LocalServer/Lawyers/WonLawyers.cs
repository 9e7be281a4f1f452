using System.Globalization;
using Billable.LocalServer.Accounts;

namespace Billable.LocalServer.Lawyers;

/// <summary>The exchange ids of the lawyers that an account has won and not given back. No id is issued twice.</summary>
internal sealed class WonLawyers(Account account)
{
    private const string IdsMember = "teacher_ids";
    private const string CountMember = "lawyersWon";

    private string[] Ids
    {
        get => ((string?)account.Player[IdsMember] ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries);
        set => account.Player[IdsMember] = string.Join(',', value);
    }

    public string Add()
    {
        var number = ((int?)account.Private[CountMember] ?? 0) + 1;
        account.Private[CountMember] = number;
        var id = number.ToString(CultureInfo.InvariantCulture);
        Ids = [.. Ids, id];
        return id;
    }

    public bool Remove(string id)
    {
        var wasHeld = Ids.Contains(id);
        Ids = [.. Ids.Where(held => held != id)];
        return wasHeld;
    }
}
