using System.Security.Cryptography;

namespace Billable.Framework.GameData.Saves;

/// <summary>Turns a save's text into the bytes of its file and back.</summary>
public interface ISaveDataEncoder
{
    byte[] EncodeData(string text);

    /// <exception cref="CryptographicException">The bytes were not written by this encoder.</exception>
    string DecodeData(byte[] bytes);
}
