using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.GameData.Bundles;

/// <summary>
/// Assets that were downloaded together, each named after its file, in lower case and without the extension. That says
/// what it is: a <see cref="Sprite"/> (.svg), a <see cref="SpriteAtlas"/> (.atlas, one sprite's name a line), a
/// <see cref="Template"/> of the game's models (.yaml), or else plain text.
/// </summary>
public sealed class AssetBundle
{
    private readonly OrderedDictionary<string, object> _assets = [];

    internal AssetBundle(UInt128 version, OrderedDictionary<string, string> files, ContentFolder content)
    {
        // Atlases come last, since they gather the sprites.
        foreach (var (file, text) in files.OrderBy(file => Path.GetExtension(file.Key) == ".atlas"))
        {
            var name = Path.GetFileNameWithoutExtension(file).ToLowerInvariant();
            _assets[name] = Path.GetExtension(file) switch
            {
                // Pictures are cached by name, which must not be that of a shipped sprite or of another version.
                ".svg" => new Sprite($"{version:x32}/{name}") { Drawing = text },
                ".atlas" => ReadAtlas(text),
                ".yaml" => ReadTemplate(name, ContentNode.Parse(text, file), content),
                _ => text,
            };
        }
    }

    public IReadOnlyList<string> AssetNames => _assets.Keys;

    /// <summary>Null when it has no asset of that name and type.</summary>
    public T? Find<T>(string name)
        where T : class => _assets.GetValueOrDefault(name.ToLowerInvariant()) as T;

    public T[] FindAll<T>() => [.. _assets.Values.OfType<T>()];

    /// <summary>Lets go of the assets. Those that were taken live on for as long as they are used.</summary>
    public void Unload() => _assets.Clear();

    private static Template ReadTemplate(string name, ContentNode source, ContentFolder content)
    {
        var shape = source.As<Shape>();
        return new Template(() => shape.Build(name, ModelLibrary.Of(content)));
    }

    private SpriteAtlas ReadAtlas(string text)
    {
        var sprites = new Dictionary<string, Sprite>();
        foreach (var name in text.Split('\n', StringSplitOptions.TrimEntries))
        {
            if (Find<Sprite>(name) is { } sprite)
                sprites[name] = sprite;
        }

        return new SpriteAtlas(sprites);
    }

    private sealed class Shape
    {
        public string? Model { get; init; }

        public Vector3 Position { get; init; }

        public List<Shape> Children { get; init; } = [];

        public Node Build(string name, ModelLibrary models)
        {
            var node = new Node(name);
            node.Transform.LocalPosition = Position;
            if (Model is not null)
                node.Add(new MeshView(models.GetMesh(Model)));
            foreach (var child in Children)
                node.AddChild(child.Build(child.Model ?? name, models));
            return node;
        }
    }
}
