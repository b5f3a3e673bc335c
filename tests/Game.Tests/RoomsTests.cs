using System.Runtime.CompilerServices;
using Mono.Cecil;
using Mono.Cecil.Cil;
using ProtoBuf;

namespace Qelmarch.Game.Tests;

/// <summary>Checks in the compiled code which folders use each other, as src/README.md says.</summary>
public sealed class RoomsTests
{
    static readonly string[] Rules = ["Battle/Engine", "Battle/Roles", "Battle/Skills", "Battle/Buffs", "Battle/Triggers"];

    /// <summary>Folders, and the only folders that they may use.</summary>
    static readonly (string[] Rooms, string[] Known)[] Knowledge =
    [
        (["Framework"], ["Framework", "Tables"]),
        (["Tables"], ["Tables", "Framework", "Account"]),
        (Rules, [.. Rules, "Tables", "Framework", "Account"]),
    ];

    [Fact]
    public void Folders_use_only_the_folders_they_may()
    {
        using var game = ModuleDefinition.ReadModule(typeof(CGameRoot).Assembly.Location, new() { ReadSymbols = true });
        Dictionary<TypeDefinition, string> homes = [];
        foreach (TypeDefinition type in game.GetTypes())
            if (type.Methods.Select(RoomOf).FirstOrDefault(static room => room != null) is { } room) homes.TryAdd(Outermost(type), room);

        HashSet<string> wrong = [];
        foreach (MethodDefinition method in game.GetTypes().SelectMany(static type => type.Methods).Where(static method => method.HasBody))
        {
            string? room = RoomOf(method) ?? homes.GetValueOrDefault(Outermost(method.DeclaringType));
            foreach (MemberReference used in method.Body.Instructions.Select(static step => step.Operand).OfType<MemberReference>())
                if (room != null && (used as TypeReference ?? used.DeclaringType)?.Resolve() is { } type && type.Module == game
                    && homes.TryGetValue(Outermost(type), out string? home) && !MayKnow(room, home, type))
                    wrong.Add($"{room}: {Outermost(method.DeclaringType).Name} knows {type.Name} in {home}");
        }
        Assert.NotEmpty(homes);
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
    }

    /// <summary>Finds members that are left over. Those that only scripts use are marked with [Promised].</summary>
    [Fact]
    public void Public_members_are_used_or_promised_to_scripts()
    {
        using var game = ModuleDefinition.ReadModule(typeof(CGameRoot).Assembly.Location);
        HashSet<IMemberDefinition> asked = [];
        foreach (MethodDefinition method in game.GetTypes().SelectMany(static type => type.Methods).Where(static method => method.HasBody))
            foreach (Instruction step in method.Body.Instructions.Where(static step => step.OpCode.Code != Code.Stfld))
                if (step.Operand is MemberReference used and not TypeReference && used.Module == game && used.DeclaringType.Scope == game
                    && used.Resolve() is { } member && member != method) asked.Add(member);

        IEnumerable<IMemberDefinition> forgotten =
            from type in game.GetTypes()
            where type.Name != nameof(GameHost) && type.BaseType?.Name != nameof(Attribute) && !Has<CompilerGeneratedAttribute>(type)
            from member in Open(type)
            where !Faces(member).Any(asked.Contains) && !Has<PromisedAttribute>(member)
            select member;
        Assert.True(!forgotten.Any(), $"To be deleted, made internal, or marked as promised:\n{string.Join('\n', forgotten)}");
    }

    /// <summary>Public methods and properties, and columns of tables. Methods that implement an interface aren't called by their names.</summary>
    static IEnumerable<IMemberDefinition> Open(TypeDefinition type) =>
    [
        .. type.Methods.Where(static method => !method.IsSpecialName && IsCode(method)),
        .. type.Properties.Where(static property => property.GetMethod is { } get && IsCode(get)),
        .. type.Fields.Where(field => type.Namespace == typeof(ResItemInfo).Namespace && field.Name != "id" && Has<ProtoMemberAttribute>(field)),
    ];

    static bool IsCode(MethodDefinition method) => method is { IsPublic: true, IsVirtual: false } && !Has<CompilerGeneratedAttribute>(method);

    static IEnumerable<IMemberDefinition> Faces(IMemberDefinition member) =>
        member is PropertyDefinition property ? new[] { property.GetMethod, property.SetMethod }.OfType<IMemberDefinition>() : [member];

    static bool Has<T>(ICustomAttributeProvider member) => member.CustomAttributes.Any(static mark => mark.AttributeType.Name == typeof(T).Name);

    static bool MayKnow(string room, string home, TypeDefinition type) =>
        Knowledge.All(rule => !rule.Rooms.Any(room.StartsWith) || rule.Known.Any(home.StartsWith))
        && (!home.StartsWith("Features/") || !type.Name.EndsWith("View") || home == "Cells" || FeatureOf(room) == FeatureOf(home));

    static string FeatureOf(string room) => string.Join('/', room.Split('/').Take(2));

    static TypeDefinition Outermost(TypeDefinition type) => type.DeclaringType is { } outer ? Outermost(outer) : type;

    /// <summary>The folder of its file.</summary>
    static string? RoomOf(MethodDefinition method) =>
        method.DebugInformation.SequencePoints.FirstOrDefault()?.Document.Url.Replace('\\', '/').Split("/src/Game/") is [_, var file]
            ? Path.GetDirectoryName(file)!.Replace('\\', '/') : null;
}
