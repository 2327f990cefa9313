using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>A component whose template element has content of its own. It is read when the whole tree stands, before anything wakes.</summary>
public interface ITemplateContent
{
    void Read(XElement element, Action<string> report);
}
