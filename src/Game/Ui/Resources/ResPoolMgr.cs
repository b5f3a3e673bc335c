namespace Qelmarch.Game;

/// <summary>Where everybody takes objects for a scene from. They go back with <see cref="ObjectBaseRes.Return"/>.</summary>
public static class ResPoolMgr
{
    /// <summary>By its id in the resource table, in the size that stands there.</summary>
    public static ObjectBaseRes? CreateGoRes(uint id, bool stay = false)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } row) return null;
        if (PoolManager.Instance.Create(row.res_path, row.res_name, stay) is not { } made) return null;
        made.obj.LocalScale = new(row.scale, row.scale_y, 1);
        return made;
    }

    public static ObjectBaseRes? CreateGoRes(string bundle, string name) => PoolManager.Instance.Create(bundle, name);

    /// <summary>"hero20001" with its movements.</summary>
    [Promised] public static ObjectBaseRes? CreateRoleRes(string source) => CreateGoRes($"animations/{source}", source);

    /// <summary>An effect by its bundle, "fxs/fire".</summary>
    [Promised] public static ObjectBaseRes? CreateFxRes(string path) => CreateGoRes(path, path[(path.LastIndexOf('/') + 1)..] + "@fx");

    /// <summary>One that belongs to no pool: its user destroys it.</summary>
    public static SceneObject? CreateGo(string bundle, string name) => Prefabs.Make(bundle, name);

    /// <summary>A scene is over.</summary>
    public static void UnloadAll(bool withStay = false)
    {
        PoolManager.Instance.Clear();
        Assets.ReturnAll(withStay);
    }
}
