/*
 * Reads the dyes and looks of a content folder, checks that their garments and animators exist,
 * and builds jointed figures from them. Of gives the library that a folder shares. Build makes a
 * new node tree on each call, with limbs dressed by the wardrobe, faces and props as accessories
 * that can be switched, and a Figure component that holds the anchors. The dressed meshes are
 * cached, so a second figure of a look costs only its nodes.
 */
using System.Numerics;
using Billable.Engine;
using Billable.Engine.Animation;
using Billable.Engine.Content;
using Billable.Engine.Graphics;
using Billable.Engine.Models;
using Billable.Engine.Tree;

namespace Billable.Firm.World.Figures;

/// <summary>Every look under content/figures, and the figures built from them.</summary>
public sealed class FigureLibrary
{
    // The chin is raised, so that a face can be seen from the camera's height.
    private const float HeadTilt = -9f;

    /// <summary>
    /// Each name is the node's under the hand and, in lower case, part of the model's: Hammer shows
    /// held_hammer.
    /// </summary>
    private static readonly string[] HandProps = ["Hammer", "Saw", "Paper", "Pen", "Phone", "Cup", "Lens"];

    /// <summary>
    /// Keeps the order in which entries are read, which Looks and Numbered pass on.
    /// </summary>
    private readonly OrderedDictionary<string, Look> _looks = [];
    private readonly ModelLibrary _models;
    private readonly AnimationLibrary _animations;
    private readonly Wardrobe _wardrobe;

    private FigureLibrary(ContentFolder content)
    {
        _models = ModelLibrary.Of(content);
        _animations = AnimationLibrary.Of(content);
        _wardrobe = new Wardrobe(_models);
        var dyes = content.Load<Dictionary<string, Rgba>>("figures/dyes.yaml");
        foreach (var (id, line) in content.LoadTree("figures/looks.yaml").Entries)
        {
            var look = Look.Parse(id.Name, line.Reference, dyes);
            // A garment passes if at least one limb has a model for it, so a hat needs only a
            // head. Checking here reports a wrong name at load, not when a figure is first built.
            if (look.Wears.Where(garment => !_wardrobe.Has(garment.Name)).ToList() is [var unknown, ..])
                throw unknown.Unknown("garment");
            if (!_animations.Exists(look.Moves))
                throw line.Origin.Error($"unknown animator '{look.Moves}'");
            _looks[look.Id] = look;
        }
    }

    public IReadOnlyList<Look> Looks => _looks.Values;

    public Look this[string id] => Find(id) ?? throw new KeyNotFoundException($"There is no look named '{id}'.");

    public static FigureLibrary Of(ContentFolder content) => content.Shared(static folder => new FigureLibrary(folder));

    public Look? Find(string id) => _looks.GetValueOrDefault(id);

    /// <summary>The looks whose ids are this prefix and a number: "client_" gives client_01 but not client_fungi_01.</summary>
    public IReadOnlyList<Look> Numbered(string prefix) =>
        [
            .. Looks.Where(look =>
                look.Id.StartsWith(prefix, StringComparison.Ordinal) && look.Id[prefix.Length..].All(char.IsAsciiDigit)
            ),
        ];

    /// <summary>Models every look and reads its animator, so that no frame has to.</summary>
    public void Prepare()
    {
        // The figures themselves are dropped. What stays is the wardrobe's meshes, which later
        // builds find ready.
        foreach (var look in Looks)
            Build(look.Id);
    }

    /// <summary>A fresh figure on an inert node named after the look.</summary>
    public Figure Build(string id, Mood mood = Mood.Calm)
    {
        var look = this[id];
        var node = new Node(id);
        node.Add(new BlobShadow { Radius = 0.36f });
        var root = node.AddChild("Root");
        // Positions are relative to the parent: the head sits 0.47 above a body at 0.5, so 0.97
        // above the root.
        var body = Joint(root, "Body", new(0, 0.5f, 0), _wardrobe.Dress("body", look));
        var head = Joint(body, "Head", new(0, 0.47f, 0.01f), _wardrobe.Dress("head", look));
        head.Transform.LocalRotation = Transform.Euler(HeadTilt, 0, 0);
        // Clips switch faces by node name, so all of them are added and just the requested one
        // starts active.
        foreach (var face in Enum.GetValues<Mood>())
            Accessory(head, face.ToString(), "face").Active = face == mood;

        AddSide("Left", 1);
        // The hand hangs from the right arm, so it moves with it, and the props hang from the hand
        // in turn.
        var hand = Joint(AddSide("Right", -1), "Hand", new(0, -0.36f, 0));
        foreach (var prop in HandProps)
            Accessory(hand, prop, "held").Active = false;
        var carry = Joint(body, "Carry", new(0, 0.08f, 0.32f));
        Accessory(carry, "Box", "held").Active = false;

        // The initializer runs before the outer Add, so the animator and anchors already exist
        // when the Figure joins the node.
        return node.Add(
            new Figure
            {
                Look = look,
                Animator = node.Add(new Animator(_animations.Get(look.Moves))),
                AlertAnchor = Joint(root, "pt_pos_circle", new(0, 1.9f, 0)),
                TrolleyAnchor = Joint(node, "Trolley", new(0, 0, 0.75f)),
                CarryAnchor = carry,
                HandAnchor = hand,
            }
        );

        // Mirrors a side through the sign: the thigh goes to x 0.095 or -0.095, and the arm's roll
        // is 7 or -7. Returns the arm so that a hand can be attached.
        Node AddSide(string side, float sign)
        {
            var thigh = Joint(root, $"Leg{side}", new(0.095f * sign, 0.5f, 0), _wardrobe.Dress("thigh", look));
            Joint(thigh, $"Shin{side}", new(0, -0.23f, 0), _wardrobe.Dress("shin", look));
            var arm = Joint(body, $"Arm{side}", new(0.255f * sign, 0.4f, 0), _wardrobe.Dress("arm", look));
            arm.Transform.LocalRotation = Transform.Euler(0, 0, 7 * sign);
            return arm;
        }

        // Joins kind and lower-case name into the model's name, so "held" and "Box" give held_box.
        // It sits at the parent's origin, so the model must be shaped around that joint.
        Node Accessory(Node parent, string name, string kind) =>
            Joint(parent, name, Vector3.Zero, _models.GetMesh($"{kind}_{name.ToLowerInvariant()}"));

        // Without a mesh the joint is a bare anchor. Colours go on the view and not into the mesh,
        // which lets looks of different colours share one.
        Node Joint(Node parent, string name, Vector3 position, Mesh? mesh = null)
        {
            var joint = parent.AddChild(name);
            joint.Transform.LocalPosition = position;
            if (mesh is not null)
                joint.Add(new MeshView(mesh) { Palette = look.Palette });
            return joint;
        }
    }
}
