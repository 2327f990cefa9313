using System.Text;
using System.Xml;
using System.Xml.Linq;
using ReadState = Pexlor.Engine.ReadState;

namespace Pexlor;

/// <summary>Loads XML documents from the package or the persistent folder, and saves them safely, plain or encrypted.</summary>
public static class XMLParser
{
    public enum FileLocation
    {
        ApplicationResource = 1,
        PersistantResource = 2,
    }

    /// <summary>The document, or null when there is none. A damaged file is set aside and its previous copy read.</summary>
    /// <param name="isWhole">The caller's own check of a saved document; one that fails it counts as damaged.</param>
    public static XDocument? ParseXML(string path, FileLocation location, bool isEncrypted = false, Func<XDocument, bool>? isWhole = null) => location switch
    {
        FileLocation.ApplicationResource => ReadPackaged(path),
        FileLocation.PersistantResource => ReadSaved(path, isEncrypted, isWhole, out _),
        _ => null,
    };

    /// <summary>An encrypted document of the player's, and what became of it if it was damaged.</summary>
    public static XDocument? ParseSaved(string path, out ReadState state) => ReadSaved(path, isEncrypted: true, isWhole: null, out state);

    public static bool FileExists(string path, FileLocation location) =>
        location == FileLocation.ApplicationResource || (location == FileLocation.PersistantResource && SafeFile.Exists(path));

    /// <summary>Hands the document to the writer; the task says whether the file stands.</summary>
    public static Task<bool> SaveXML(XDocument document, string fileName, bool doEncrypt = false)
    {
        if (!doEncrypt)
        {
            return SafeFile.Write(fileName, TextOf(document));
        }

        SaveKey.Keep();
        return SafeFile.Write(fileName, DataEncryptor.Encrypt(TextOf(document)));
    }

    /// <summary>Saves encrypted, and leaves even the making of the document to the writer thread; it must come from a snapshot.</summary>
    public static Task<bool> SaveXMLLazily(Func<XDocument> makeDocument, string fileName)
    {
        // Asked for here, so that a new key reaches the disk before the first file that needs it.
        var key = SaveKey.Keep();
        return SafeFile.WriteLazily(fileName, () => Encoding.UTF8.GetBytes(DataEncryptor.Encrypt(TextOf(makeDocument()), key)));
    }

    /// <summary>The document as text. Names come from players, tables and pasted text, and one character that XML cannot carry must not keep a whole file from being saved.</summary>
    private static string TextOf(XDocument document)
    {
        try
        {
            return document.ToString();
        }
        catch (ArgumentException)
        {
            document.Descendants().Attributes().ToList().ForEach(attribute => attribute.Value = Writable(attribute.Value));
            document.DescendantNodes().OfType<XText>().ToList().ForEach(text => text.Value = Writable(text.Value));
            return document.ToString();
        }
    }

    private static string Writable(string text) =>
        string.Concat(text.EnumerateRunes().Where(rune => !rune.IsBmp || XmlConvert.IsXmlChar((char)rune.Value)));

    private static XDocument? ReadPackaged(string path)
    {
        try
        {
            return Packaged.ReadText(path) is { } text ? XDocument.Parse(text) : null;
        }
        catch (XmlException error)
        {
            Log.Warn($"The packaged document {path} is not well-formed.", error);
            return null;
        }
    }

    private static XDocument? ReadSaved(string path, bool isEncrypted, Func<XDocument, bool>? isWhole, out ReadState state)
    {
        // An encrypted file is decrypted even when the caller did not ask for it: it is sound, and must not be set aside.
        var wasEncrypted = false;
        var read = SafeFile.Read(path, text =>
        {
            var plain = DataEncryptor.Decrypt(text);
            wasEncrypted = plain != text;
            var document = XDocument.Parse(plain);
            return isWhole?.Invoke(document) == false ? null : document;
        });
        state = read.State;
        return wasEncrypted && !isEncrypted ? null : read.Value;
    }
}
