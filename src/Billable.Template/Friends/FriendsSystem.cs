/*
 * Turns each friend operation into one server call. The public methods differ only in the call
 * type and in the parameters they fill in; all of them go through Send, which creates the call,
 * starts it and adapts the two callbacks. Nothing is stored here, so a caller learns the outcome
 * only through those callbacks. The installer at the end registers the system with the container.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;

namespace Billable.Templates.Friends;

/// <summary>Asks the server to change the player's friends, who are named by their full nicks. A failure gives its error code.</summary>
public sealed class FriendsSystem(CallFactory calls)
{
    public void InviteFriend(string fullNick, Action? onSuccess, Action<int>? onFailure) =>
        Send<CallInvite>(call => call.FullNick = fullNick, onSuccess, onFailure);

    /// <param name="messageId">The message that brought the invitation.</param>
    public void AcceptFriend(string fullNick, string messageId, Action? onSuccess, Action<int>? onFailure) =>
        Send<CallAccept>(
            call =>
            {
                call.FullNick = fullNick;
                call.MessageId = messageId;
            },
            onSuccess,
            onFailure
        );

    /// <summary>Declines an invitation.</summary>
    public void CancelFriend(string fullNick, string messageId, Action? onSuccess, Action<int>? onFailure) =>
        Send<CallCancel>(
            call =>
            {
                call.FullNick = fullNick;
                call.MessageId = messageId;
            },
            onSuccess,
            onFailure
        );

    /// <summary>
    /// The whole list travels in a single call, so one answer covers all the friends together.
    /// </summary>
    public void DeleteFriends(IReadOnlyList<string> friendsFullNicks, Action? onSuccess, Action<int>? onFailure) =>
        Send<CallRemove>(call => call.FriendsNicks = friendsFullNicks, onSuccess, onFailure);

    /// <summary>
    /// A refresh takes no parameters, so its fill step does nothing.
    /// </summary>
    public void RefreshFriends(Action? onSuccess, Action<int>? onFailure) => Send<CallRefresh>(_ => { }, onSuccess, onFailure);

    public void SendGift(string fullNick, Action? onSuccess, Action<int>? onFailure) =>
        Send<CallSendGift>(call => call.FullNick = fullNick, onSuccess, onFailure);

    /// <summary>
    /// Success drops the call object, and failure passes on just its error code. Either callback
    /// may be null, and that outcome then goes unreported.
    /// </summary>
    private void Send<T>(Action<T> fill, Action? onSuccess, Action<int>? onFailure)
        where T : CallBase => calls.Create(fill).Call(_ => onSuccess?.Invoke(), call => onFailure?.Invoke(call.ErrorCode));
}

/// <summary>Binds the friends system.</summary>
public sealed class DIFriendSystemInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<FriendsSystem>();
}
