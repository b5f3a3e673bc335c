using System.Xml;
using System.Xml.Linq;

namespace Qelmarch.Engine;

/// <summary>Elements that pages can use besides the controls: templates (in lower case), styles and colours. A page file can have some of its own.</summary>
public sealed class PageKit
{
    internal readonly Dictionary<string, PageTemplate> Templates = [];
    internal readonly Dictionary<string, XElement> Styles = [];
    internal readonly Dictionary<string, string> Colours = [];

    public PageKit() { }

    PageKit(PageKit other)
    {
        foreach ((string name, PageTemplate template) in other.Templates) Templates[name] = template;
        foreach ((string name, XElement style) in other.Styles) Styles[name] = style;
        foreach ((string name, string colour) in other.Colours) Colours[name] = colour;
    }

    /// <summary>Adds the templates, styles and colours of a file.</summary>
    public void Add(string file, string xml, List<PageFault> faults)
    {
        if (Parse(file, xml, faults) is { } root) Take(file, root, faults);
    }

    /// <summary>Reads a page, which can then be made any number of times. Null when the file isn't valid XML.</summary>
    public PagePlan? Read(string file, string xml, List<PageFault> faults)
    {
        if (Parse(file, xml, faults) is not { } root) return null;
        var kit = new PageKit(this);
        kit.Take(file, root, faults);
        return new PageReader(kit, file, faults).Read(root);
    }

    void Take(string file, XElement root, List<PageFault> faults)
    {
        foreach (XElement part in root.Elements().ToArray())
        {
            string? name = (string?)part.Attribute("name");
            switch (part.Name.LocalName)
            {
                case "template" when name != null && part.Elements().Count() == 1: Templates[name] = new(file, part); break;
                case "style" when name != null: Styles[name] = part; break;
                case "colour" when name != null && (string?)part.Attribute("is") is { } colour: Colours[name] = colour; break;
                case "template" or "style" or "colour":
                    faults.Add(new(file, part.Line(), $"A {part.Name} needs a name, a template one element in it, a colour what it is"));
                    break;
                default: continue;
            }
            part.Remove();
        }
    }

    static XElement? Parse(string file, string xml, List<PageFault> faults)
    {
        try { return XDocument.Parse(xml, LoadOptions.SetLineInfo).Root; }
        catch (XmlException fault)
        {
            faults.Add(new(file, fault.LineNumber, fault.Message));
            return null;
        }
    }
}

/// <summary>A part of a page with a name of its own. Its attributes are what pages can set, with their defaults.</summary>
internal sealed record PageTemplate(string File, XElement Source)
{
    public XElement Root => Source.Elements().First();
}

internal static class XmlPlace
{
    public static int Line(this XObject thing) => thing is IXmlLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;
}
