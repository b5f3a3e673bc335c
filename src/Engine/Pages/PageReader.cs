using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Qelmarch.Engine;

/// <summary>Turns the elements of a page into a plan, templates and styles worked in, and collects everything that doesn't fit.</summary>
internal sealed partial class PageReader(PageKit kit, string file, List<PageFault> faults)
{
    /// <summary>An attribute with the place where it was written.</summary>
    readonly record struct Given(string Name, string Value, string File, int Line);

    /// <summary>What the names in braces mean, and what a template's user wrote between its tags.</summary>
    sealed record Scope(string File, Dictionary<string, string> Words, List<XElement> Inner, Scope? Outer);

    /// <summary>What a template's user adds to its outermost element.</summary>
    sealed record Extra(List<Given> Attributes, List<(XElement Part, Scope Scope)> Parts)
    {
        public static Extra None => new([], []);
    }

    static readonly HashSet<string> placing = ["name", "box", "at", "hold", "pivot", "turn", "scale", "hidden", "order", "layer", "tag", "view", "style", "if", "repeat", "step"];

    int depth;

    public PagePlan Read(XElement root)
    {
        var scope = new Scope(file, [], [], null);
        // <page> is a plain object over the whole screen.
        PageNode node = Element(root, scope, Extra.None, Screen.Design)[0];
        if (node.Name.Length == 0) node.Name = Path.GetFileNameWithoutExtension(file);
        return new(file, node);
    }

    List<PageNode> Element(XElement element, Scope scope, Extra extra, Vector2 room)
    {
        if (element.Attribute("repeat") != null) scope = Numbered(scope, 0);
        List<Given> given = Merge(element, scope, extra);
        if (given.Find(a => a.Name == "if") is { Name: not null } condition && condition.Value is "" or "no") return [];
        if (given.Find(a => a.Name == "repeat") is not { Name: not null } repeat) return [One(element, scope, given, extra, room)];

        given.RemoveAll(a => a.Name == "repeat");
        List<PageNode> nodes = [];
        Vector2 step = given.Find(a => a.Name == "step") is { Name: not null } way ? Pair(way) : default;
        for (int i = 0, count = (int)Number(repeat); i < count; i++)
        {
            Scope numbered = Numbered(scope, i);
            List<Given> own = Merge(element, numbered, extra);
            own.RemoveAll(a => a.Name is "repeat" or "step" or "if");
            PageNode node = One(element, numbered, own, extra, room);
            node.Place.Position += new Vector2(step.X, -step.Y) * i;
            nodes.Add(node);
        }
        return nodes;
    }

    static Scope Numbered(Scope scope, int i) => scope with { Words = new(scope.Words) { ["i"] = i.ToString(CultureInfo.InvariantCulture) } };

    PageNode One(XElement element, Scope scope, List<Given> given, Extra extra, Vector2 room)
    {
        string kind = element.Name.LocalName;
        if (kit.Templates.TryGetValue(kind, out PageTemplate? template)) return Template(template, element, scope, given, extra, room);

        var node = new PageNode(file, element.Line());
        if (kind is not ("page" or "object"))
        {
            if (PageWords.Component(kind) is { } type) node.Parts.Add(new(type));
            else Fault(scope.File, element, $"There is no control or template <{kind}>");
        }
        Vector2 size = node.Room = Placing(node, given, room, isPage: kind == "page");
        foreach (XElement part in element.Elements("part")) Part(node, part, scope);
        foreach ((XElement part, Scope partScope) in extra.Parts) Part(node, part, partScope);
        foreach (Given attribute in given) if (!placing.Contains(attribute.Name)) Attribute(node, attribute);
        Children(node, element.Elements(), scope, size);
        return node;
    }

    void Children(PageNode node, IEnumerable<XElement> elements, Scope scope, Vector2 size)
    {
        foreach (XElement child in elements)
        {
            switch (child.Name.LocalName)
            {
                case "part": break;
                case "slot": Children(node, scope.Inner, scope.Outer ?? scope, size); break;
                default: node.Children.AddRange(Element(child, scope, Extra.None, size)); break;
            }
        }
    }

    PageNode Template(PageTemplate template, XElement element, Scope scope, List<Given> given, Extra extra, Vector2 room)
    {
        if (++depth > 30) { Fault(scope.File, element, $"<{element.Name}> is made of itself"); depth--; return new(file, element.Line()); }
        Dictionary<string, string> words = template.Source.Attributes().Where(a => a.Name != "name").ToDictionary(a => a.Name.LocalName, a => a.Value);
        List<Given> others = [];
        foreach (Given attribute in given)
            if (words.ContainsKey(attribute.Name)) words[attribute.Name] = attribute.Value;
            else if (attribute.Name is not ("if" or "style")) others.Add(attribute);
        List<(XElement, Scope)> parts = [.. extra.Parts, .. element.Elements("part").Select(part => (part, scope))];
        var inside = new Scope(template.File, words, [.. element.Elements().Where(e => e.Name != "part")], scope);
        List<PageNode> made = Element(template.Root, inside, new(others, parts), room);
        depth--;
        if (made.Count == 0) return new(file, element.Line());
        // A template that gives no place to what its user writes between its tags has it before everything else.
        if (!template.Source.Descendants("slot").Any()) Children(made[0], element.Elements(), scope, made[0].Room);
        return made[0];
    }

    /// <summary>The element's own attributes after those of its styles, and what the template's user set on top.</summary>
    List<Given> Merge(XElement element, Scope scope, Extra extra)
    {
        List<Given> given = [];
        foreach (XAttribute attribute in element.Attributes()) Set(new(attribute.Name.LocalName, Filled(attribute, scope), scope.File, attribute.Line()));
        foreach (Given attribute in extra.Attributes) Set(attribute);
        if (given.Find(a => a.Name == "style") is not { Name: not null } styles) return given;

        List<Given> styled = [];
        foreach (string name in styles.Value.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!kit.Styles.TryGetValue(name, out XElement? style)) { faults.Add(new(styles.File, styles.Line, $"There is no style \"{name}\"")); continue; }
            foreach (XAttribute attribute in style.Attributes())
                if (attribute.Name != "name" && !given.Exists(a => a.Name == attribute.Name.LocalName))
                {
                    styled.RemoveAll(a => a.Name == attribute.Name.LocalName);
                    styled.Add(new(attribute.Name.LocalName, attribute.Value, styles.File, styles.Line));
                }
        }
        return [.. styled, .. given];

        void Set(Given attribute)
        {
            int at = given.FindIndex(a => a.Name == attribute.Name);
            if (at < 0) given.Add(attribute);
            else given[at] = attribute;
        }
    }

    string Filled(XAttribute attribute, Scope scope) => Braces().Replace(attribute.Value, match =>
    {
        if (scope.Words.TryGetValue(match.Groups[1].Value, out string? word)) return word;
        Fault(scope.File, attribute, $"Nothing is called {match.Value} here");
        return "";
    });

    /// <summary>
    /// Where the node lies in its parent. A box is written as in the designs: left, top, width, height, y down. Templates, whose
    /// size is their user's affair, place their parts at the corner, edge or middle that they hold: x, y, width, height.
    /// </summary>
    Vector2 Placing(PageNode node, List<Given> given, Vector2 room, bool isPage)
    {
        PagePlace place = node.Place;
        var box = new Vector4(0, 0, room.X, room.Y);
        string hold = isPage ? "fill" : "";
        Vector4? at = null;
        bool sized = isPage;
        foreach (Given a in given)
        {
            switch (a.Name)
            {
                case "name": node.Name = a.Value; break;
                case "box" when Floats(a, 4) is { } b: box = new(b[0], b[1], b[2], b[3]); sized = true; break;
                case "at" when Floats(a, 4) is { } b: at = new(b[0], b[1], b[2], b[3]); sized = true; break;
                case "hold": hold = a.Value; break;
                case "pivot": place.Pivot = Pair(a); break;
                case "turn": place.Angle = Number(a); break;
                case "scale": place.Scale = a.Value.Contains(',') ? Pair(a) : new(Number(a)); break;
                case "hidden": node.Hidden = a.Value == "yes"; break;
                case "order": node.Order = (int)Number(a); break;
                case "layer": node.Layer = a.Value; break;
                case "tag": node.Tag = a.Value; break;
                case "view":
                    if (PageWords.Component(a.Value) is { } type) node.Parts.Add(new(type));
                    else faults.Add(new(a.File, a.Line, $"There is no view \"{a.Value}\""));
                    break;
            }
        }
        if (!sized && hold == "") hold = "fill";   // without a box it covers its parent

        (Vector2 min, Vector2 max) = (new(.5f), new(.5f));
        foreach (string word in hold.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            switch (word)
            {
                case "left": min.X = max.X = 0; break;
                case "right": min.X = max.X = 1; break;
                case "bottom": min.Y = max.Y = 0; break;
                case "top": min.Y = max.Y = 1; break;
                case "wide": (min.X, max.X) = (0, 1); break;
                case "tall": (min.Y, max.Y) = (0, 1); break;
                case "fill": (min, max) = (Vector2.Zero, Vector2.One); break;
                default: Given where = given.Find(a => a.Name == "hold"); faults.Add(new(where.File, where.Line, $"hold takes left, right, top, bottom, wide, tall and fill, not \"{word}\"")); break;
            }
        }
        (place.AnchorMin, place.AnchorMax) = (min, max);
        if (at is { } held)
        {
            // Its own corner or middle lies on the held one, moved by x and y; a stretched side takes the difference to the parent's.
            Vector2 size = new(held.Z, held.W), corner = (min + max) / 2;
            place.Size = size;
            place.Position = new Vector2(held.X, -held.Y) + size * (place.Pivot - corner);
            return size + (max - min) * room;
        }
        Vector2 own = new(box.Z, box.W), pivot = new Vector2(box.X, room.Y - box.Y - box.W) + own * place.Pivot;
        place.Size = own - (max - min) * room;
        place.Position = pivot - room * (min + (max - min) * place.Pivot);
        return own;
    }

    void Part(PageNode node, XElement part, Scope scope)
    {
        if ((string?)part.Attribute("is") is not { } name || PageWords.Component(name) is not { } type) { Fault(scope.File, part, "A part needs the name of a component: is=\"…\""); return; }
        var made = new PagePart(type);
        node.Parts.Add(made);
        foreach (Given attribute in Merge(part, scope, Extra.None)) if (attribute.Name != "is") Attribute(node, attribute, made);
    }

    /// <summary>Finds the component that has a setting of this name and the value that the text means.</summary>
    void Attribute(PageNode node, Given attribute, PagePart? only = null)
    {
        foreach (PagePart part in only != null ? [only] : node.Parts)
        {
            if (PageWords.Setting(part.Type, attribute.Name) is not { } setting) continue;
            try { part.Values.Add((setting, PageValues.Read(setting.Type, attribute.Value, kit))); }
            catch (FormatException fault) { faults.Add(new(attribute.File, attribute.Line, $"{attribute.Name}=\"{attribute.Value}\": {fault.Message}")); }
            return;
        }
        faults.Add(new(attribute.File, attribute.Line, $"Nothing here has a setting \"{attribute.Name}\""));
    }

    float Number(Given a) => Floats(a, 1)?[0] ?? 0;
    Vector2 Pair(Given a) => Floats(a, 2) is { } pair ? new(pair[0], pair[1]) : default;

    float[]? Floats(Given a, int count)
    {
        string[] parts = a.Value.Split(',');
        float[] numbers = new float[count];
        if (parts.Length == count && parts.Select((part, i) => float.TryParse(part, CultureInfo.InvariantCulture, out numbers[i])).All(fine => fine)) return numbers;
        faults.Add(new(a.File, a.Line, $"{a.Name} takes {count} number{(count > 1 ? "s with commas" : "")}, not \"{a.Value}\""));
        return null;
    }

    void Fault(string where, XObject at, string what) => faults.Add(new(where, at.Line(), what));

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Braces();
}
