namespace Pexlor;

/// <summary>Files that can be fetched again.</summary>
public static class DownloadedFile
{
    /// <summary>Puts a file in place in one step and waits for the disk, so it is for workers. After a failure there is no file.</summary>
    public static bool Put(string path, byte[] content)
    {
        if (SafeFile.Write(path, content, keepBackup: false).Result)
        {
            return true;
        }

        // The writer would go on trying, and the file would turn up after its download had been reported as failed.
        SafeFile.Delete(path);
        return false;
    }
}
