using System.Xml.Linq;

namespace Pexlor;

/// <summary>The account that this device is signed in with, kept in an encrypted file between runs.</summary>
public sealed record SignIn(AccountCode Code, string Name)
{
    public const string FileName = "Account.xml";

    /// <summary>None when nobody is signed in, or the file is beyond repair.</summary>
    public static SignIn? Load() =>
        XMLParser.ParseXML(FileName, XMLParser.FileLocation.PersistantResource, isEncrypted: true, document => From(document) is not null) is { } stored ? From(stored) : null;

    public static void Forget() => SafeFile.Delete(FileName);

    public void Save() => XMLParser.SaveXML(new(new XElement("Account", new XAttribute("Code", Code.Reveal()), new XAttribute("Name", Name))), FileName, doEncrypt: true);

    private static SignIn? From(XDocument document) =>
        AccountCode.Parse((string?)document.Root?.Attribute("Code") ?? "") is { } code ? new(code, (string?)document.Root?.Attribute("Name") ?? "") : null;
}
