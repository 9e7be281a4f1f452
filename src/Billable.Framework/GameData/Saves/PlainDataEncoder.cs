/*
 * Converts without a key or a check, so DecodeData accepts damaged bytes and puts replacement
 * characters in their place.
 */
using System.Text;

namespace Billable.Framework.GameData.Saves;

/// <summary>Plain UTF-8.</summary>
public sealed class PlainDataEncoder : ISaveDataEncoder
{
    public byte[] EncodeData(string text) => Encoding.UTF8.GetBytes(text);

    public string DecodeData(byte[] bytes) => Encoding.UTF8.GetString(bytes);
}
