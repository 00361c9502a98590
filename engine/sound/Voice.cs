namespace Ink;

/// <summary>One sound that is being heard.</summary>
sealed class Voice(Sound sound, float volume, bool loops)
{
    int position;
    float heardVolume = volume;
    volatile bool stopped;

    public Sound Sound => sound;
    public float Volume { get; set; } = volume;
    public bool Over { get; private set; }

    /// <summary>Falls silent within the next few milliseconds, without a crack.</summary>
    public void Stop() => stopped = true;

    /// <summary>Adds what is heard now to the output, left and right in turn.</summary>
    public void AddTo(Span<float> output)
    {
        if (!sound.Ready && !stopped) return;
        short[] samples = sound.Samples;
        float target = stopped ? 0 : Volume, step = (target - heardVolume) / output.Length;
        for (int i = 0; i < output.Length; i++)
        {
            if (position == samples.Length)
            {
                position = 0;
                if (!loops || samples.Length == 0)
                {
                    Over = true;
                    return;
                }
            }
            heardVolume += step;
            output[i] += samples[position++] * heardVolume / short.MaxValue;
        }
        heardVolume = target;
        Over = stopped;
    }
}
