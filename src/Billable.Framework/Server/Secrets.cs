using System.Text.RegularExpressions;

namespace Billable.Framework.Server;

/// <summary>Keeps what would let someone act as the player out of logs and analytics.</summary>
internal static partial class Secrets
{
    /// <summary>The text without its session and user id, which alone is enough to log in. It need not be valid JSON.</summary>
    public static string Strip(string json) => DanglingComma().Replace(SecretMember().Replace(json, ""), "");

    [GeneratedRegex(
        """
            "(session|id_user|idUser)"\s*:\s*"(\\.|[^"\\])*("|$)\s*,?
            """
    )]
    private static partial Regex SecretMember();

    [GeneratedRegex(@",(?=\s*})")]
    private static partial Regex DanglingComma();
}
