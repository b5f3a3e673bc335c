namespace Qelmarch.Game;

/// <summary>Gives objects for scenes. They go back with <see cref="ObjectBaseRes.Return"/>.</summary>
public static class ResPoolMgr
{
    /// <summary>Takes an object by its id in the resource table. Null when there is none.</summary>
    public static ObjectBaseRes? CreateGoRes(uint id, bool stay = false)
    {
        if (TableResMgr.GetRecordById<TabGameResData>(id) is not { } row) return null;
        if (PoolManager.Instance.Create(row.res_path, row.res_name, stay) is not { } made) return null;
        made.obj.LocalScale = new(row.scale, row.scale_y, 1);
        return made;
    }

    public static ObjectBaseRes? CreateGoRes(string bundle, string name) => PoolManager.Instance.Create(bundle, name);

    /// <summary>Takes a figure, such as "hero20001".</summary>
    [Promised] public static ObjectBaseRes? CreateRoleRes(string source) => CreateGoRes($"animations/{source}", source);

    /// <summary>Takes an effect by its bundle, such as "fxs/fire".</summary>
    [Promised] public static ObjectBaseRes? CreateFxRes(string path) => CreateGoRes(path, path[(path.LastIndexOf('/') + 1)..] + "@fx");

    /// <summary>Makes an object that belongs to no pool: its user destroys it.</summary>
    public static SceneObject? CreateGo(string bundle, string name) => Prefabs.Make(bundle, name);

    /// <summary>Frees all pools and bundles of a scene.</summary>
    public static void UnloadAll(bool withStay = false)
    {
        PoolManager.Instance.Clear();
        Assets.ReturnAll(withStay);
    }
}
