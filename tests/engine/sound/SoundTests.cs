/*
 * Listens to the mixed sound without a sound device and compares the samples. Tone writes a WAV
 * file of one constant value, so the volume of overlapping sounds can be added up by hand.
 * Windowless runs the program, and its Listen returns the next stretch of output, so successive
 * calls move on in time. Errors and started sounds are read from the same host.
 */
using Ink;
using NVorbis;

namespace 青砚山.检查;

public sealed class SoundTests : IDisposable
{
    /// <summary>
    /// Fields are set from top to bottom: the usual root must be read before the next line replaces
    /// it.
    /// </summary>
    readonly string usual = Resources.Root;
    readonly string folder = Resources.Root = Directory.CreateTempSubdirectory("ink-").FullName;
    readonly Windowless host;

    public SoundTests()
    {
        Scene.Define("empty", static () => { });
        host = new(typeof(SoundTests).Assembly, "empty");
    }

    public void Dispose()
    {
        host.Dispose();
        Resources.Root = usual;
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>A tone of one constant height: what is heard can be read off the samples.</summary>
    Sound Tone(string name, double seconds, float height)
    {
        int count = (int)(seconds * 44100);
        // The block closes the file before it is loaded; otherwise its end could still be in the
        // writer's buffer.
        using (var file = new BinaryWriter(File.Create(Path.Combine(folder, name + ".wav"))))
        {
            file.Write("RIFF"u8);
            // The size counts what follows it: 36 bytes of header and two per sample. For 0.1
            // seconds that is 4410 samples and 36 + 8820 = 8856.
            file.Write(36 + (count * 2));
            file.Write("WAVEfmt "u8);
            file.Write(16);
            // The casts choose how many bytes are written. Format 1 is plain PCM and the next 1 is
            // a single channel; as int either would shift the rest of the header.
            file.Write((short)1);
            file.Write((short)1);
            file.Write(44100);
            file.Write(44100 * 2);
            file.Write((short)2);
            file.Write((short)16);
            file.Write("data"u8);
            file.Write(count * 2);
            for (int i = 0; i < count; i++) file.Write((short)(height * short.MaxValue));
        }
        return Sound.Load(name)!;
    }

    SoundPlayer Player() => Scene.Add(new Node("player")).Add<SoundPlayer>();

    [Fact]
    public void Music_loops_under_overlapping_effects()
    {
        SoundPlayer music = Player();
        music.Sound = Tone("music", 0.1, 0.4f);
        music.Loops = true;
        music.Volume = 0.5f;
        music.Play();
        Sound effect = Tone("effect", 0.2, 0.2f);
        SoundPlayer effects = Player();
        effects.PlayOnce(effect);
        effects.PlayOnce(effect, 0.5f);

        // Music gives 0.4 * 0.5 = 0.2, the effects 0.2 and 0.1. The music lasts only 0.1 seconds,
        // so at 0.15 it is already in its second round.
        Assert.Equal(0.2 + 0.2 + 0.1, host.Listen(0.15)[^1], 3);
        // After 0.3 seconds both effects of 0.2 are over and the music is left alone.
        Assert.Equal(0.2, host.Listen(0.15)[^1], 3);
        music.Volume = 0;
        // A change of volume may take a moment to fade, so this stretch is not judged.
        host.Listen(0.01);
        Assert.Equal(0, host.Listen(0.01).Max());
        // Loud again before it is destroyed, so the silence below can only come from the
        // destruction.
        music.Volume = 1;
        music.Node.Destroy();
        host.Step();
        host.Listen(0.01);
        Assert.Equal(0, host.Listen(0.01).Max());
        Assert.Equal(["music", "effect", "effect"], host.Sounds);
    }

    [Fact]
    public void Damaged_sounds_are_named_in_the_log_and_silent()
    {
        File.WriteAllText(Path.Combine(folder, "a.wav"), "RIFF");
        File.WriteAllText(Path.Combine(folder, "b.ogg"), "OggS");
        SoundPlayer player = Player();
        player.PlayOnce(Sound.Load("a")!);
        player.PlayOnce(Sound.Load("b")!);
        // A missing file gives null, while the damaged ones can be handed to a player and do not
        // throw.
        Assert.Null(Sound.Load("c"));
        Assert.Equal(0, host.Listen(0.01).Max());
        Assert.Contains(host.Errors, static line => line.Contains("a.wav"));
        Assert.Contains(host.Errors, static line => line.Contains("b.ogg"));
    }

    [Fact]
    public void Many_sounds_at_once_do_not_crack()
    {
        Sound loud = Tone("loud", 0.2, 0.9f);
        for (int i = 0; i < 20; i++) Player().PlayOnce(loud);
        // Simply added, twenty tones of 0.9 would make 18. The mix has to stay below 1 and still
        // be loud.
        Assert.InRange(host.Listen(0.1).Max(), 0.8f, 0.89f);
    }

    [Fact]
    public void The_games_own_music_begins_again_without_a_gap()
    {
        const string Music = "音乐/背景音乐/背景音乐_1";
        Resources.Root = usual;
        using var file = new VorbisReader(Path.Combine(usual, Music + ".ogg"));
        SoundPlayer player = Player();
        player.Sound = Sound.Load(Music);
        player.Loops = true;
        player.Play();
        float[] beginning = host.Listen(1);
        // With the second already heard this plays the piece once to its end. The next second
        // equals the first only if the length is a whole number of seconds.
        for (int second = 1; second < file.TotalTime.TotalSeconds; second++) host.Listen(1);
        Assert.Equal(beginning, host.Listen(1));
        // Two silent stretches would be equal as well, so the beginning must be audible.
        Assert.InRange(beginning.Max(), 0.05f, 1);
        Assert.Empty(host.Log);
    }
}
