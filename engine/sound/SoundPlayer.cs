namespace Ink;

/// <summary>Plays one sound of its own, looping if wanted, and any number of short ones over it. Silent once its node is destroyed.</summary>
public sealed class SoundPlayer : Behaviour
{
    Voice? voice;
    float volume = 1;

    /// <summary>What <see cref="Play"/> plays.</summary>
    public Sound? Sound { get; set; }
    public bool Loops { get; set; }
    /// <summary>How slowly it falls silent when it is stopped or begins anew.</summary>
    public float FadeSeconds { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = Math.Clamp(value, 0, 1);
            voice?.Volume = volume;
        }
    }

    /// <summary>From the beginning, whatever it was playing.</summary>
    public void Play()
    {
        Stop();
        if (Sound != null) voice = Mixer.Play(new(Sound, volume) { Loops = Loops, FadeSeconds = FadeSeconds });
    }

    public void Stop()
    {
        voice?.Stop();
        voice = null;
    }

    /// <summary>A short sound over whatever is heard already. At a pitch of 2 it is an octave higher.</summary>
    public void PlayOnce(Sound sound, float volume = 1, float pitch = 1) => Mixer.Play(new(sound, this.volume * Math.Clamp(volume, 0, 1)) { Pitch = pitch });

    protected override void OnDestroyed() => Stop();
}
