namespace Ink;

/// <summary>One sound that is being heard.</summary>
sealed class Voice(Sound sound, float volume) : IDisposable
{
    IEnumerator<ArraySegment<float>>? bits;
    ArraySegment<float> bit = ArraySegment<float>.Empty;
    int position;
    float heardVolume = volume;
    volatile bool stopped;

    public Sound Sound => sound;
    public float Volume { get; set; } = volume;
    public bool Loops { get; init; }
    /// <summary>How long it takes to fall silent once it is stopped. At zero it still takes a few milliseconds, without a crack.</summary>
    public float FadeSeconds { get; init; }
    public bool Over { get; private set; }

    public void Stop() => stopped = true;

    /// <summary>Adds what is heard now to the output, left and right in turn.</summary>
    public void AddTo(Span<float> output)
    {
        if (!sound.Ready)
        {
            Over = stopped;
            return;
        }
        int frames = output.Length / 2;
        float target = stopped ? Math.Max(0, heardVolume - (frames / (FadeSeconds * Sound.Rate))) : Volume, step = (target - heardVolume) / frames;
        for (int i = 0; i < frames; i++)
        {
            if (position == bit.Count && !Continue())
            {
                Over = true;
                return;
            }
            heardVolume += step;
            output[2 * i] += bit[position++] * heardVolume;
            output[(2 * i) + 1] += bit[position++] * heardVolume;
        }
        heardVolume = target;
        Over = stopped && target == 0;
    }

    /// <summary>Takes up the next bit, after the last one perhaps the first again.</summary>
    bool Continue()
    {
        bool begins = bits == null;
        bits ??= sound.Bits().GetEnumerator();
        if (!bits.MoveNext())
        {
            Dispose();
            return Loops && !begins && Continue();
        }
        (bit, position) = (bits.Current, 0);
        return true;
    }

    public void Dispose()
    {
        bits?.Dispose();
        bits = null;
    }
}
