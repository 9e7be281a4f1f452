/*
 * Renders one SVG at several sizes and packs the pictures into a plain PNG, an ICO and an ICNS,
 * all in one folder. Describe builds the command, whose action runs Write, and Write reads the SVG
 * once and passes it to each writer. The two containers are laid out by hand: ICO keeps a
 * directory of offsets ahead of its pictures, while ICNS nests length-prefixed chunks.
 */
using System.Buffers.Binary;
using System.CommandLine;
using System.Text;
using Billable.Engine.Content;
using Billable.Engine.Desktop.Windowing;

namespace Workbench.Releasing;

/// <summary>Draws <c>content/icon.svg</c> into the icon file that each system expects.</summary>
public sealed class IconsTool : ITool
{
    private const int LinuxSide = 256;

    private static readonly int[] WindowsSides = [16, 32, 48, 256];
    private static readonly (string Type, int Side)[] MacEntries = [("ic07", 128), ("ic08", 256), ("ic09", 512)];

    public Command Describe()
    {
        var folder = new Argument<DirectoryInfo>("DIR");
        var command = new Command("icons", "Writes the game's icon as icon.png, icon.ico and icon.icns.") { folder };
        command.SetAction(given => Write(given.GetRequiredValue(folder)));
        return command;
    }

    private static void Write(DirectoryInfo folder)
    {
        folder.Create();
        var svg = ContentFolder.Shipped.ReadText("icon.svg");
        File.WriteAllBytes(Path.Combine(folder.FullName, "icon.png"), WindowIcon.DrawPng(svg, LinuxSide));
        WriteIco(Path.Combine(folder.FullName, "icon.ico"), svg);
        WriteIcns(Path.Combine(folder.FullName, "icon.icns"), svg);
    }

    private static void WriteIco(string path, string svg)
    {
        const int HeaderBytes = 6;
        const int EntryBytes = 16;
        const short IconType = 1;
        const short Planes = 1;
        const short BitsPerPixel = 32;

        var pictures = Array.ConvertAll(WindowsSides, side => WindowIcon.DrawPng(svg, side));
        using var file = new BinaryWriter(File.Create(path));
        // BinaryWriter writes little-endian, as ICO requires. The type of each argument fixes its
        // width, so the casts to short matter.
        file.Write((short)0);
        file.Write(IconType);
        file.Write((short)pictures.Length);
        // Pictures start after the whole directory: with four of them the first lies at 6 + 16 * 4
        // = 70, and each later one where its predecessor ends.
        var offset = HeaderBytes + (EntryBytes * pictures.Length);
        foreach (var (side, picture) in WindowsSides.Zip(pictures))
        {
            // A side of 256 is written as 0. The two bytes after the sides are for paletted pictures.
            file.Write([(byte)side, (byte)side, 0, 0]);
            file.Write(Planes);
            file.Write(BitsPerPixel);
            file.Write(picture.Length);
            file.Write(offset);
            offset += picture.Length;
        }

        // The order must match the directory above, whose offsets were summed in this sequence.
        foreach (var picture in pictures)
            file.Write(picture);
    }

    private static void WriteIcns(string path, string svg)
    {
        var entries = MacEntries.SelectMany(entry => Chunk(entry.Type, WindowIcon.DrawPng(svg, entry.Side)));
        File.WriteAllBytes(path, Chunk("icns", [.. entries]));

        static byte[] Chunk(string type, byte[] body)
        {
            var length = new byte[sizeof(int)];
            // The length counts the type and itself as well as the body, so a body of 100 bytes
            // gives 108.
            BinaryPrimitives.WriteInt32BigEndian(length, type.Length + length.Length + body.Length);
            return [.. Encoding.ASCII.GetBytes(type), .. length, .. body];
        }
    }
}
