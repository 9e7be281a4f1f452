using Newtonsoft.Json.Linq;

namespace Billable.LocalServer.Protocol;

/// <summary>One command of the protocol. Every class that implements this is found and served; it keeps no state.</summary>
internal interface ICommand
{
    /// <summary>As in the address, without a leading slash: "User/Login".</summary>
    string Name { get; }

    bool NeedsSession => true;

    /// <summary>Such a command is simply run again when its call is repeated. Any other is answered from its stored result.</summary>
    bool OnlyReads => false;

    /// <summary>Runs in a transaction and gives the reply's own members, or throws a <see cref="Refusal"/>.</summary>
    JObject Run(Request request);
}
