/*
 * Populates the street in two passes: first a node for each traffic lane, holding its vehicles and
 * walkers, then a fixed point for each bystander. Figures only have their animation set here;
 * moving along the lane is left to TrafficLane, which also gets the vans it may have to wait for.
 */
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Tree;
using Billable.Firm.World.Figures;

namespace Billable.Firm.World.Scenery;

/// <summary>Fills a building's street with traffic, passers-by and idlers.</summary>
internal sealed class StreetLife(Building building, FigureLibrary figures, IReadOnlyList<Vehicle> vans)
{
    public void AddTo(Node parent)
    {
        // Plans and their meshes are paired by position, so both lists must keep the same order.
        foreach (var (lane, vehicles) in building.Plan.Traffic.Zip(building.Surroundings.Vehicles))
        {
            var node = parent.AddChild("Lane");
            foreach (var mesh in vehicles)
                AddVehicle(node, mesh);
            foreach (var look in lane.Walkers)
            {
                var walker = AddFigure(node, look).Animator;
                walker.SetBool("isMoving", true);
                walker.SetFloat("walk_speed", lane.Speed);
            }

            // Comes after the children, because the lane sizes its list of delays by their number
            // when it is created.
            node.Add(new TrafficLane(lane, vans));
        }

        foreach (var bystander in building.Plan.Bystanders)
        {
            var place = parent.AddPoint("Bystander", new Vector3(bystander.At.X, 0, bystander.At.Y), bystander.At.Z);
            AddFigure(place, bystander.Look).Animator.Play(bystander.Plays);
        }
    }

    private static void AddVehicle(Node lane, Mesh mesh)
    {
        var vehicle = lane.AddChild("Vehicle");
        var size = mesh.Bounds.Size;
        vehicle.Add(new MeshView(mesh));
        // A car 2 wide and 5 long gets a radius of 1.6 and a stretch of 2.
        vehicle.Add(new BlobShadow { Radius = size.X * 0.8f, Stretch = size.Z / size.X * 0.8f });
    }

    private Figure AddFigure(Node parent, Reference look)
    {
        // Checked first so that an unknown look is reported against the plan's own reference.
        var figure = figures.Find(look.Name) is null ? throw look.Unknown("look") : figures.Build(look.Name);
        parent.AddChild(figure.Node);
        return figure;
    }
}
