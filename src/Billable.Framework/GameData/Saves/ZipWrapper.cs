using System.IO.Compression;
using System.Text;

namespace Billable.Framework.GameData.Saves;

/// <summary>The form in which a save travels: raw deflate, then Base64.</summary>
public static class ZipWrapper
{
    /// <summary>A final block with nothing in it; the library would write no bytes at all.</summary>
    private const string Empty = "AwA=";

    public static string CompressString(string text)
    {
        if (text.Length == 0)
            return Empty;
        using var packed = new MemoryStream();
        using (var deflate = new DeflateStream(packed, CompressionLevel.SmallestSize))
            deflate.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }

    /// <summary>Gives the input back when it is not in that form, so that a server may answer with plain JSON.</summary>
    public static string DecompressToString(string text)
    {
        try
        {
            using var packed = new MemoryStream(Convert.FromBase64String(text));
            using var reader = new StreamReader(new DeflateStream(packed, CompressionMode.Decompress), Encoding.UTF8);
            return reader.ReadToEnd();
        }
        catch (Exception error) when (error is FormatException or InvalidDataException)
        {
            return text;
        }
    }
}
