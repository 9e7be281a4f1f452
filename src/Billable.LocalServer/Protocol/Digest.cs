using System.Security.Cryptography;
using System.Text;

namespace Billable.LocalServer.Protocol;

/// <summary>Digests of UTF-8 text, in lowercase hexadecimal.</summary>
internal static class Digest
{
    public static string Md5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    public static string Sha256(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>Compares in a time that does not tell how much of a guess was right.</summary>
    public static bool Matches(string digest, string claimed) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(digest), Encoding.UTF8.GetBytes(claimed));
}
