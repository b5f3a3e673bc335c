using System.Text;

namespace Qelmarch.Game;

/// <summary>A text with small pictures, such as "[gold] 300". The list "datas/emoji" says which picture a name stands for.</summary>
public sealed class EmojiText : Label
{
    static readonly Func<string, Sprite?> Find = tag => Known.GetValueOrDefault(tag) is { } path ? Assets.Sprite(path) : null;
    static IAssetSource? source;
    static Dictionary<string, string> known = [];

    protected override Func<string, Sprite?> Pictures => Find;

    static Dictionary<string, string> Known
    {
        get
        {
            if (source == Assets.Source) return known;
            source = Assets.Source;
            known = [];
            string list = Assets.Bytes("datas", "emoji") is { } bytes ? Encoding.UTF8.GetString(bytes) : "";
            foreach (string line in list.Split('\n').Skip(1)) if (line.Trim().Split('\t') is [var tag, var path]) known[tag] = path;
            return known;
        }
    }
}
