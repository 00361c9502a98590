namespace Ink;

/// <summary>One sound that is being heard.</summary>
sealed class Voice(Sound sound, float volume) : IDisposable
{
    IEnumerator<ArraySegment<float>>? bits;
    ArraySegment<float> bit = ArraySegment<float>.Empty;
    double position;
    float heardVolume = volume;
    volatile bool stopped;

    public Sound Sound => sound;
    public float Volume { get; set; } = volume;
    public bool Loops { get; init; }
    /// <summary>At 2 it is an octave higher and half as long.</summary>
    public float Pitch { get; init; } = 1;
    /// <summary>How long it takes to fall silent once it is stopped. At zero it still takes a few milliseconds, without a crack.</summary>
    public float FadeSeconds { get; init; }
    public bool Over { get; private set; }
    /// <summary>It goes on until somebody stops it.</summary>
    public bool Lasts => Loops && !stopped;

    public void Stop() => stopped = true;

    /// <summary>Adds what is heard now to the output, left and right in turn.</summary>
    public void AddTo(Span<float> output)
    {
        // Muted music stands still and costs nothing.
        if (!sound.Ready || (Loops && Volume == 0 && heardVolume == 0))
        {
            Over = stopped;
            return;
        }
        int frames = output.Length / 2;
        float target = stopped ? Math.Max(0, heardVolume - (frames / (FadeSeconds * Sound.Rate))) : Volume, step = (target - heardVolume) / frames;
        for (int i = 0; i < frames; i++)
        {
            int at = (int)position * 2;
            if (at >= bit.Count)
            {
                position -= bit.Count / 2;
                if (!Continue())
                {
                    Over = true;
                    return;
                }
                at = (int)position * 2;
            }
            int next = Math.Min(at + 2, bit.Count - 2);
            float between = (float)(position - (int)position);
            heardVolume += step;
            output[2 * i] += float.Lerp(bit[at], bit[next], between) * heardVolume;
            output[(2 * i) + 1] += float.Lerp(bit[at + 1], bit[next + 1], between) * heardVolume;
            position += Pitch;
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
        bit = bits.Current;
        return true;
    }

    public void Dispose()
    {
        bits?.Dispose();
        bits = null;
    }
}
