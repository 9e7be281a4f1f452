namespace Workbench.Releasing;

/// <summary>The licences in <c>Licences</c>, for whatever names its licence without bringing the text.</summary>
internal static class LicenceTexts
{
    /// <param name="name">As SPDX writes it.</param>
    public static string Read(string name, string owner)
    {
        using var text =
            typeof(LicenceTexts).Assembly.GetManifestResourceStream($"{name}.txt")
            ?? throw new InvalidOperationException(
                $"{owner} cannot be shipped before its licence is in tools/Workbench/Releasing/Licences/{name}.txt."
            );
        using var reader = new StreamReader(text);
        return reader.ReadToEnd();
    }
}
