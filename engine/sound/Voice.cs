namespace Ink;

/// <summary>One sound that is being heard.</summary>
sealed class Voice(Sound sound, float volume, bool loops)
{
    IEnumerator<ArraySegment<short>>? playing;
    ArraySegment<short> stretch = [];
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
        float target = stopped ? 0 : Volume, step = (target - heardVolume) / output.Length;
        for (int i = 0; i < output.Length; i++)
        {
            if (position == stretch.Count && !GoOn())
            {
                Over = true;
                return;
            }
            heardVolume += step;
            output[i] += stretch[position++] * heardVolume / short.MaxValue;
        }
        heardVolume = target;
        Over = stopped;
    }

    /// <summary>To the next stretch, or to the beginning again.</summary>
    bool GoOn()
    {
        position = 0;
        bool begins = playing == null;
        playing ??= sound.Play();
        if (playing.MoveNext()) stretch = playing.Current;
        else
        {
            playing.Dispose();
            playing = null;
            return !begins && loops && GoOn();
        }
        return stretch.Count > 0;
    }
}
