using System.Xml.Linq;

namespace Workbench.Releasing;

/// <summary>What a restored package says about who owns it and on what terms it may be passed on.</summary>
internal sealed class Package
{
    private static readonly string[] NoticeFiles = ["LICENSE*", "NOTICE*", "THIRD*PARTY*NOTICES*"];
    private static readonly EnumerationOptions AnyCase = new() { MatchCasing = MatchCasing.CaseInsensitive };

    private readonly string _folder;
    private readonly XDocument _manifest;

    /// <param name="name">As "Name/version".</param>
    public Package(DirectoryInfo packages, string name)
    {
        Name = name.Replace('/', ' ');
        // Restored package folders are in lower case, which matters on a case-sensitive file
        // system.
        _folder = Path.Combine(packages.FullName, name.ToLowerInvariant());
        _manifest = XDocument.Load(Directory.GetFiles(_folder, "*.nuspec").Single());
    }

    public string Name { get; }

    public string Copyright => Element("copyright")?.Value ?? $"Copyright (c) {Element("authors")?.Value}";

    /// <summary>Its licence in full, and the other notices that it holds.</summary>
    public IEnumerable<string> Texts =>
        NoticeFiles
            .SelectMany(pattern => Directory.GetFiles(_folder, pattern, AnyCase))
            .Select(File.ReadAllText)
            .Prepend(Licence)
            .Distinct();

    /// <summary>
    /// An expression is looked up among the bundled licences, and any other license element is
    /// taken as a file name inside the package.
    /// </summary>
    private string Licence =>
        Element("license") switch
        {
            { } named when named.Attribute("type")?.Value == "expression" => LicenceTexts.Read(named.Value, Name),
            { } file => File.ReadAllText(Path.Combine(_folder, file.Value)),
            null => throw new InvalidOperationException($"{Name} names no licence, so it cannot be shipped."),
        };

    /// <summary>
    /// Compares local names only, because the XML namespace of a nuspec differs between schema
    /// versions.
    /// </summary>
    private XElement? Element(string name) => _manifest.Descendants().FirstOrDefault(element => element.Name.LocalName == name);
}
