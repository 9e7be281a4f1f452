namespace Billable.Engine.Audio;

/// <summary>
/// A named mono sound. Its length is known at once; its samples are made only when something needs to hear them.
/// </summary>
public sealed class AudioClip(string name, float length, Func<short[]> render)
{
    private readonly Lazy<short[]> _samples = new(render);
    private int _requested;

    public string Name => name;

    /// <summary>In seconds, at normal pitch.</summary>
    public float Length => length;

    /// <summary>At <see cref="AudioMixer.SampleRate"/>. The first read blocks while they are made.</summary>
    public short[] Samples => _samples.Value;

    internal bool IsReady => _samples.IsValueCreated;

    /// <summary>Starts making the samples on a worker thread.</summary>
    public void Prepare()
    {
        if (Interlocked.Exchange(ref _requested, 1) == 0)
            ThreadPool.QueueUserWorkItem(static clip => _ = clip.Samples, this, preferLocal: false);
    }

    public override string ToString() => name;
}
