using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;

namespace Billable.Framework.Server;

/// <summary>Keeps what would let someone act as the player out of logs and analytics.</summary>
internal static partial class Secrets
{
    /// <summary>The text without its session and user id, which alone is enough to log in. It need not be valid JSON.</summary>
    public static string Strip(string json) => DanglingComma.Replace(SecretMember.Replace(json, ""), "");

    /// <summary>What outside services may know a player by: a digest of the user id.</summary>
    public static string AliasOf(string userId) => Convert.ToHexString(SHA256.HashData(Encoding.UTF8.GetBytes(userId)));

    [GeneratedRegex(
        """
            "(session|id_user|idUser)"\s*:\s*"(\\.|[^"\\])*("|$)\s*,?
            """
    )]
    private static partial Regex SecretMember { get; }

    [GeneratedRegex(@",(?=\s*})")]
    private static partial Regex DanglingComma { get; }
}
