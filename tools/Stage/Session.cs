using System.Numerics;
using Qelmarch.Art;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Stage;

/// <summary>The running game. Its clock is stepped as fast as the processor allows, and taps and keys go through the real input.</summary>
sealed class Session : IDisposable
{
    const double Frame = 1 / 60.0;
    /// <summary>Most times that a step waits for new pictures. More are a sign of a fault.</summary>
    const int MostPasses = 20;

    readonly string output;
    /// <summary>Folder for the saves of new games, deleted at the end.</summary>
    readonly string temporary = Directory.CreateTempSubdirectory("qelmarch").FullName;
    readonly BundleFiles files = BundleFiles.BesideProgram();
    SKSurface surface = Surface(Screen.Design);
    Headless? device;
    Exception? fault;
    Player? player;
    /// <summary>Data folder of the running game.</summary>
    string? folder;
    int games;
    /// <summary>Samples recorded so far; null when nothing is recorded.</summary>
    List<float>? heard;

    public Session(string output)
    {
        this.output = output;
        Log.Written += static (level, text) => Console.WriteLine($"  {level}: {text}");
        Log.Faulted += caught => fault ??= caught;
    }

    /// <summary>Date at which a new game starts. It is the same for every run, so that runs can be compared.</summary>
    public DateTime Date { get; set; } = new(2026, 3, 2, 9, 0, 0);
    public ulong Seed { get; set; } = 1;
    public bool IsRunning => device != null;
    /// <summary>Seconds that the player has played, restarts included.</summary>
    public double Played { get; private set; }
    public Player Player => player ??= new(this);

    public bool Play(Step step)
    {
        Console.WriteLine($"{step.Line,4}  {step.Text}");
        fault = null;
        try
        {
            step.Do(this);
            if (fault != null) throw new StepException($"The game met a fault: {fault.Message}");
            return true;
        }
        catch (StepException failed)
        {
            Console.Error.WriteLine($"Line {step.Line}, \"{step.Text}\": {failed.Message}");
            if (IsRunning) Console.Error.WriteLine($"This moment: {Shoot("failed")}");
            return false;
        }
    }

    /// <summary>Starts the game with a data folder, or with an empty one. A running game is closed first, as by a player.</summary>
    public void Start(string? folder = null)
    {
        Close();
        if (folder != this.folder) player = null;   // another data folder is another player
        this.folder = Directory.CreateDirectory(folder ?? Path.Combine(temporary, $"game{++games}")).FullName;
        device = new(this.folder);
        Chance.Seed(Seed);
        PlatformTime.Computer = () => Date.AddSeconds(Clock.SinceStart);
        GameHost.Start(device, files);
        // Pictures painted in an earlier run are used again.
        Assets.KeepPictures(Path.Combine(AppContext.BaseDirectory, "pictures"));
        Pass(Frame);
    }

    /// <summary>Closes the game and starts it again for the same player, `away` later.</summary>
    public void Restart(TimeSpan away = default)
    {
        Date = Date.AddSeconds(Clock.SinceStart) + away;
        Start(folder);
    }

    /// <summary>
    /// Gives the game a network, and returns its data folder. From now on time passes as outside, so that servers can keep up.
    /// </summary>
    public string Connect()
    {
        EnsureRunning();
        device!.HasNetwork = true;
        return device.DataFolder;
    }

    void Close()
    {
        if (device != null) Device.TellQuitting();
        device = null;
    }

    /// <summary>Lets game time pass. The clock stands while pictures are being painted.</summary>
    public void Pass(double seconds)
    {
        EnsureRunning();
        for (double left = seconds; left > Frame / 2; left -= Frame) StepFrame();
    }

    /// <summary>Runs an action in the game, and waits until its result is drawn.</summary>
    public void Do(Action what)
    {
        EnsureRunning();
        what();
        Pass(.3);
    }

    /// <summary>Lets time pass until `so` is true. False when the seconds were over first.</summary>
    public bool PassUntil(Func<bool> so, double seconds)
    {
        EnsureRunning();
        for (double left = seconds; !so(); left -= Frame)
        {
            if (left <= 0) return false;
            StepFrame();
        }
        return true;
    }

    /// <summary>Changes the size of the window.</summary>
    public void Resize(Vector2 size)
    {
        surface.Dispose();
        surface = Surface(size);
        Screen.Resize(size.X, size.Y);
        Pass(1);
    }

    static SKSurface Surface(Vector2 size) => SKSurface.Create(new SKImageInfo((int)size.X, (int)size.Y));

    public void Tap(Vector2 pixel)
    {
        Input.Move(pixel);
        Pass(Frame);
        Input.Button(0, true, pixel);
        Pass(Frame * 3);
        Input.Button(0, false, pixel);
        Pass(.3);   // sooner, the next tap would count as one for what this tap has replaced
    }

    /// <summary>Turns the mouse wheel at a pixel.</summary>
    public void Turn(Vector2 pixel, float lines)
    {
        Input.Move(pixel);
        Input.Turn(lines);
        Pass(Frame * 3);
    }

    /// <summary>Taps a pixel. True when that closes the game.</summary>
    public bool EndsBy(Vector2 pixel)
    {
        try { Tap(pixel); }
        catch (EndedException) { return true; }
        return false;
    }

    public void Press(Key key)
    {
        Input.Press(new(key));
        Pass(Frame * 3);
    }

    public void Drag(Vector2 from, Vector2 to)
    {
        const int Moves = 20;
        Input.Button(0, true, from);
        for (int i = 1; i <= Moves; i++)
        {
            Pass(Frame);
            Input.Move(Vector2.Lerp(from, to, i / (float)Moves));
        }
        Pass(.2);   // the pointer rests at the end, so that the list isn't thrown
        Input.Button(0, false, to);
        Pass(Frame * 3);
    }

    /// <summary>Saves a picture of the screen.</summary>
    public string Shoot(string name)
    {
        Draw();
        using SKImage picture = surface.Snapshot();
        return Save(picture, name);
    }

    /// <summary>Saves pictures of the next seconds side by side, each with its time.</summary>
    public string Film(string name, double seconds, int moments, SKRect part)
    {
        const int Across = 4;
        const float Wide = 480;
        float scale = Wide / part.Width, high = part.Height * scale;
        using var strip = SKSurface.Create(new SKImageInfo((int)Wide * Across, (int)(high * MathF.Ceiling(moments / (float)Across))));
        using var font = new SKFont(SKTypeface.Default, 18);
        using var ink = new SKPaint { Color = SKColors.Yellow, IsAntialias = true };
        for (int i = 0; i < moments; i++)
        {
            Draw();
            using SKImage picture = surface.Snapshot();
            SKRect to = SKRect.Create(i % Across * Wide, i / Across * high, Wide, high);
            strip.Canvas.DrawImage(picture, part, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            strip.Canvas.DrawText($"{i * seconds / moments:0.00}", to.Left + 6, to.Top + 20, SKTextAlign.Left, font, ink);
            Pass(seconds / moments);
        }
        using SKImage all = strip.Snapshot();
        return Save(all, name);
    }

    void Draw()
    {
        EnsureRunning();
        // Newly drawn objects may ask for more pictures.
        for (int i = 0; i < MostPasses; i++)
        {
            World.Frame(0, surface.Canvas);
            if (!Assets.IsPainting) break;
            BackgroundWork.Finish();
        }
    }

    /// <summary>Path of a file in the folder for results.</summary>
    public string FileFor(string name) => Path.Combine(Directory.CreateDirectory(output).FullName, name);

    string Save(SKImage picture, string name)
    {
        string file = FileFor(name + ".png");
        using SKData png = picture.Encode(SKEncodedImageFormat.Png, 100)!;
        File.WriteAllBytes(file, png.ToArray());
        return file;
    }

    /// <summary>Starts the game if it doesn't run yet, so that a script can begin with any step.</summary>
    public void EnsureRunning()
    {
        if (device == null) Start();
    }

    /// <summary>Begins to record sound. From now on time passes as outside, because tunes are made while they play.</summary>
    public void Record() => heard = [];

    public float[] EndRecord()
    {
        float[] all = [.. heard ?? throw new StepException("Nothing is recorded: begin with \"record\"")];
        heard = null;
        return all;
    }

    void Listen()
    {
        var part = new float[(int)Math.Round(Frame * Recording.Rate) * 2];
        Mixer.Fill(part, Recording.Rate);
        heard!.AddRange(part);
    }

    void StepFrame()
    {
        if (device!.Quits > 0)
        {
            Close();
            throw new EndedException();
        }
        World.Frame(Frame);
        Played += Frame;
        if (Assets.IsPainting) BackgroundWork.Finish();
        if (heard != null) Listen();
        if (device.HasNetwork || heard != null) Task.Delay(TimeSpan.FromSeconds(Frame)).Wait();
    }

    public void Dispose()
    {
        Close();
        surface.Dispose();
        Directory.Delete(temporary, recursive: true);
    }
}
