using System.Xml.Linq;

namespace Pexlor;

/// <summary>One encrypted file of the profile, with the packaged document that a new player starts from.</summary>
/// <param name="check">Throws for a document that cannot be used, which brings the backup into play.</param>
internal sealed class ProfileFile(string name, Action<XDocument> check)
{
    public XDocument Packaged() => XDocument.Parse(Engine.Packaged.ReadText($"DataFiles/{name}")!);

    /// <summary>The newest usable copy, else the packaged document. Damaged copies are set aside, never overwritten.</summary>
    public XDocument Load(out ReadState state)
    {
        var read = SafeFile.Read(name, text =>
        {
            var document = XDocument.Parse(DataEncryptor.Decrypt(text));
            check(document);
            return document;
        });
        state = read.State;
        return read.Value ?? Packaged();
    }

    public void Save(XDocument document) => XMLParser.SaveXML(document, name, doEncrypt: true);
}
