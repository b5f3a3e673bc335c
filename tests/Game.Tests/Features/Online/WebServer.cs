using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>Web server that gives each request the next of its answers. They can be late, cut off, or no HTTP at all.</summary>
sealed class WebServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly Queue<string> answers;

    public WebServer(params string[] answers)
    {
        this.answers = new(answers);
        listener.Start();
        _ = Task.Run(Serve);
    }

    /// <summary>Put before an answer, ends it before its announced length.</summary>
    public const string Cut = "CUT ";
    /// <summary>Put before an answer, keeps it back until <see cref="SendLateAnswer"/>.</summary>
    public const string Late = "LATE ";

    readonly SemaphoreSlim lateAnswers = new(0);

    public string Address => $"http://127.0.0.1:{((IPEndPoint)listener.LocalEndpoint).Port}/";
    /// <summary>All requests, with header and body.</summary>
    public List<string> Asked { get; } = [];

    public void SendLateAnswer() => lateAnswers.Release();

    public void Dispose()
    {
        listener.Stop();
        lateAnswers.Dispose();
    }

    async Task Serve()
    {
        try
        {
            while (true)
            {
                using TcpClient client = await listener.AcceptTcpClientAsync();
                using NetworkStream stream = client.GetStream();
                byte[] request = new byte[8192];
                int length = await stream.ReadAsync(request);
                string text = Encoding.UTF8.GetString(request, 0, length);
                // The body may come after the header.
                if (text.StartsWith("POST") && text.EndsWith("\r\n\r\n")) text += Encoding.UTF8.GetString(request, 0, await stream.ReadAsync(request));
                lock (Asked) Asked.Add(text);
                if (!answers.TryDequeue(out string? answer)) continue;
                if (answer.StartsWith(Late))
                {
                    await lateAnswers.WaitAsync();
                    answer = answer[Late.Length..];
                }
                bool isCut = answer.StartsWith(Cut);
                if (isCut) answer = answer[Cut.Length..];
                string status = answer.StartsWith("HTTP")
                    ? answer : $"HTTP/1.1 200 OK\r\nContent-Length: {Encoding.UTF8.GetByteCount(answer) + (isCut ? 9 : 0)}\r\n\r\n{answer}";
                await stream.WriteAsync(Encoding.UTF8.GetBytes(status));
            }
        }
        catch (Exception fault) when (fault is IOException or SocketException or ObjectDisposedException or OperationCanceledException) { }
    }
}
