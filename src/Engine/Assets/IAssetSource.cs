namespace Qelmarch.Engine;

/// <summary>Where the bytes of assets come from: bundle files in the game, a few lines in a test.</summary>
public interface IAssetSource
{
    /// <summary>The bytes of an asset; null when there is none. Case doesn't matter.</summary>
    byte[]? Read(string bundle, string name);
    /// <summary>Everything in a bundle, in the order of their names.</summary>
    IEnumerable<string> Names(string bundle);
}
