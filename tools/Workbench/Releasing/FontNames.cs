/*
 * Pulls the legal notices out of a font by reading it whole, finding its name table through the
 * table directory, and decoding the matching records. Numbers are big-endian, and text positions
 * count from the table's string area, not from the start of the file. A font without exactly one
 * name table throws.
 */
using System.Buffers.Binary;
using System.Text;

namespace Workbench.Releasing;

/// <summary>Reads the "name" table of a TrueType font, where a font carries its own copyright and licence.</summary>
internal static class FontNames
{
    private const int FileHeaderBytes = 12;
    private const int TableEntryBytes = 16;
    private const int NamesHeaderBytes = 6;
    private const int NameRecordBytes = 12;
    private const int WindowsPlatform = 3;

    private const int Copyright = 0;
    private const int Trademark = 7;
    private const int Licence = 13;

    public static List<string> ReadNotices(Stream file)
    {
        var font = new byte[file.Length];
        file.ReadExactly(font);
        var entry = Enumerable
            .Range(0, Word(4))
            .Select(index => FileHeaderBytes + (index * TableEntryBytes))
            .Single(at => font.AsSpan(at).StartsWith("name"u8));
        // An entry is a tag, a checksum, an offset and a length of four bytes each, so the offset
        // lies 8 bytes in.
        var table = BinaryPrimitives.ReadInt32BigEndian(font.AsSpan(entry + 8));
        var strings = table + Word(table + 4);
        return
        [
            .. Enumerable
                .Range(0, Word(table + 2))
                .Select(index => table + NamesHeaderBytes + (index * NameRecordBytes))
                .Where(record => Word(record) == WindowsPlatform && Word(record + 6) is Copyright or Trademark or Licence)
                .Select(record => Encoding.BigEndianUnicode.GetString(font, strings + Word(record + 10), Word(record + 8))),
        ];

        int Word(int at) => BinaryPrimitives.ReadUInt16BigEndian(font.AsSpan(at));
    }
}
