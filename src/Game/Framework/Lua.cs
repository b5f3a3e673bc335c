namespace Qelmarch.Game;

public static class Lua { public static bool Call(string name) => false; }
