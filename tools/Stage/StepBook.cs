using System.Globalization;
using System.Numerics;
using System.Reflection;

namespace Qelmarch.Stage;

/// <summary>
/// Makes a static method, in any class here, a step of scripts: its name in lower case. The method gets the game, then the words behind the
/// name; a last text or target takes the rest of the line.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
sealed class StepAttribute(string usage, string help) : Attribute
{
    public string Usage => usage;
    public string Help => help;
}

/// <summary>All steps, and how their words become arguments.</summary>
static class StepBook
{
    static readonly Dictionary<string, MethodInfo> Steps = typeof(StepBook).Assembly.GetTypes()
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(method => method.IsDefined(typeof(StepAttribute))).ToDictionary(method => method.Name.ToLowerInvariant());

    /// <summary>All steps with their usage, a paragraph for each class.</summary>
    public static string Help => string.Join("\n\n", Steps.Values.GroupBy(step => step.DeclaringType)
        .OrderBy(group => group.Key != typeof(PlaySteps)).Select(group => string.Join('\n', group.Select(UsageOf))));

    static string UsageOf(MethodInfo step) => $"    {AboutOf(step).Usage,-32} {AboutOf(step).Help}";

    static StepAttribute AboutOf(MethodInfo step) => step.GetCustomAttribute<StepAttribute>()!;

    /// <exception cref="FormatException">There is no such step, or it takes something else.</exception>
    public static Action<Session> Read(string line)
    {
        (string name, string rest) = Cut(line);
        if (!Steps.TryGetValue(name, out MethodInfo? method))
            throw new FormatException($"There is no step \"{name}\". There are {string.Join(", ", Steps.Keys.Order())}");

        ParameterInfo[] wanted = method.GetParameters()[1..];
        var given = new object?[wanted.Length + 1];
        for (int i = 0; i < wanted.Length; i++)
        {
            string word = rest;
            if (i < wanted.Length - 1) (word, rest) = Cut(rest);
            else rest = "";
            if (word != "") given[i + 1] = Value(wanted[i].ParameterType, word);
            else given[i + 1] = wanted[i].HasDefaultValue ? wanted[i].DefaultValue : throw Usage();
        }
        return rest == "" ? game => Call(method, game, given) : throw Usage();

        FormatException Usage() => new($"It is used like this: {AboutOf(method).Usage}");
    }

    static void Call(MethodInfo method, Session game, object?[] given)
    {
        given[0] = game;
        method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, given, CultureInfo.InvariantCulture);
    }

    static (string First, string After) Cut(string text)
    {
        int end = text.IndexOf(' ');
        return end < 0 ? (text, "") : (text[..end], text[end..].Trim());
    }

    static object Value(Type type, string word)
    {
        if (type == typeof(string)) return word.Trim('"').Replace("\\n", "\n");
        if (type == typeof(Target)) return Target.Read(word);
        if (type == typeof(Vector2)) return Target.Point(word) ?? throw new FormatException($"\"{word}\" is no point: X,Y");
        if (type.IsEnum)
            return Enum.TryParse(type, word, ignoreCase: true, out object? value) && !char.IsDigit(word[0]) ? value
                : throw new FormatException($"There is no {type.Name} \"{word}\"");
        try { return Convert.ChangeType(word, type, CultureInfo.InvariantCulture); }
        catch (Exception fault) when (fault is FormatException or OverflowException) { throw new FormatException($"\"{word}\" is no {type.Name}"); }
    }
}
