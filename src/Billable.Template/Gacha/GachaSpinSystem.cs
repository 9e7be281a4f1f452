/*
 * Checks a spin locally and sends it to the server only if nothing speaks against it. LaunchSpin
 * looks the spin up, and Refusal turns the first failed check into an error code. That code and
 * the server's own reach the same onError, so a caller handles both alike. The installer binds
 * this system and the controller that draws locally.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.GameData;
using Billable.Framework.GameData.Gacha;
using Billable.Framework.GameData.Users;
using Billable.Framework.Server;
using Billable.Framework.Server.Calls;

namespace Billable.Templates.Gacha;

/// <summary>Has the server draw a spin, once the design data and the player's balance allow it.</summary>
public sealed class GachaSpinSystem(
    IGameStaticModel staticModel,
    UserController user,
    ServerTimeController serverTime,
    CallFactory calls
)
{
    public void LaunchSpin(string spinId, Action<GachaPrizesModel[]>? onSuccess, Action<int>? onError)
    {
        if (Refusal(staticModel.GachaSpins.Contains(spinId) ? staticModel.GetGachaSpin(spinId) : null) is { } code)
            onError?.Invoke(code);
        else
            calls
                .Create<CallSpinLaunch>(call => call.Spin = spinId)
                .Call(call => onSuccess?.Invoke(call.Prizes ?? []), call => onError?.Invoke(call.ErrorCode));
    }

    /// <summary>
    /// The order of the arms matters: the null arm guards those that read the spin, and an inactive
    /// spin is reported as such even when its dates have passed too. Both dates are inclusive, and
    /// a balance equal to the price is enough. Nothing is deducted here.
    /// </summary>
    private int? Refusal(GachaSpinStaticModel? spin) =>
        spin switch
        {
            null => ErrorCodes.SpinNotFound,
            { Active: false } => ErrorCodes.SpinNotActive,
            _ when serverTime.GetServerTime() < spin.StartDate || serverTime.GetServerTime() > spin.EndDate =>
                ErrorCodes.SpinInvalidDate,
            _ when user.GetResourceAmount(spin.Resource ?? "") < spin.Amount => ErrorCodes.SpinNotEnoughResources,
            _ => null,
        };
}

/// <summary>Binds spins, and drawing without a server.</summary>
public sealed class DIGachaInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<GachaSpinSystem>();
        builder.Single<GachaController>();
    }
}
