/*
 * Tests that writing into a data folder either succeeds completely or changes nothing, and that
 * names and permissions stay confined. Failures are provoked by putting directories where the
 * writer needs a file, and the results are read straight from disk.
 */
using Billable.Engine.Storage;
using Billable.Testing;

namespace Billable.Engine.Tests.Storage;

public sealed class DataFolderTests : IDisposable
{
    private readonly ScratchFolder _scratch = new();

    private DataFolder Folder => new(_scratch.Path);

    public void Dispose() => _scratch.Dispose();

    [Fact]
    public void AWriteThatFailsLeavesTheFileAndItsBackupAsTheyWere()
    {
        Folder.Write("save", "one"u8, "save.old");
        Folder.Write("save", "two"u8, "save.old");
        // A directory with the temporary file's name makes the third write fail before save or its
        // backup is touched.
        Directory.CreateDirectory(Folder.PathOf("save.tmp"));

        Assert.ThrowsAny<SystemException>(() => Folder.Write("save", "three"u8, "save.old"));

        Assert.Equal("two", File.ReadAllText(Folder.PathOf("save")));
        Assert.Equal("one", File.ReadAllText(Folder.PathOf("save.old")));
    }

    [Fact]
    public void AWriteThatFailsLeavesNoHalfFileToFillTheDisk()
    {
        // Here the temporary file can be written, but it cannot take the place of a directory, so
        // it has to be removed again.
        Directory.CreateDirectory(Folder.PathOf("save"));

        Assert.ThrowsAny<SystemException>(() => Folder.Write("save", "one"u8));

        Assert.Empty(Directory.GetFiles(_scratch.Path));
    }

    [Theory]
    [InlineData("../outside")]
    [InlineData("inner/../../outside")]
    [InlineData("/outside")]
    [InlineData("..\\outside")]
    public void NoNameLeadsOutside(string name) => Assert.Throws<ArgumentException>(() => Folder.PathOf(name));

    [Fact]
    public void ANewFolderIsPrivateToItsUser()
    {
        // Unix file modes do not exist on Windows.
        if (OperatingSystem.IsWindows())
            return;
        using var parent = new ScratchFolder();

        var folder = new DataFolder(Path.Combine(parent.Path, "new"));

        Assert.Equal(
            UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute,
            File.GetUnixFileMode(folder.Root)
        );
    }
}
