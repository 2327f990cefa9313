using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>The catalogue's names travel in English; this table, made of the string tables, gives them in every other language.</summary>
internal static class NameTable
{
    public const string FileName = "CategoryLocalization.xml";
    public const string Resource = $"DataFiles/{FileName}";

    public static void Write()
    {
        // The attributes are named as the game spells the codes, which is not always in capitals.
        var tables = XElement.Load(Path.Combine(Command.ResourceFolder, "Locale.xml")).Elements().Attributes("languageLocale")
            .Select(code => (Code: code.Value, new TableFile(code.Value).Texts))
            .ToList();
        var names = Stock.Titles().Keys.Order(StringComparer.Ordinal).Select(id =>
            new XElement("string", tables.Where(table => table.Texts.ContainsKey(id)).Select(table => new XAttribute(table.Code, table.Texts[id]))));
        PictureFiles.SaveXml(new XElement("resources", names), Path.Combine(Command.ResourceFolder, Resource));
    }
}
