using System.Globalization;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>When the player last sent each friend a gift or a wish. One of each is allowed on a calendar day.</summary>
public sealed class RequestLog
{
    public const string FbData_XML_Name = "FacebookData.xml";

    private const string Entry = "FBReqData";
    private const string TimeForm = "M/d/yyyy h:mm:ss tt";

    private XDocument? xdoc_fbData;

    private XElement Root => (xdoc_fbData ??= XMLParser.ParseXML(FbData_XML_Name, XMLParser.FileLocation.PersistantResource) ?? Blank()).Root!;

    /// <summary>Also when the clock was ahead at the time, or one wrong date would shut a friend out for as long.</summary>
    public static bool IsDayChanged(DateTime current, DateTime previous) =>
        PlayDay.IsNew(DateOnly.FromDateTime(previous), DateOnly.FromDateTime(current));

    public bool Allows(string meId, string fbId, string data) => IsDayChanged(PlayDay.Now, Get_RequestTimeStamp(meId, fbId, data));

    /// <summary>The earliest time there is when the log has no such entry, or none that can be read.</summary>
    public DateTime Get_RequestTimeStamp(string meId, string fbId, string data) =>
        Find(meId, fbId, data).Select(StampOf).DefaultIfEmpty().First();

    public void Insert_FBAppRequestNode(string meId, string fbId, string data)
    {
        Find(meId, fbId, data).Remove();
        Root.Add(new XElement(
            Entry,
            new XAttribute("MeId", meId),
            new XAttribute("FbId", fbId),
            new XAttribute("Data", data),
            new XAttribute("TimeStamp", PlayDay.Now.ToString(TimeForm, CultureInfo.InvariantCulture))));
        Save();
    }

    public void RemoveOutdated()
    {
        if (Root.Elements(Entry).Where(entry => IsDayChanged(PlayDay.Now, StampOf(entry))).ToList() is { Count: > 0 } outdated)
        {
            outdated.Remove();
            Save();
        }
    }

    public void Clear()
    {
        xdoc_fbData = Blank();
        Save();
    }

    private static XDocument Blank() => XMLParser.ParseXML("DataFiles/FacebookData", XMLParser.FileLocation.ApplicationResource)!;

    private static DateTime StampOf(XElement entry) =>
        DateTime.TryParse((string?)entry.Attribute("TimeStamp"), CultureInfo.InvariantCulture, out var stamp) ? stamp : DateTime.MinValue;

    private IEnumerable<XElement> Find(string meId, string fbId, string data) =>
        Root.Elements(Entry).Where(entry => ((string?)entry.Attribute("MeId"), (string?)entry.Attribute("FbId"), (string?)entry.Attribute("Data")) == (meId, fbId, data));

    private void Save() => XMLParser.SaveXML(Root.Document!, FbData_XML_Name);
}
