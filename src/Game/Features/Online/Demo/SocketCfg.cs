using System.Net;

namespace Qelmarch.Game;

/// <summary>Settings of the developers' sockets. Without an address, nothing connects or listens.</summary>
static class SocketCfg
{
    const int Port = 8080;

    /// <summary>Where <see cref="Client"/> connects to.</summary>
    public static IPEndPoint? Server => Read(RemoteSetControl.Instance.DemoServer);
    /// <summary>Where <see cref="SocketServer"/> listens.</summary>
    public static IPEndPoint? Listener => Read(RemoteSetControl.Instance.DemoListener);

    static IPEndPoint? Read(string text) =>
        IPEndPoint.TryParse(text, out IPEndPoint? address) ? new(address.Address, address.Port > 0 ? address.Port : Port) : null;
}
