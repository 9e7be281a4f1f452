/*
 * Stores and returns the account's saves by data_name. SaveData writes the body and then notes
 * data_time on the player, while LoadData refuses a name that has no row.
 */
using Billable.LocalServer.Protocol;
using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Saves;

/// <summary>Keeps a save exactly as it was sent; the server never looks inside.</summary>
internal sealed class SaveData : ICommand
{
    private const int MaxBodyLength = 1 << 20;
    private const int MaxSavesPerAccount = 4;

    public string Name => "Save/SaveData";

    public JObject Run(Request request)
    {
        var account = request.Account;
        var saves = request.Database.Saves;
        saves.Store(account.Id, request.Parameters.Identifier("data_name"), request.Parameters.Text("body", MaxBodyLength));
        // Counting after the write lets a full account overwrite one of its names: the count stays
        // 4. A fifth name makes it 5 and is refused before data_save_time changes.
        if (saves.Count(account.Id) > MaxSavesPerAccount)
            throw new Refusal(ReplyCode.BadParameters);
        account.Player["data_save_time"] = request.Parameters.Number("data_time");
        return [];
    }
}

internal sealed class LoadData : ICommand
{
    public string Name => "Save/LoadData";

    public bool OnlyReads => true;

    public JObject Run(Request request) =>
        new()
        {
            ["body"] =
                request.Database.Saves.Find(request.Account.Id, request.Parameters.Identifier("data_name"))
                ?? throw new Refusal(ReplyCode.BadParameters),
        };
}
