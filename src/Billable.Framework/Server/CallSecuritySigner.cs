using System.Security.Cryptography;
using System.Text;

namespace Billable.Framework.Server;

/// <summary>Proves that a request comes from the game. Digests are lowercase hexadecimal.</summary>
public interface ISecuritySigner
{
    string Sign(string text);

    bool Check(string text, string sign);

    string Md5(string text);
}

/// <summary>The signature that the server expects: the MD5 of the text followed by the shared signing value.</summary>
public sealed class CallSecuritySigner(CoreServerSettings serverSettings) : ISecuritySigner
{
    public string Sign(string text) => Md5(text + serverSettings.ServerHash);

    public bool Check(string text, string sign) => Sign(text) == sign;

    public string Md5(string text) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));
}
