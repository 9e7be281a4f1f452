using System.Security.Cryptography;
using System.Text;
using System.Text.Unicode;
using Billable.Framework.Server;

namespace Billable.Framework.GameData.Saves;

/// <summary>
/// AES-256 in CBC mode with no header. Key and vector both come from the password: this deters editing, no more.
/// </summary>
public sealed class AESDataEncoder : ISaveDataEncoder
{
    private const int Iterations = 1000;
    private const int KeyLength = 32;
    private const int VectorLength = 16;

    private readonly byte[] _key;
    private readonly byte[] _vector;

    public AESDataEncoder(string password, ReadOnlySpan<byte> salt)
    {
        var digest = SHA256.HashData(Encoding.UTF8.GetBytes(password));
        var derived = KeyDerivation.Derive(digest, salt.ToArray(), Iterations, KeyLength + VectorLength);
        _key = derived[..KeyLength];
        _vector = derived[KeyLength..];
    }

    public byte[] EncodeData(string text)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        return aes.EncryptCbc(Encoding.UTF8.GetBytes(text), _vector);
    }

    public string DecodeData(byte[] bytes)
    {
        using var aes = Aes.Create();
        aes.Key = _key;
        var text = aes.DecryptCbc(bytes, _vector);
        // Damage turns a block into noise. Read leniently, that could pass for a member's name and lose the member unnoticed.
        return Utf8.IsValid(text) ? Encoding.UTF8.GetString(text) : throw new CryptographicException("The text is damaged.");
    }
}
