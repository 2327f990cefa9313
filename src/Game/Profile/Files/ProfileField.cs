/*
 * Carries one property between UserProfileData and the attribute of its XML element, using
 * reflection and the property's type to choose the conversion. Read and Write both use the
 * invariant culture, so a file reads the same under any language setting.
 */
using System.Globalization;
using System.Reflection;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>Ties one property of <see cref="UserProfileData"/> to its element in the profile file.</summary>
/// <param name="fallback">What an empty or unreadable number reads as.</param>
/// <param name="whenAbsent">The value for files written before the element existed.</param>
internal sealed class ProfileField(string name, string? element = null, int fallback = 0, string whenAbsent = "")
{
    private const string Value = "value";

    /// <summary>
    /// The name must be that of a public property; GetProperty answers null for another, and the
    /// first read or write would then fail.
    /// </summary>
    private readonly PropertyInfo property = typeof(UserProfileData).GetProperty(name)!;
    private readonly XName elementName = element ?? name;

    public bool IsIn(XElement root) => root.Element(elementName) is not null;

    /// <summary>
    /// A missing attribute counts like a missing element, but an empty one is a value of its own
    /// and does not bring in whenAbsent.
    /// </summary>
    public void Read(XElement root, UserProfileData data) =>
        property.SetValue(data, Parse((string?)root.Element(elementName)?.Attribute(Value) ?? whenAbsent));

    public void Write(UserProfileData data, XElement root)
    {
        // An existing element is reused, which keeps its place and its other attributes.
        if (root.Element(elementName) is not { } child)
        {
            child = new XElement(elementName);
            root.Add(child);
        }

        child.SetAttributeValue(Value, Convert.ToString(property.GetValue(data), CultureInfo.InvariantCulture) ?? "");
    }

    private object Parse(string text)
    {
        if (property.PropertyType == typeof(int))
        {
            // Text such as "12.5" or "3000000000" is no int and gives the fallback.
            return int.TryParse(text, CultureInfo.InvariantCulture, out var whole) ? whole : fallback;
        }

        if (property.PropertyType == typeof(float))
        {
            var isNumber = float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var real);
            // NaN and infinities can parse as floats, so they are turned away separately. The
            // conditional widens the int fallback to float, which the property needs.
            return isNumber && float.IsFinite(real) ? real : fallback;
        }

        // Text is returned as it is, so a property of a type other than int or float has to be a
        // string.
        return text;
    }
}
