namespace Ink;

/// <summary>All that is heard at the moment, added up for the loudspeaker.</summary>
static class Mixer
{
    /// <summary>More short sounds at once are only noise.</summary>
    const int MostVoices = 24;

    /// <summary>What is louder than this is pressed together, so that no sum of sounds ever cracks.</summary>
    const float Knee = 0.7f, Loudest = 0.87f;

    static readonly List<Voice> voices = [];

    /// <summary>A sound begins; its path and volume are given.</summary>
    public static event Action<string, float>? Started;

    public static Voice Play(Voice voice)
    {
        Started?.Invoke(voice.Sound.Path, voice.Volume);
        lock (voices)
            if (voice.Loops || voices.Count < MostVoices) voices.Add(voice);
        return voice;
    }

    public static void Clear()
    {
        lock (voices)
        {
            foreach (Voice voice in voices) voice.Dispose();
            voices.Clear();
        }
    }

    /// <summary>What began while nobody could hear it is over; only what loops still plays.</summary>
    public static void LeavePast()
    {
        lock (voices) voices.RemoveAll(static voice => !voice.Lasts);
    }

    /// <summary>Until everything that was started can be heard.</summary>
    public static void WaitForSounds()
    {
        lock (voices)
            foreach (Voice voice in voices) voice.Sound.Wait();
    }

    /// <summary>Fills the output with the next samples, left and right in turn.</summary>
    public static void Mix(Span<float> output)
    {
        output.Clear();
        lock (voices)
        {
            foreach (Voice voice in voices)
            {
                voice.AddTo(output);
                if (voice.Over) voice.Dispose();
            }
            voices.RemoveAll(static voice => voice.Over);
        }
        foreach (ref float sample in output)
            if (MathF.Abs(sample) > Knee) sample = MathF.CopySign(Knee + ((Loudest - Knee) * MathF.Tanh((MathF.Abs(sample) - Knee) / (Loudest - Knee))), sample);
    }
}
