/*
 * Gives access to the player's inbox: reads come from the dynamic model, and changes go out as
 * server calls. Refresh, Delete and Claim hand the finished call to one of two callbacks and do
 * not touch the model themselves. The readers answer with an empty list, 0 or null while there is
 * no inbox. The installer binds the class that does all this.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Core.Diagnostics;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Social;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;

namespace Billable.Templates.InBox;

/// <summary>The messages that the server holds for the player. Only its replies change them.</summary>
public interface IInBoxSystem
{
    void Refresh(Action<CallInBoxRefresh>? onOk, Action<CallInBoxRefresh>? onFail);

    void Delete(string messageId, Action<CallInBoxDelete>? onOk, Action<CallInBoxDelete>? onFail);

    void Claim(string messageId, Action<CallInBoxClaim>? onOk, Action<CallInBoxClaim>? onFail);

    /// <summary>A hook for an inbox that pushes its count. The server's does not: see <see cref="MessageReading.SubscribeToClaimed"/>.</summary>
    void SubscribeToMessageCount(Action<int> subscription) { }

    List<string> GetMessagesIds();

    int GetMessageCount();

    Message? GetMessage(string messageId);
}

/// <inheritdoc/>
public sealed class CoreInBoxSystem(IGameDynamicModel dynamicModel, CallFactory calls) : IInBoxSystem
{
    /// <summary>
    /// Looked up anew on each use, so an inbox that arrives or is replaced later is picked up. Null
    /// while the model has none.
    /// </summary>
    private OrderedDictionary<string, Message>? Messages => dynamicModel.GetInbox()?.Messages;

    public void Refresh(Action<CallInBoxRefresh>? onOk, Action<CallInBoxRefresh>? onFail) =>
        calls.Create<CallInBoxRefresh>().Call(onOk, onFail);

    public void Delete(string messageId, Action<CallInBoxDelete>? onOk, Action<CallInBoxDelete>? onFail) =>
        calls.Create<CallInBoxDelete>(call => call.MessageId = messageId).Call(onOk, onFail);

    public void Claim(string messageId, Action<CallInBoxClaim>? onOk, Action<CallInBoxClaim>? onFail) =>
        calls.Create<CallInBoxClaim>(call => call.MessageId = messageId).Call(onOk, onFail);

    /// <summary>
    /// Copies the keys, so a caller may change the list without touching the inbox.
    /// </summary>
    public List<string> GetMessagesIds() => Messages?.Keys.ToList() ?? [];

    /// <summary>The first to expire comes first.</summary>
    public List<string> GetSortedMessagesIds() =>
        [.. (Messages ?? []).OrderBy(entry => entry.Value.Expiration).Select(entry => entry.Key)];

    /// <summary>
    /// Comes from the model's own MessageCount, not from counting Messages.
    /// </summary>
    public int GetMessageCount() => dynamicModel.GetInbox()?.MessageCount.Value ?? 0;

    public Message? GetMessage(string messageId)
    {
        // Logs only when there is an inbox that lacks the id. Without an inbox the comparison is
        // null == false, which does not hold, and the method quietly returns null.
        if (Messages?.ContainsKey(messageId) == false)
            Debug.LogError($"#InBox# The InBoxModel does not contains a message with key: {messageId}");
        return Messages?.GetValueOrDefault(messageId);
    }
}

/// <summary>Binds the inbox.</summary>
public sealed class DIInboxSystemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<CoreInBoxSystem>();
}
