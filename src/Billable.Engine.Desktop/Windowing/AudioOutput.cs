/*
 * Opens an SDL audio stream that pulls mono float samples from the mixer through the Feed
 * callback. The mixer reaches that native callback as a GCHandle, which must therefore outlive the
 * stream. Minimising destroys the stream, and restoring the window opens a new one on the same
 * handle.
 */
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Billable.Engine.Audio;
using Billable.Engine.Diagnostics;
using SDL;
using static SDL.SDL3;

namespace Billable.Engine.Desktop.Windowing;

/// <summary>Plays the mixer on the default device. With no device the game stays silent and is otherwise the same.</summary>
public sealed unsafe class AudioOutput : IDisposable
{
    private const int BlockSamples = 512;

    private readonly Application _application;
    private GCHandle<AudioMixer> _mixer;
    private SDL_AudioStream* _stream;

    public AudioOutput(AudioMixer mixer, Application application)
    {
        _mixer = new GCHandle<AudioMixer>(mixer);
        _application = application;
        // On failure nothing is subscribed, so a later restore does not try again. Dispose still
        // works, since removing an absent handler does nothing.
        if (!SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO) || !Open())
        {
            Log.Info($"Playing without sound: {SDL_GetError()}");
            return;
        }

        application.MinimisedChanged += OnMinimisedChanged;
    }

    public void Dispose()
    {
        _application.MinimisedChanged -= OnMinimisedChanged;
        // The stream goes before the handle, because Feed looks the mixer up through it.
        Close();
        _mixer.Dispose();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Feed(nint mixer, SDL_AudioStream* stream, int bytesWanted, int bytesInAll)
    {
        var block = stackalloc float[BlockSamples];
        // Whole blocks of 2048 bytes are sent, so a request is rounded up: 4800 bytes take three
        // blocks, 6144 bytes, and the stream keeps the surplus queued.
        for (; bytesWanted > 0; bytesWanted -= BlockSamples * sizeof(float))
        {
            GCHandle<AudioMixer>.FromIntPtr(mixer).Target.Fill(new Span<float>(block, BlockSamples));
            SDL_PutAudioStreamData(stream, (nint)block, BlockSamples * sizeof(float));
        }
    }

    // A device that is merely paused still wakes its thread for every block of silence.
    private void OnMinimisedChanged(bool minimised)
    {
        Close();
        if (!minimised && !Open())
            Log.Warning($"The sound did not come back: {SDL_GetError()}");
    }

    private bool Open()
    {
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_F32,
            channels = 1,
            freq = AudioMixer.SampleRate,
        };
        _stream = SDL_OpenAudioDeviceStream(
            SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK,
            &format,
            &Feed,
            GCHandle<AudioMixer>.ToIntPtr(_mixer)
        );
        if (_stream is null)
            return false;
        // SDL opens the device paused, so the mixer is connected before playback starts asking for
        // samples.
        _mixer.Target.Connect();
        return SDL_ResumeAudioStreamDevice(_stream);
    }

    private void Close()
    {
        if (_stream is not null)
            SDL_DestroyAudioStream(_stream);
        _stream = null;
    }
}
