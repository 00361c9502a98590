using System.Globalization;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Ink;

/// <summary>A few small values of this machine, by key: volumes, chosen options. They are no part of any save.</summary>
public static class Preferences
{
    static readonly JsonSerializerOptions plain = new() { WriteIndented = true, NewLine = "\n", Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };
    static readonly Lock gate = new();
    static Dictionary<string, string> values = [];
    static string? folder;
    static (string File, string Text)? waiting;
    static Task writing = Task.CompletedTask;
    static bool busy;

    static string FileOf(string folder) => Path.Combine(folder, "preferences.json");

    static Dictionary<string, string> Values
    {
        get
        {
            if (folder == Folders.Data) return values;
            Settle();
            values = Load(FileOf(Folders.Data));
            folder = Folders.Data;
            return values;
        }
    }

    public static bool Has(string key) => Values.ContainsKey(key);
    public static string Text(string key, string otherwise = "") => Values.GetValueOrDefault(key, otherwise);
    public static int Int(string key, int otherwise = 0) => int.TryParse(Text(key), CultureInfo.InvariantCulture, out int value) ? value : otherwise;
    public static float Float(string key, float otherwise = 0) => float.TryParse(Text(key), CultureInfo.InvariantCulture, out float value) ? value : otherwise;

    public static void Set(string key, string value) => Values[key] = value;
    public static void Set(string key, int value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Set(string key, float value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
    public static void Delete(string key) => Values.Remove(key);

    /// <summary>Brings the values to disk now, beside the running frame. Of many calls in a row the last one counts.</summary>
    public static void Save()
    {
        string text = JsonSerializer.Serialize(Values, plain);
        lock (gate) waiting = (FileOf(folder!), text);
        Begin();
    }

    /// <summary>Waits until everything that was saved is on disk. What found no room there before, or a file that was held, is tried again.</summary>
    public static void Settle()
    {
        Begin();
        writing.Wait();
    }

    static void Begin()
    {
        lock (gate)
        {
            if (busy || waiting == null) return;
            busy = true;
            writing = Task.Run(Write);
        }
    }

    static void Write()
    {
        while (true)
        {
            string file, text;
            lock (gate)
            {
                busy = waiting != null;
                if (waiting == null) return;
                (file, text) = waiting.Value;
                waiting = null;
            }
            // Not by the steps of Disk: a check that cuts the power there means the saves.
            try
            {
                string aside = file + ".new";
                Disk.LetChange(aside);
                using (var stream = new FileStream(aside, FileMode.Create))
                {
                    stream.Write(System.Text.Encoding.UTF8.GetBytes(text));
                    stream.Flush(flushToDisk: true);
                }
                Disk.LetChange(file);
                Disk.Patiently(() => File.Move(aside, file, overwrite: true));
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Error("Preferences are not saved: {0}", error.Message);
                lock (gate)
                {
                    if (waiting != null) continue;
                    (waiting, busy) = ((file, text), false);
                    return;
                }
            }
        }
    }

    /// <summary>Throws while another program holds the file: what is in it would be lost with the next save.</summary>
    static Dictionary<string, string> Load(string file)
    {
        if (!File.Exists(file)) return [];
        try { return JsonSerializer.Deserialize<Dictionary<string, string>>(Disk.Read(file)) ?? []; }
        catch (Exception error) when (error is JsonException or IOException or UnauthorizedAccessException && !DiskTrouble.IsHeld(error))
        {
            Log.Error("{0} cannot be read, the preferences start afresh: {1}", file, error.Message);
            return [];
        }
    }
}
