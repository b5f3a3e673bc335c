/*
 * Reads the game's assembly with Mono.Cecil and looks at the operands of its instructions. Two
 * tests learn each method's source folder from the debug symbols: one compares folders by their
 * place in Layers, the other keeps the folders in Rules away from shared state. The third needs no
 * folders; it gathers the members that code refers to and reports open ones that are missing
 * there. A use that leaves no member reference in the instructions, such as a constant or a
 * nameof, isn't seen by these tests.
 */
using System.Runtime.CompilerServices;
using Mono.Cecil;
using Mono.Cecil.Cil;
using ProtoBuf;
using Qelmarch.Game.Tests.Account;

namespace Qelmarch.Game.Tests;

/// <summary>Checks in the compiled code which folders use each other, as src/README.md says.</summary>
public sealed class RoomsTests
{
    /// <summary>Folders with the rules of fights.</summary>
    static readonly string[] Rules = ["Battle/Engine", "Battle/Roles", "Battle/Skills", "Battle/Buffs", "Battle/Triggers"];

    /// <summary>Folders from the lowest to the highest. A folder uses those of its own line and above it, never those below.</summary>
    static readonly string[][] Layers =
    [
        ["Framework"],
        ["Tables"],
        ["Sound"],
        ["Account"],
        Rules,
        ["Ui"],
        ["Cells"],
        ["Battle"],
        ["Map"],
        ["Features"],
        ["Program"],
    ];

    [Fact]
    public void Folders_use_only_the_folders_below_them()
    {
        using var game = ModuleDefinition.ReadModule(typeof(CGameRoot).Assembly.Location, new() { ReadSymbols = true });
        // The parts of a class can lie in several folders; the lowest is its home.
        Dictionary<TypeDefinition, string> homes = game.GetTypes().SelectMany(static type => type.Methods)
            .Where(static method => FolderOf(method) != null)
            .GroupBy(static method => Outermost(method.DeclaringType), static method => FolderOf(method)!)
            .ToDictionary(static type => type.Key, static type => type.MinBy(LayerOf)!);

        // A set, so that a class that uses the same foreign type many times is reported once.
        HashSet<string> wrong = [];
        foreach (MethodDefinition method in game.GetTypes().SelectMany(static type => type.Methods).Where(static method => method.HasBody))
        {
            if (HomeOf(method) is not { } folder) continue;
            foreach (MemberReference used in method.Body.Instructions.Select(static step => step.Operand).OfType<MemberReference>())
                if (HomeOf(used) is { } home && (LayerOf(home) > LayerOf(folder) || IsForeignPage(used, folder, home)))
                    wrong.Add($"{folder}/{Outermost(method.DeclaringType).Name} uses {home}/{TypeOf(used).Name}");
        }
        // Without this the test would pass having checked nothing if FolderOf found no paths, for
        // instance after the source folder was renamed.
        Assert.NotEmpty(homes);
        Assert.True(wrong.Count == 0, string.Join('\n', wrong.Order()));

        // Gives the folder that a member counts to: that of its own file for a method, and
        // otherwise the home of its outermost type, as for fields and types. Null means that it
        // belongs to another assembly or has no known folder, and the callers then skip it.
        string? HomeOf(MemberReference member)
        {
            // A reference belongs to the module that contains it, even when it points into a
            // library. Only the module of the resolved type tells where the type is defined.
            if (member.Module != game || TypeOf(member).Resolve() is not { } type || type.Module != game) return null;
            return (member as MethodReference)?.Resolve() is { } method && FolderOf(method) is { } own ? own : homes.GetValueOrDefault(Outermost(type));
        }
    }

    /// <summary>Two fights can only run side by side when they share nothing that changes.</summary>
    [Fact]
    public void Rules_of_fights_use_no_system_and_no_common_chance()
    {
        using var game = ModuleDefinition.ReadModule(typeof(CGameRoot).Assembly.Location, new() { ReadSymbols = true });
        // The getter's name catches every singleton with an Instance property, whatever its type.
        // The other three are shared without one or in further ways, so they are matched by type.
        string[] wrong =
        [
            .. from type in game.GetTypes()
               from method in type.Methods
               where method.HasBody && FolderOf(method) is { } folder && Rules.Any(rule => $"{folder}/".StartsWith($"{rule}/"))
               from used in method.Body.Instructions.Select(static step => step.Operand).OfType<MemberReference>()
               where used.Name == "get_Instance" || TypeOf(used).Name is nameof(CNetSys) or nameof(Chance) or nameof(Notify)
               select $"{method.DeclaringType.Name}.{method.Name} uses {TypeOf(used).Name}.{used.Name}",
        ];
        Assert.True(wrong.Length == 0, string.Join('\n', wrong.Distinct()));
    }

    /// <summary>Finds members that are left over. Those that only scripts use are marked with [Promised].</summary>
    [Fact]
    public void Public_members_are_used_or_promised_to_scripts()
    {
        using var game = ModuleDefinition.ReadModule(typeof(CGameRoot).Assembly.Location);
        // Definitions that some method refers to. Resolving brings uses of generic instances back
        // to the one definition that Open returns. Storing into a field doesn't count, so a column
        // that is written but never read is still reported, and neither does a method that only
        // calls itself.
        HashSet<IMemberDefinition> asked = [];
        foreach (MethodDefinition method in game.GetTypes().SelectMany(static type => type.Methods).Where(static method => method.HasBody))
            foreach (Instruction step in method.Body.Instructions.Where(static step => step.OpCode.Code != Code.Stfld))
                if (step.Operand is MemberReference used and not TypeReference && used.Module == game && used.DeclaringType.Scope == game
                    && used.Resolve() is { } member && member != method) asked.Add(member);

        // GameHost is left out because it is called from outside the assembly, as RealContent
        // does, and attributes because their use stands in metadata and not in instructions.
        IEnumerable<IMemberDefinition> forgotten =
            from type in game.GetTypes()
            where type.Name != nameof(GameHost) && type.BaseType?.Name != nameof(Attribute) && !Has<CompilerGeneratedAttribute>(type)
            from member in Open(type)
            where !Faces(member).Any(asked.Contains) && !Has<PromisedAttribute>(member)
            select member;
        Assert.True(!forgotten.Any(), $"To be deleted, made internal, or marked as promised:\n{string.Join('\n', forgotten)}");
    }

    /// <summary>Names of the classes that hold the columns of tables.</summary>
    static readonly HashSet<string> Columns = [.. RecordTests.OfTables.Select(static record => record.Name)];

    /// <summary>Public methods and properties, and columns of tables. Methods that implement an interface aren't called by their names.</summary>
    static IEnumerable<IMemberDefinition> Open(TypeDefinition type) =>
    [
        .. type.Methods.Where(static method => !method.IsSpecialName && IsCode(method)),
        .. type.Properties.Where(static property => property.GetMethod is { } get && IsCode(get)),
        .. type.Fields.Where(field => Columns.Contains(type.Name) && field.Name != "id" && Has<ProtoMemberAttribute>(field)),
    ];

    /// <summary>
    /// In compiled code a method that implements an interface is virtual even without the keyword,
    /// so this test drops it together with the overrides.
    /// </summary>
    static bool IsCode(MethodDefinition method) => method is { IsPublic: true, IsVirtual: false } && !Has<CompilerGeneratedAttribute>(method);

    /// <summary>
    /// Instructions name the getter or the setter, never the property, so a property counts as used
    /// when either one is. OfType drops an accessor that doesn't exist.
    /// </summary>
    static IEnumerable<IMemberDefinition> Faces(IMemberDefinition member) =>
        member is PropertyDefinition property ? new[] { property.GetMethod, property.SetMethod }.OfType<IMemberDefinition>() : [member];

    /// <summary>
    /// Compares the names without their namespaces, as Cecil's types are descriptions and not
    /// runtime types.
    /// </summary>
    static bool Has<T>(ICustomAttributeProvider member) => member.CustomAttributes.Any(static mark => mark.AttributeType.Name == typeof(T).Name);

    /// <summary>
    /// The longest matching name wins: Battle/Engine fits both Battle (7) and Battle/Engine (4) and
    /// gets 4, while a folder of Battle that isn't in Rules gets 7. The added slashes let
    /// subfolders match but not names that merely begin alike. MaxBy throws when nothing matches,
    /// so a new top folder has to be entered in Layers.
    /// </summary>
    static int LayerOf(string folder) =>
        Layers.Index().SelectMany(static layer => layer.Item.Select(name => (layer.Index, Name: name)))
            .Where(layer => $"{folder}/".StartsWith($"{layer.Name}/")).MaxBy(static layer => layer.Name.Length).Index;

    /// <summary>True for the view of another feature, such as Features/Heroes.</summary>
    static bool IsForeignPage(MemberReference used, string folder, string home) =>
        home.StartsWith("Features/") && TypeOf(used).Name.EndsWith("View") && !home.Split('/').Take(2).SequenceEqual(folder.Split('/').Take(2));

    /// <summary>
    /// A type stands for itself; its DeclaringType would be the class around it, or null.
    /// </summary>
    static TypeReference TypeOf(MemberReference member) => member as TypeReference ?? member.DeclaringType;

    /// <summary>
    /// Climbs out of nested types, so that the hidden classes of lambdas and iterators count to the
    /// class in which they were written.
    /// </summary>
    static TypeDefinition Outermost(TypeDefinition type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>The folder of the method's file; null for generated code.</summary>
    static string? FolderOf(MethodDefinition method)
    {
        // A path that ends in /src/Game/Features/Heroes/A.cs gives Features/Heroes. A method
        // without sequence points gives an empty path, which doesn't split in two and so becomes
        // null.
        string path = method.DebugInformation.SequencePoints.FirstOrDefault()?.Document.Url.Replace('\\', '/') ?? "";
        return path.Split("/src/Game/") is [_, var file] && !file.StartsWith("obj/") ? Path.GetDirectoryName(file)!.Replace('\\', '/') : null;
    }
}
