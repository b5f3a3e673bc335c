namespace Qelmarch.Engine;

/// <summary>Where a line can end: between Chinese characters and after blanks. No closing mark begins a line, and no opening one ends it.</summary>
internal static class LineBreaks
{
    const string Closing = "，。、！？；：”’）》】〉」』〕…—·～％,.!?;:)]}%";
    const string Opening = "（《“‘【〈「『〔([{";

    public static bool Allowed(int before, int after)
    {
        if (after is ' ' or '\t' || IsAny(after, Closing) || IsAny(before, Opening)) return false;
        return before is ' ' or '\t' || Fonts.IsWide(before) || Fonts.IsWide(after);
    }

    /// <summary>True for punctuation, after which a line ends best.</summary>
    public static bool IsPause(int code) => IsAny(code, "，。、！？；：…,.!?;:");

    static bool IsAny(int code, string marks) => code <= char.MaxValue && marks.Contains((char)code);
}
