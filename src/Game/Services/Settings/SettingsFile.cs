namespace Pexlor;

/// <summary>Reads a file of "key = value" lines, in which lines that begin with '#' are comments.</summary>
internal static class SettingsFile
{
    /// <summary>The file's values; none when it is missing or unreadable.</summary>
    public static Dictionary<string, string> Read(string path)
    {
        var values = new Dictionary<string, string>();
        try
        {
            foreach (var line in File.Exists(path) ? File.ReadAllLines(path) : [])
            {
                var parts = line.Split('=', 2, StringSplitOptions.TrimEntries);
                if (parts is [""] || parts[0].StartsWith('#'))
                {
                    continue;
                }

                if (parts is [var key, var value])
                {
                    values[key] = value.Trim('"');
                }
                else
                {
                    Log.Warn($"{path}: \"{line}\" is not of the form key = value.");
                }
            }
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Warn($"{path} could not be read.", error);
        }

        return values;
    }
}
