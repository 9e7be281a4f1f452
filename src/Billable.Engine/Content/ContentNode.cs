using YamlDotNet.Core;
using YamlDotNet.RepresentationModel;

namespace Billable.Engine.Content;

/// <summary>A value, list or map in a YAML file. Asking it for a shape it does not have is an error with file and line.</summary>
public sealed class ContentNode
{
    private readonly YamlNode _yaml;
    private readonly string _file;

    private ContentNode(YamlNode yaml, string file)
    {
        _yaml = yaml;
        _file = file;
    }

    public ContentOrigin Origin => new(_file, _yaml.Start.Line);

    public bool IsText => _yaml is YamlScalarNode;

    public bool IsList => _yaml is YamlSequenceNode;

    public bool IsMap => _yaml is YamlMappingNode;

    /// <summary>Whether a value was written in quotes, and so is text even when it looks like a number.</summary>
    public bool IsQuoted => _yaml is YamlScalarNode { Style: not ScalarStyle.Plain };

    public string Text => (_yaml as YamlScalarNode)?.Value ?? throw Origin.Error("expected a single value");

    public Reference Reference => new(Text, Origin);

    public IEnumerable<ContentNode> Items => (_yaml as YamlSequenceNode ?? throw Origin.Error("expected a list")).Select(Wrap);

    public IEnumerable<(Reference Key, ContentNode Value)> Entries => Pairs.Select(pair => (pair.Key.Reference, pair.Value));

    internal IEnumerable<(ContentNode Key, ContentNode Value)> Pairs => Map.Select(pair => (Wrap(pair.Key), Wrap(pair.Value)));

    private YamlMappingNode Map => _yaml as YamlMappingNode ?? throw Origin.Error("expected a map");

    public ContentNode this[string key] => Find(key) ?? throw Origin.Error($"'{key}' is missing");

    public static ContentNode Parse(string text, string file)
    {
        var stream = new YamlStream();
        try
        {
            stream.Load(new StringReader(text));
        }
        catch (YamlException error)
        {
            throw new ContentException(new ContentOrigin(file, error.Start.Line), error.Message, error);
        }

        return new ContentNode(stream.Documents.FirstOrDefault()?.RootNode ?? new YamlMappingNode(), file);
    }

    public ContentNode? Find(string key) => Map.Children.TryGetValue(key, out var value) ? Wrap(value) : null;

    /// <summary>Refuses a map that has any key besides these.</summary>
    public void AllowOnly(params string[] keys)
    {
        foreach (var (key, _) in Entries)
        {
            if (!keys.Contains(key.Name))
                throw key.Unknown("field");
        }
    }

    /// <summary>
    /// Reads this node into a type whose properties are written in camelCase. Unknown fields and missing <c>required</c>
    /// ones are errors. Vectors are lists of numbers and colours are hex text; a <see cref="Content.Reference"/> or
    /// <see cref="ContentNode"/> property keeps its line, and so does a property of type <see cref="ContentOrigin"/>.
    /// </summary>
    public T As<T>() => (T)As(typeof(T))!;

    /// <inheritdoc cref="As{T}"/>
    public object? As(Type type) => ContentBinder.Read(this, type);

    private ContentNode Wrap(YamlNode yaml) => new(yaml, _file);
}
