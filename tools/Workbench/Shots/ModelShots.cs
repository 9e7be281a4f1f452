/*
 * Makes one contact sheet for each content file that holds at least one model. ModelsIn finds the
 * names in a file, Shots drops the files without any, and LayOut places the meshes in a centred
 * grid in front of the studio camera.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Simulation;

namespace Workbench.Shots;

/// <summary>Contact sheets of the models, one for each file, every model scaled to its square.</summary>
public sealed class ModelShots : IShotList
{
    private const float Cell = 2.4f;

    public IEnumerable<Shot> Shots =>
        ContentFolder
            .Shipped.List("models")
            .Where(file => ModelsIn(file).Count > 0)
            .Select(file => new Shot(Path.ChangeExtension(file, null).Replace('/', '-'), game => LayOut(game, file))
            {
                Sizes = [(1600, 1000)],
            });

    // One of the files holds only colours.
    private static List<string> ModelsIn(string file)
    {
        // Entries the model library does not know are left out, so a file without meshes gives an
        // empty list and no shot.
        var models = ModelLibrary.Of(ContentFolder.Shipped);
        return [.. ContentFolder.Shipped.LoadTree(file).Entries.Select(entry => entry.Key.Name).Where(models.Contains)];
    }

    private static void LayOut(SimulatedGame game, string file)
    {
        var models = ModelLibrary.Of(game.Get<ContentFolder>());
        var names = ModelsIn(file);
        // The factor 1.6 is the picture's 1600 by 1000 shape. Ten models give a root of 16, so 4
        // columns and 3 rows.
        var columns = Math.Max(1, (int)Math.Ceiling(Math.Sqrt(names.Count * 1.6)));
        var rows = (int)Math.Ceiling((double)names.Count / columns);

        var camera = Studio.Open(game.Stage, Vector3.UnitY * 0.5f, Math.Max(rows, columns / 1.6f) * Cell * 1.05f);
        // Up is flattened onto the ground, and dividing by the sine of the pitch makes up for the
        // foreshortening, so rows look as far apart as columns.
        var down = -Vector3.Normalize(camera.Up with { Y = 0 }) / MathF.Sin(float.DegreesToRadians(Studio.Pitch));
        foreach (var (index, name) in names.Index())
        {
            var mesh = models.GetMesh(name);
            // The diagonal of the bounds is fitted into 2.28 units, so a diagonal of 4.56 gives
            // 0.5. Small models grow to twice their size at most, and the 0.01 keeps an empty mesh
            // from dividing by zero.
            var scale = Math.Min(2f, Cell * 0.95f / Math.Max(mesh.Bounds.Size.Length(), 0.01f));
            var place =
                (camera.Right * ((index % columns) - ((columns - 1) / 2f))) + (down * ((index / columns) - ((rows - 1) / 2f)));
            var node = game.Stage.Root.AddChild(name);
            node.Transform.LocalScale = new Vector3(scale);
            // Taking off the scaled centre, with the lowest point as its height, stands the model
            // on the ground in the middle of its square.
            node.Transform.Position = (place * Cell) - (mesh.Bounds.Center with { Y = mesh.Bounds.Min.Y } * scale);
            node.Add(new MeshView(mesh) { IsStatic = true });
        }
    }
}
