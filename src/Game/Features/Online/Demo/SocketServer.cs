/*
 * Listens on the address of the settings and, on each update, accepts waiting clients, reads once
 * from each client and sends what came to the whole list, the sender included. SocketClient wraps
 * one connection and closes itself on a socket fault or when the other side has gone; SendAll
 * later drops such clients from the list.
 */
using System.Net.Sockets;

namespace Qelmarch.Game;

/// <summary>Developers' server that sends whatever it receives to all of its clients.</summary>
public sealed class SocketServer : Component
{
    /// <summary>Most clients that wait to be accepted.</summary>
    const int MaxConnect = 10;

    readonly List<SocketClient> socketClient = [];
    Socket? socketServer;

    protected override void OnCreated()
    {
        try { StartSocket(); }
        catch (SocketException fault) { Log.Warning($"Demo server: {fault.Message}"); }
    }

    protected override void OnDestroyed()
    {
        socketServer?.Dispose();
        foreach (SocketClient client in socketClient) client.Close();
    }

    void StartSocket()
    {
        if (SocketCfg.Listener is not { } address) return;
        socketServer = new(address.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        socketServer.Bind(address);
        socketServer.Listen(MaxConnect);
        Log.Info("等待客户端连接");
    }

    protected override void OnUpdate()
    {
        // Null without an address, and unbound when Bind has failed, as the field is set before
        // that call.
        if (socketServer is not { IsBound: true }) return;
        while (socketServer.Poll(0, SelectMode.SelectRead)) OnAccept(socketServer.Accept());
        // Loops over a copy, since SendAll can remove clients from the list meanwhile.
        foreach (SocketClient client in socketClient.ToArray())
            if (client.Receive() is { Length: > 0 } data) SendAll(data);
    }

    void OnAccept(Socket accepted)
    {
        var client = new SocketClient(accepted);
        socketClient.Add(client);
        Log.Info($"连接成功:{client.GetAddress}");
    }

    void SendAll(byte[] data)
    {
        // Goes backwards, so that RemoveAt shifts only clients that have had their turn: removing
        // index 1 moves index 2, which is done.
        for (int i = socketClient.Count - 1; i >= 0; i--)
        {
            if (socketClient[i].IsConnected) socketClient[i].Send(data);
            else socketClient.RemoveAt(i);
        }
    }
}

/// <summary>A client of <see cref="SocketServer"/>.</summary>
sealed class SocketClient(Socket socketClient)
{
    const int BufferSize = 1024;

    readonly byte[] readBuff = new byte[BufferSize];

    public bool IsUse { get; private set; } = true;
    public bool IsConnected => IsUse && socketClient.Connected;
    public string GetAddress => IsUse ? $"{socketClient.RemoteEndPoint}" : "无法获得地址！";

    public void Close()
    {
        IsUse = false;
        socketClient.Dispose();
    }

    /// <summary>The next bytes from the client; empty when there are none.</summary>
    public byte[] Receive()
    {
        try
        {
            // Poll is also true when the other side has closed; Receive then returns 0 instead of
            // waiting.
            if (!IsConnected || !socketClient.Poll(0, SelectMode.SelectRead)) return [];
            int count = socketClient.Receive(readBuff);
            if (count == 0) Close();   // the client has gone
            // The range makes a new array, so the next Receive can't overwrite bytes that are
            // still being sent.
            return readBuff[..count];
        }
        catch (SocketException)
        {
            Close();
            return [];
        }
    }

    /// <summary>Sends without waiting, so that a slow client doesn't stop the game.</summary>
    public async void Send(byte[] data)
    {
        // Nobody can await this method, so faults of the connection must be caught here.
        try { await socketClient.SendAsync(data); }
        catch (Exception fault) when (fault is SocketException or ObjectDisposedException) { Close(); }
    }
}
