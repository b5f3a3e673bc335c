using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>Answers each question with the next thing it was given, however bad: late, cut off, wrong, a page of something else.</summary>
sealed class WebServer : IDisposable
{
    readonly TcpListener door = new(IPAddress.Loopback, 0);
    readonly Queue<string> answers;

    public WebServer(params string[] answers)
    {
        this.answers = new(answers);
        door.Start();
        _ = Task.Run(Welcome);
    }

    /// <summary>What an answer begins with that ends before it should.</summary>
    public const string Cut = "CUT ";
    /// <summary>What an answer begins with that waits for <see cref="Hurry"/>.</summary>
    public const string Late = "LATE ";

    readonly SemaphoreSlim patience = new(0);

    public string Address => $"http://127.0.0.1:{((IPEndPoint)door.LocalEndpoint).Port}/";
    public List<string> Asked { get; } = [];

    public void Hurry() => patience.Release();

    public void Dispose()
    {
        door.Stop();
        patience.Dispose();
    }

    async Task Welcome()
    {
        try
        {
            while (true)
            {
                using TcpClient guest = await door.AcceptTcpClientAsync();
                using NetworkStream stream = guest.GetStream();
                byte[] question = new byte[8192];
                int length = await stream.ReadAsync(question);
                string text = Encoding.UTF8.GetString(question, 0, length);
                // The body may come after the header.
                if (text.StartsWith("POST") && text.EndsWith("\r\n\r\n")) text += Encoding.UTF8.GetString(question, 0, await stream.ReadAsync(question));
                lock (Asked) Asked.Add(text);
                if (!answers.TryDequeue(out string? answer)) continue;
                if (answer.StartsWith(Late))
                {
                    await patience.WaitAsync();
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
