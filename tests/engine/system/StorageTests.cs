/*
 * Checks that preferences, the log and saved files survive restarts, damage and files held by
 * others. Folders.Data points to a temporary folder during a test. Preferences keeps its values in
 * memory and writes them apart from the caller, so Settle is needed before the folder changes or a
 * file is judged. ReadPreferencesAgain plays a restart by making it forget what it holds.
 */
using Ink;

namespace 青砚山.检查;

public sealed class StorageTests : IDisposable
{
    /// <summary>
    /// Must stand above the next field, whose initialiser replaces the folder.
    /// </summary>
    readonly string formerData = Folders.Data;
    readonly string data = Folders.Data = Directory.CreateTempSubdirectory("ink-").FullName;

    public void Dispose()
    {
        // Pending writes have to finish while the folder still exists and is the current one.
        Preferences.Settle();
        Folders.Data = formerData;
        Directory.Delete(data, recursive: true);
    }

    /// <summary>As the next start of the program finds them.</summary>
    void ReadPreferencesAgain()
    {
        Preferences.Settle();
        Folders.Data = formerData;
        // Asking while another folder is set makes Preferences load from there and drop its
        // values. After switching back, the next question reads the file in the test's folder.
        Preferences.Has("");
        Folders.Data = data;
    }

    [Fact]
    public void Preferences_last_and_of_many_saves_the_last_one_counts()
    {
        Preferences.Set("网名", "青砚\n\"山\"");
        Preferences.Set("number", int.MinValue);
        for (int i = 0; i <= 300; i++)
        {
            // The last round gives 300 / 300 * 0.7 = 0.7 exactly. An earlier write that finished
            // late would leave a smaller number.
            Preferences.Set("volume", i / 300f * 0.7f);
            Preferences.Save();
        }
        // Set after the last Save, so it must be gone after the restart, although Settle runs in
        // between.
        Preferences.Set("never saved", 1);
        ReadPreferencesAgain();
        Assert.Equal("青砚\n\"山\"", Preferences.Text("网名"));
        Assert.Equal(int.MinValue, Preferences.Int("number"));
        Assert.Equal(0.7f, Preferences.Float("volume"));
        Assert.Equal(1f, Preferences.Float("never saved", 1));
        Assert.False(Preferences.Has("never saved"));
    }

    [Fact]
    public void Damaged_preferences_start_afresh_and_can_be_saved_again()
    {
        // The text breaks off in the middle, as after an interrupted write. Reading gives the
        // default, and the next Save has to replace the file.
        File.WriteAllText(Path.Combine(data, "preferences.json"), "{\"volume\": ");
        Assert.Equal(1f, Preferences.Float("volume", 1));
        Preferences.Set("volume", 0.5f);
        Preferences.Save();
        ReadPreferencesAgain();
        Assert.Equal(0.5f, Preferences.Float("volume"));
    }

    [Fact]
    public void Preferences_that_another_program_holds_are_waited_for_and_never_replaced()
    {
        Preferences.Set("consent", 1);
        Preferences.Save();
        ReadPreferencesAgain();
        // Opened without sharing, the file cannot be read. An exception is wanted here, not the
        // default 0: a caller that took 0 for the answer could save it over the real value.
        using (new FileStream(Path.Combine(data, "preferences.json"), FileMode.Open, FileAccess.Read, FileShare.None))
            Assert.Throws<IOException>(static () => Preferences.Int("consent"));
        Assert.Equal(1, Preferences.Int("consent"));
    }

    [Fact]
    public void Preferences_that_could_not_be_written_are_written_when_the_program_ends()
    {
        string obstacle = Path.Combine(data, "preferences.json.new");
        // A directory under this name keeps the new file from being created, so the first Settle
        // cannot write. The value has to stay pending until the Settle inside
        // ReadPreferencesAgain, when the way is free.
        Directory.CreateDirectory(obstacle);
        Preferences.Set("volume", 0.5f);
        Preferences.Save();
        Preferences.Settle();
        Directory.Delete(obstacle);
        ReadPreferencesAgain();
        Assert.Equal(0.5f, Preferences.Float("volume"));
    }

    [Fact]
    public void The_log_can_be_read_while_it_is_open_and_the_run_before_is_kept()
    {
        LogFile.Open();
        for (int i = 0; i < 4; i++) Log.Info("第{0}章", 1);
        Log.Error("坏了 {0}", 2.5);
        // Four equal lines become one and a count of three more. No Flush comes before this, so
        // the error itself must have brought the lines to the file.
        Assert.Matches(@"^\d{4}-\d\d-\d\d \d\d:\d\d:\d\d\.\d{3} I 第1章\n.* I \(3 times more\)\n.* E 坏了 2\.5\n$", ReadLog());
        LogFile.Close();

        // Opening again moves the former log to the previous name and begins an empty one.
        LogFile.Open();
        Log.Info("新的一局");
        LogFile.Flush();
        Assert.DoesNotContain("第1章", ReadLog());
        LogFile.Close();
        Assert.Contains("第1章", File.ReadAllText(Path.Combine(data, "player-previous.log")));

        static string ReadLog()
        {
            // The log is still open for writing, so the reader has to allow that with ReadWrite
            // sharing; File.ReadAllText would not.
            using var reader = new StreamReader(new FileStream(LogFile.Path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            return reader.ReadToEnd();
        }
    }

    [Fact]
    public void A_file_that_a_scanner_holds_for_a_moment_is_written_all_the_same()
    {
        string file = Path.Combine(data, "save");
        var held = new FileStream(file, FileMode.Create, FileAccess.ReadWrite, FileShare.None);
        new Thread(() =>
        {
            Thread.Sleep(20);
            held.Dispose();
        }).Start();
        // The file is still locked when this starts, so the write has to try again until the other
        // thread lets go after about 20 milliseconds.
        Disk.Write(file, "new"u8);
        Assert.Equal("new", File.ReadAllText(file));
    }

    [Fact]
    public void A_file_that_comes_back_from_a_disc_marked_read_only_is_written_again()
    {
        string file = Path.Combine(data, "save");
        File.WriteAllText(file, "old");
        File.SetAttributes(file, FileAttributes.ReadOnly);
        Disk.Write(file, "new"u8);
        // The mark is removed along with the old content, so later writes meet no obstacle.
        Assert.Equal(("new", false), (File.ReadAllText(file), new FileInfo(file).IsReadOnly));
    }

    [Fact]
    public void A_link_is_replaced_and_the_read_only_file_behind_it_stays_as_it_is()
    {
        if (OperatingSystem.IsWindows()) return; // There only an administrator makes links.
        string kept = Path.Combine(data, "kept"), file = Path.Combine(data, "save");
        File.WriteAllText(kept, "old");
        File.SetAttributes(kept, FileAttributes.ReadOnly);
        File.CreateSymbolicLink(file, kept);
        // Writing through the link would change the kept file. Here the link gives way to an
        // ordinary file, and the old content and the mark behind it stay.
        Disk.Renew(file, "new"u8);
        Assert.Equal(("new", "old", true), (File.ReadAllText(file), File.ReadAllText(kept), new FileInfo(kept).IsReadOnly));
    }

    [Fact]
    public async Task Numbers_are_written_one_way_on_every_thread()
    {
        // These formats follow the current culture: other ones use a comma for decimals, and the
        // invariant one puts a space before the percent sign.
        string Write() => $"{1234567.891:N1} {0.15:P0} {-0.5f} {1e-3:0.###}";
        Assert.Equal("1,234,567.9 15% -0.5 0.001", Write());
        // The same text must come from a pool thread, not just from the one the test runs on.
        Assert.Equal(Write(), await Task.Run(Write));
    }
}
