/*
 * Reads every file listed under "models" in the constructor, into parsed parts by model name and
 * one scope of shared colours. The top-level key "colours" holds colour definitions and any other
 * key a model. A part that names another model is not looked up at this point but when
 * ModelBuilder asks for PartsOf, so a model may use one defined after it. GetMesh builds through a
 * ModelBuilder on first request and keeps the result by name.
 */
using System.Collections.Concurrent;
using Billable.Engine.Content;
using Billable.Engine.Graphics;

namespace Billable.Engine.Models;

/// <summary>Every model and named colour under content/models. Safe from any thread.</summary>
public sealed class ModelLibrary
{
    private const string ColoursKey = "colours";

    private readonly OrderedDictionary<string, ModelPart[]> _models = [];
    /// <summary>
    /// Two threads that ask for the same new model may both build it, but GetOrAdd keeps one mesh
    /// and returns that to both.
    /// </summary>
    private readonly ConcurrentDictionary<string, Mesh> _meshes = new();

    private ModelLibrary(ContentFolder content)
    {
        var colours = new OrderedDictionary<string, Reference>();
        foreach (var (name, value) in content.List("models").SelectMany(file => content.LoadTree(file).Entries))
        {
            if (name.Name != ColoursKey)
            {
                Define(_models, name, [.. value.Items.Select(line => ModelPart.Parse(line.Reference))]);
                continue;
            }

            foreach (var (colourName, colour) in value.Entries)
                Define(colours, colourName, colour.Reference);
        }

        // Resolved in order of definition once all files are read, so a colour may build on one
        // from an earlier file.
        Colours = ColourScope.Empty.With(colours);
    }

    public ColourScope Colours { get; }

    public IEnumerable<string> Names => _models.Keys;

    public static ModelLibrary Of(ContentFolder content) => content.Shared(static folder => new ModelLibrary(folder));

    public bool Contains(string name) => _models.ContainsKey(name);

    /// <summary>A model in its own colours, built once. A <see cref="ModelBuilder"/> merges and recolours them.</summary>
    public Mesh GetMesh(Reference model) => _meshes.GetOrAdd(model.Name, _ => new ModelBuilder(this).Add(model).ToMesh());

    /// <inheritdoc cref="GetMesh(Reference)"/>
    public Mesh GetMesh(string name) => GetMesh(new Reference(name, new ContentOrigin("models", 0)));

    internal ModelPart[] PartsOf(Reference model) => model.Resolve(_models, "model");

    private static void Define<T>(OrderedDictionary<string, T> known, Reference name, T value)
    {
        if (!known.TryAdd(name.Name, value))
            throw name.Origin.Error($"'{name}' is defined twice");
    }
}
