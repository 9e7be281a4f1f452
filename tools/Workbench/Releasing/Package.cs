using System.Xml.Linq;

namespace Workbench.Releasing;

/// <summary>What a restored package says about who owns it and on what terms it may be passed on.</summary>
internal sealed class Package
{
    private static readonly string[] NoticeFiles = ["LICENSE*", "NOTICE*", "THIRD-PARTY-NOTICES*"];
    private static readonly EnumerationOptions AnyCase = new() { MatchCasing = MatchCasing.CaseInsensitive };

    private readonly string _folder;
    private readonly XDocument _manifest;

    /// <param name="name">As "Name/version".</param>
    public Package(DirectoryInfo packages, string name)
    {
        Name = name.Replace('/', ' ');
        _folder = Path.Combine(packages.FullName, name.ToLowerInvariant());
        _manifest = XDocument.Load(Directory.GetFiles(_folder, "*.nuspec").Single());
    }

    public string Name { get; }

    public string Copyright => Element("copyright")?.Value ?? $"Copyright (c) {Element("authors")?.Value}";

    public string Licence =>
        Element("license") switch
        {
            { } named when named.Attribute("type")?.Value == "expression" =>
                $"Licence: {named.Value}, https://spdx.org/licenses/{named.Value}.html",
            not null => "Licence: see below",
            null => throw new InvalidOperationException($"{Name} names no licence, so it cannot be shipped."),
        };

    public IEnumerable<string> NoticeTexts =>
        NoticeFiles
            .SelectMany(pattern => Directory.GetFiles(_folder, pattern, AnyCase))
            .Select(file => File.ReadAllText(file).ReplaceLineEndings("\n").Trim());

    private XElement? Element(string name) => _manifest.Descendants().FirstOrDefault(element => element.Name.LocalName == name);
}
