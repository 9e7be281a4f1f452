using Billable.LocalServer.Protocol;

namespace Billable.LocalServer.Accounts;

/// <summary>
/// Brings one feature's part of an account up to date at registration and at every login. Found like a command.
/// </summary>
internal interface ILoginStep
{
    void Run(Request request);
}
