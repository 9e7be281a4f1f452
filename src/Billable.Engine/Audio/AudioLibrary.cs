/*
 * Reads the instruments and sound recipes once, when a clip is first asked for, and serves the
 * resulting `AudioClip` objects by name or by folder. Building the `Catalogue` works out each
 * clip's length from its `Score`, but leaves the costly rendering to the clip itself.
 */
using Billable.Engine.Audio.Synthesis;
using Billable.Engine.Content;

namespace Billable.Engine.Audio;

/// <summary>Every clip by name: the recipes under <c>audio/effects</c> and <c>audio/music</c>, read on first use.</summary>
public sealed class AudioLibrary(ContentFolder content)
{
    public IReadOnlyList<AudioClip> Effects => Clips.Effects;

    public IReadOnlyList<AudioClip> Songs => Clips.Songs;

    private Catalogue Clips => field ??= content.Shared(static folder => new Catalogue(folder));

    public AudioClip this[string name] => Find(name) ?? throw new KeyNotFoundException($"There is no audio clip named '{name}'.");

    public AudioClip? Find(string name) => Clips.ByName.GetValueOrDefault(name);

    private sealed class Catalogue
    {
        private const string InstrumentsFile = "audio/instruments.yaml";

        private readonly ContentFolder _content;
        private readonly IReadOnlyDictionary<string, Instrument> _instruments;

        public Catalogue(ContentFolder content)
        {
            _content = content;
            // Must be set before `Read` runs, as every `Score` is built with it. Without the file
            // the set is empty.
            _instruments = content.Exists(InstrumentsFile) ? content.Load<Dictionary<string, Instrument>>(InstrumentsFile) : [];
            Effects = Read("audio/effects");
            Songs = Read("audio/music");
        }

        /// <summary>
        /// Filled by both `Read` calls, so an effect and a song can't share a name.
        /// </summary>
        public Dictionary<string, AudioClip> ByName { get; } = [];

        public List<AudioClip> Effects { get; }

        public List<AudioClip> Songs { get; }

        private List<AudioClip> Read(string folder)
        {
            var clips = new List<AudioClip>();
            foreach (var (name, recipe) in _content.List(folder).SelectMany(_content.Load<OrderedDictionary<string, Recipe>>))
            {
                var score = new Score(recipe, _instruments);
                // The lambda keeps `score` alive and runs only when the clip's samples are first
                // read.
                clips.Add(new AudioClip(name, score.Length, () => Synthesiser.Render(score)));
                if (!ByName.TryAdd(name, clips[^1]))
                    throw recipe.Origin.Error($"a second clip is named '{name}'");
            }

            return clips;
        }
    }
}
