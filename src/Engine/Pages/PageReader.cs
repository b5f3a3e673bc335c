using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Qelmarch.Engine;

/// <summary>
/// Turns the elements of a page into a plan, with templates and styles applied, and collects all faults. PageReader.Place.cs reads where an element
/// lies.
/// </summary>
internal sealed partial class PageReader(PageKit kit, string file, List<PageFault> faults)
{
    /// <summary>Most templates within each other. More means that a template uses itself.</summary>
    const int DeepestTemplates = 30;
    /// <summary>Most elements within each other. A faulty file could crash the program otherwise.</summary>
    const int DeepestElements = 200;

    /// <summary>An attribute, and where it stands in a file.</summary>
    sealed record PageAttribute(string Name, string Value, string File, int Line);

    /// <summary>Values of the names in braces, and the elements that the page wrote inside of the template's.</summary>
    sealed record Scope(string File, Dictionary<string, string> Words, List<XElement> Inner, Scope? Outer)
    {
        /// <summary>Scope for one of several equal elements, where {i} is its number.</summary>
        public Scope Numbered(int i) => this with { Words = new(Words) { ["i"] = i.ToString(CultureInfo.InvariantCulture) } };
    }

    /// <summary>What a page adds to the outermost element of a template.</summary>
    sealed record Extra(List<PageAttribute> Attributes, List<(XElement Part, Scope Scope)> Parts)
    {
        public static Extra None => new([], []);
    }

    /// <summary>Attributes of an object; all others are settings of its components.</summary>
    static readonly HashSet<string> OfObjects =
        ["name", "box", "at", "hold", "pivot", "turn", "scale", "hidden", "order", "layer", "tag", "view", "style", "if", "repeat", "step"];

    int depth, elementDepth;
    /// <summary>Line of the page that uses the template which is being read.</summary>
    int templateUserLine;

    public PagePlan Read(XElement root)
    {
        var scope = new Scope(file, [], [], null);
        List<PageNode> nodes = Element(root, scope, Extra.None, Screen.Design);
        if (nodes.Count != 1) Fault(file, root, "The page itself can't be left out or repeated");
        PageNode node = nodes.FirstOrDefault() ?? new("page", file, root.Line());
        if (node.Name.Length == 0) node.Name = Path.GetFileNameWithoutExtension(file);
        return new(file, node);
    }

    /// <summary>One node; several for an element with `repeat`, none when its `if` isn't met.</summary>
    List<PageNode> Element(XElement element, Scope scope, Extra extra, Vector2 room)
    {
        if (elementDepth == DeepestElements)
        {
            Fault(scope.File, element, "Nothing may lie so deep within each other");
            return [];
        }
        elementDepth++;
        try { return Elements(element, scope, extra, room); }
        finally { elementDepth--; }
    }

    List<PageNode> Elements(XElement element, Scope scope, Extra extra, Vector2 room)
    {
        if (element.Attribute("repeat") != null) scope = scope.Numbered(0);
        List<PageAttribute> given = Merge(element, scope, extra);
        if (Find(given, "if") is { Value: "" or "no" }) return [];
        if (Find(given, "repeat") is not { } repeat) return [Node(element, scope, given, extra, room)];

        List<PageNode> nodes = [];
        Vector2 step = Find(given, "step") is { } way ? Pair(way) : default;
        for (int i = 0, count = (int)Number(repeat); i < count; i++)
        {
            Scope numbered = scope.Numbered(i);
            List<PageAttribute> own = Merge(element, numbered, extra);
            own.RemoveAll(attribute => attribute.Name is "repeat" or "step" or "if");
            PageNode node = Node(element, numbered, own, extra, room);
            node.Place.Position += new Vector2(step.X, -step.Y) * i;
            nodes.Add(node);
        }
        return nodes;
    }

    PageNode Node(XElement element, Scope scope, List<PageAttribute> given, Extra extra, Vector2 room)
    {
        string kind = element.Name.LocalName;
        if (kit.Templates.TryGetValue(kind, out PageTemplate? template)) return Template(template, element, scope, given, extra, room);

        var node = new PageNode(kind, scope.File, element.Line());
        if (kind is not ("page" or "object"))
        {
            if (PageWords.Component(kind) is { } type) node.Parts.Add(new(type));
            else Fault(scope.File, element, $"There is no control or template <{kind}>");
        }
        Describe(node, given);
        node.Room = Place(node.Place, given, room, isPage: kind == "page");
        foreach (XElement part in element.Elements("part")) Part(node, part, scope);
        foreach ((XElement part, Scope partScope) in extra.Parts) Part(node, part, partScope);
        foreach (PageAttribute attribute in given) if (!OfObjects.Contains(attribute.Name)) Set(node.Parts, attribute);
        Children(node, element.Elements(), scope);
        return node;
    }

    void Describe(PageNode node, List<PageAttribute> given)
    {
        foreach (PageAttribute attribute in given)
        {
            switch (attribute.Name)
            {
                case "name": node.Name = attribute.Value; break;
                case "hidden": node.Hidden = attribute.Value == "yes"; break;
                case "order": node.Order = (int)Number(attribute); break;
                case "layer": node.Layer = attribute.Value; break;
                case "tag": node.Tag = attribute.Value; break;
                case "view" when PageWords.Component(attribute.Value) is { } type: node.Parts.Add(new(type)); break;
                case "view": Fault(attribute, $"There is no view \"{attribute.Value}\""); break;
            }
        }
    }

    void Children(PageNode node, IEnumerable<XElement> elements, Scope scope)
    {
        foreach (XElement child in elements)
        {
            switch (child.Name.LocalName)
            {
                case "part": break;
                case "slot": Children(node, scope.Inner, scope.Outer ?? scope); break;
                default: node.Children.AddRange(Element(child, scope, Extra.None, node.Room)); break;
            }
        }
    }

    PageNode Template(PageTemplate template, XElement element, Scope scope, List<PageAttribute> given, Extra extra, Vector2 room)
    {
        var nothing = new PageNode(element.Name.LocalName, file, element.Line());
        if (depth == DeepestTemplates)
        {
            Fault(scope.File, element, $"<{element.Name}> is made of itself");
            return nothing;
        }

        // Attributes that the template knows fill its names in braces. The others go to its outermost element.
        Dictionary<string, string> words = template.Source.Attributes().ToDictionary(word => word.Name.LocalName, word => word.Value);
        words.Remove("name");
        List<PageAttribute> others = [];
        foreach (PageAttribute attribute in given)
        {
            if (words.ContainsKey(attribute.Name)) words[attribute.Name] = attribute.Value;
            else if (attribute.Name is not ("if" or "style")) others.Add(attribute);
        }
        List<(XElement, Scope)> parts = [.. extra.Parts, .. element.Elements("part").Select(part => (part, scope))];
        var inside = new Scope(template.File, words, [.. element.Elements().Where(inner => inner.Name != "part")], scope);

        int askedBefore = templateUserLine;
        if (scope.File == file) templateUserLine = element.Line();
        depth++;
        PageNode made = Element(template.Root, inside, new(others, parts), room) is [var first, ..] ? first : nothing;
        depth--;
        templateUserLine = askedBefore;
        // Without a <slot>, the elements that the page wrote inside come after the template's own.
        if (made != nothing && !template.Source.Descendants("slot").Any()) Children(made, element.Elements(), scope);
        return made;
    }

    /// <summary>The attributes of the element: first those of its styles, then its own, then those that the page gave the template.</summary>
    List<PageAttribute> Merge(XElement element, Scope scope, Extra extra)
    {
        List<PageAttribute> given = [];
        foreach (XAttribute attribute in element.Attributes())
        {
            // A fault in a value that the page gave to a template is reported for the page.
            bool isFromPage = scope.File != file && Braces().IsMatch(attribute.Value);
            (string where, int line) = isFromPage ? (file, templateUserLine) : (scope.File, attribute.Line());
            Put(new(attribute.Name.LocalName, Filled(attribute, scope), where, line));
        }
        foreach (PageAttribute attribute in extra.Attributes) Put(attribute);
        return Find(given, "style") is { } styles ? [.. Styled(styles, given), .. given] : given;

        void Put(PageAttribute attribute)
        {
            int at = given.FindIndex(known => known.Name == attribute.Name);
            if (at < 0) given.Add(attribute);
            else given[at] = attribute;
        }
    }

    /// <summary>Attributes that the styles set and the element doesn't. If two styles set the same, the later one counts.</summary>
    List<PageAttribute> Styled(PageAttribute styles, List<PageAttribute> own)
    {
        List<PageAttribute> styled = [];
        foreach (string name in styles.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!kit.Styles.TryGetValue(name, out XElement? style))
            {
                Fault(styles, $"There is no style \"{name}\"");
                continue;
            }
            foreach (XAttribute attribute in style.Attributes())
            {
                string set = attribute.Name.LocalName;
                if (set == "name" || Find(own, set) != null) continue;
                styled.RemoveAll(earlier => earlier.Name == set);
                styled.Add(new(set, attribute.Value, styles.File, styles.Line));
            }
        }
        return styled;
    }

    /// <summary>The value, with its names in braces replaced.</summary>
    string Filled(XAttribute attribute, Scope scope) => Braces().Replace(attribute.Value, match =>
    {
        if (scope.Words.TryGetValue(match.Groups[1].Value, out string? word)) return word;
        Fault(scope.File, attribute, $"Nothing is called {match.Value} here");
        return "";
    });

    void Part(PageNode node, XElement part, Scope scope)
    {
        if ((string?)part.Attribute("is") is not { } name || PageWords.Component(name) is not { } type)
        {
            Fault(scope.File, part, "A part needs the name of a component: is=\"…\"");
            return;
        }
        var made = new PagePart(type);
        node.Parts.Add(made);
        foreach (PageAttribute attribute in Merge(part, scope, Extra.None)) if (attribute.Name != "is") Set([made], attribute);
    }

    /// <summary>Gives a value to the first component that has this setting.</summary>
    void Set(List<PagePart> parts, PageAttribute attribute)
    {
        foreach (PagePart part in parts)
        {
            if (PageWords.Setting(part.Type, attribute.Name) is not { } setting) continue;
            try { part.Values.Add((setting, PageValues.Read(setting.Type, attribute.Value, kit), attribute.File, attribute.Line)); }
            catch (FormatException fault) { Fault(attribute, $"{attribute.Name}=\"{attribute.Value}\": {fault.Message}"); }
            return;
        }
        Fault(attribute, $"Nothing here has a setting \"{attribute.Name}\"");
    }

    static PageAttribute? Find(List<PageAttribute> given, string name) => given.Find(attribute => attribute.Name == name);

    void Fault(PageAttribute at, string what) => faults.Add(new(at.File, at.Line, what));
    void Fault(string where, XObject at, string what) => faults.Add(new(where, at.Line(), what));

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Braces();
}
