/*
 * Builds one `AnimatorController` from a line of content files that runs from the oldest ancestor
 * to the youngest. `Read` declares the parameters of all files first, then adds the states, then
 * the transitions, since a state's speed parameter is checked against those already declared.
 * `ReadClip` makes each state's clip, laying its own tracks over those of an earlier state it
 * names with `Like`. The nested classes are the shapes the content is read into, and bad names or
 * times are thrown as errors that point to their origin.
 */
using System.Globalization;
using System.Numerics;
using Billable.Engine.Content;
using Billable.Engine.Tweens;

namespace Billable.Engine.Animation;

/// <summary>
/// Reads an animator's files and checks every name in them. The format is described in <c>docs/engine/animation.md</c>.
/// </summary>
internal static class ControllerReader
{
    private const float DefaultFade = 0.15f;

    public static AnimatorController Read(string name, IEnumerable<ContentNode> lineage)
    {
        var files = lineage.Select(file => file.As<AnimatorFile>()).ToList();
        var controller = new AnimatorController(name);
        foreach (var (parameter, declaration) in files.SelectMany(file => file.Parameters))
            Declare(controller, parameter, declaration);

        var clips = new Dictionary<string, AnimationClip>();
        foreach (var (stateName, entry) in files.SelectMany(file => file.States))
        {
            // `Like` is resolved before this state enters `clips`, so it reaches only states read
            // earlier. A younger file can therefore redefine a state and base it on the inherited
            // one of the same name.
            var clip = ReadClip(stateName, entry, entry.Like?.Resolve(clips, "earlier state"));
            clips[stateName] = clip;
            if (entry.SpeedParameter is { } speed && !controller.Parameters.ContainsKey(speed.Name))
                throw speed.Unknown("parameter");
            controller.State(
                new AnimatorState(stateName, clip)
                {
                    Speed = entry.Speed,
                    SpeedParameter = entry.SpeedParameter?.Name,
                    Fade = entry.Fade,
                }
            );
        }

        // The youngest file's transitions come first, so that they win over those it inherits.
        foreach (var transition in files.AsEnumerable().Reverse().SelectMany(file => file.Transitions))
            Connect(controller, transition);
        return controller;
    }

    private static void Declare(AnimatorController controller, string name, ContentNode declaration)
    {
        // A bare type such as `float` starts at 0; a map such as `float: 2` gives the type as its
        // first key and the initial value beside it. A trigger ignores that value.
        var (type, initial) = declaration.IsText ? (declaration.Reference, null) : declaration.Entries.First();
        _ = type.Name switch
        {
            "trigger" => controller.Trigger(name),
            "bool" => controller.Parameter(name, initial?.As<bool>() == true ? 1 : 0),
            "int" or "float" => controller.Parameter(name, initial?.As<float>() ?? 0),
            _ => throw type.Unknown("parameter type"),
        };
    }

    private static void Connect(AnimatorController controller, TransitionEntry entry)
    {
        // No `From` becomes a single null source, meaning any state; a list yields one transition
        // per name.
        var sources = entry.From switch
        {
            null => new string?[] { null },
            { IsList: true } list => list.As<string[]>(),
            var one => [one.Text],
        };
        try
        {
            foreach (var from in sources)
                controller.Transition(from, entry.To, entry.When, entry.AtEnd, entry.Fade);
        }
        catch (ArgumentException error)
        {
            // The message alone doesn't say where the entry stands, so it is rethrown with the
            // entry's origin.
            throw entry.Origin.Error(error.Message);
        }
    }

    private static AnimationClip ReadClip(string name, StateEntry entry, AnimationClip? like)
    {
        var own = entry.Tracks.Select(track => ReadTrack(track.Key, track.Value, entry.Ease)).ToList();
        // An own track replaces the inherited one for the same node and property whole; their keys
        // are not merged. Inherited tracks keep the ease they were read with.
        var inherited = like?.Tracks.Where(track =>
            !own.Exists(other => (other.NodeName, other.Property) == (track.NodeName, track.Property))
        );
        // Only length, looping, tracks and events fall back to `like`; speed and fade don't.
        // Events are taken over all or none, so an empty map clears the inherited ones.
        return new AnimationClip(name, entry.Length ?? like?.Length ?? 0, entry.Loop ?? like?.Loops ?? false)
        {
            Tracks = [.. inherited ?? [], .. own],
            Events =
                entry.Events?.Select(pair => (At: Fraction(pair.Key), pair.Value)).OrderBy(pair => pair.At).ToArray()
                ?? like?.Events
                ?? [],
        };
    }

    private static Track ReadTrack(Reference target, ContentNode keys, Ease ease)
    {
        // Exactly one dot is accepted, so `arm.rotation` splits into node `arm` and property
        // `Rotation`.
        if (
            target.Name.Split('.') is not [var node, var word]
            || !Enum.TryParse<TrackProperty>(word, ignoreCase: true, out var property)
        )
            throw target.Origin.Error($"'{target}' is not a node's position, rotation, scale or visible");
        (float At, Vector3)[] read = keys.IsMap
            ? [.. keys.Entries.Select(key => (Fraction(key.Key), Value(key.Value)))]
            : [(0, Value(keys))];
        // `Track.Sample` scans the keys in rising order and indexes the last one, so they must be
        // sorted and not empty.
        return read.Length > 0
            ? new Track(node, property, [.. read.OrderBy(key => key.At)], ease)
            : throw target.Origin.Error("a track needs a key");

        // Visibility is stored as 1 or 0 because `Joint` tests X; a scale written as plain `2`
        // becomes (2, 2, 2).
        Vector3 Value(ContentNode value) =>
            property switch
            {
                TrackProperty.Visible => new Vector3(value.As<bool>() ? 1 : 0),
                TrackProperty.Scale when value.IsText => new Vector3(value.As<float>()),
                _ => value.As<Vector3>(),
            };
    }

    /// <summary>
    /// The range test also turns away NaN, which satisfies no comparison.
    /// </summary>
    private static float Fraction(Reference time) =>
        float.TryParse(time.Name, CultureInfo.InvariantCulture, out var at) && at is >= 0 and <= 1
            ? at
            : throw time.Origin.Error($"'{time}' is not a time from 0 to 1");

    private sealed class AnimatorFile
    {
        public string? Extends { get; init; }

        public OrderedDictionary<string, ContentNode> Parameters { get; init; } = [];

        public OrderedDictionary<string, StateEntry> States { get; init; } = [];

        /// <summary>
        /// Order counts: `Read` reverses the files but not the entries within one.
        /// </summary>
        public List<TransitionEntry> Transitions { get; init; } = [];
    }

    private sealed class StateEntry
    {
        public Reference? Like { get; init; }

        public float? Length { get; init; }

        public bool? Loop { get; init; }

        public float Speed { get; init; } = 1;

        public Reference? SpeedParameter { get; init; }

        public float Fade { get; init; } = DefaultFade;

        public Ease Ease { get; init; } = Ease.InOutSine;

        public OrderedDictionary<Reference, ContentNode> Tracks { get; init; } = [];

        public OrderedDictionary<Reference, string>? Events { get; init; }
    }

    private sealed class TransitionEntry
    {
        public ContentOrigin Origin { get; init; }

        public ContentNode? From { get; init; }

        public required string To { get; init; }

        public string When { get; init; } = "";

        public bool AtEnd { get; init; }

        /// <summary>
        /// Null is passed on to the controller; `DefaultFade` applies to states only.
        /// </summary>
        public float? Fade { get; init; }
    }
}
