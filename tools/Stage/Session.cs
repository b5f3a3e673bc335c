using System.Numerics;
using Qelmarch.Art;
using Qelmarch.Engine;
using Qelmarch.Game;
using SkiaSharp;

namespace Qelmarch.Stage;

/// <summary>The running game, its clock stepped as fast as the processor allows. Everything it is told goes through the real input.</summary>
sealed class Session : IDisposable
{
    const double Frame = 1 / 60.0;
    /// <summary>A script that waits longer than this has a fault.</summary>
    const int MostPasses = 20;

    readonly string output;
    readonly string passing = Directory.CreateTempSubdirectory("qelmarch").FullName;
    readonly BundleFiles files = BundleFiles.BesideProgram();
    SKSurface surface = Surface(Screen.Design);
    Headless? device;
    Exception? fault;
    Player? player;
    string? folder;
    int games;
    List<float>? heard;

    public Session(string output)
    {
        this.output = output;
        Log.Written += static (level, text) => Console.WriteLine($"  {level}: {text}");
        Log.Faulted += caught => fault ??= caught;
    }

    /// <summary>What the computer's clock shows when a game starts. The same for every run, so that each runs the same way.</summary>
    public DateTime Date { get; set; } = new(2026, 3, 2, 9, 0, 0);
    public ulong Seed { get; set; } = 1;
    public bool IsRunning => device != null;
    /// <summary>Seconds that somebody has sat before the game, also before he came back to it.</summary>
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

    /// <summary>Starts the game with this data folder, or with an empty one. A game that runs already is closed as a player would.</summary>
    public void Start(string? folder = null)
    {
        Close();
        if (folder != this.folder) player = null;   // somebody else plays
        this.folder = Directory.CreateDirectory(folder ?? Path.Combine(passing, $"game{++games}")).FullName;
        device = new(this.folder);
        Chance.Seed(Seed);
        PlatformTime.Computer = () => Date.AddSeconds(Clock.SinceStart);
        GameHost.Start(device, files);
        // What was painted for an earlier run is as good as new.
        Assets.KeepPictures(Path.Combine(AppContext.BaseDirectory, "pictures"));
        Pass(Frame);
    }

    /// <summary>The same player comes back, after a while if he likes.</summary>
    public void Restart(TimeSpan away = default)
    {
        Date = Date.AddSeconds(Clock.SinceStart) + away;
        Start(folder);
    }

    /// <summary>Gives the machine a network. From now on time goes on as outside, for others to keep up.</summary>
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

    /// <summary>Lets game time pass. It stands while anything is being painted.</summary>
    public void Pass(double seconds)
    {
        EnsureRunning();
        for (double left = seconds; left > Frame / 2; left -= Frame) StepFrame();
    }

    /// <summary>Has something happen in the game, and lets it come into sight.</summary>
    public void Do(Action what)
    {
        EnsureRunning();
        what();
        Pass(.3);
    }

    /// <summary>Lets time pass until something is so; false when it never was.</summary>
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

    /// <summary>The player drags the window to another size.</summary>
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
        Pass(Frame * 3);
    }

    /// <summary>The mouse wheel.</summary>
    public void Turn(Vector2 pixel, float lines)
    {
        Input.Move(pixel);
        Input.Turn(lines);
        Pass(Frame * 3);
    }

    /// <summary>A tap there closes the game.</summary>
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
        Pass(.2);   // held still at the end, so that nothing is thrown
        Input.Button(0, false, to);
        Pass(Frame * 3);
    }

    /// <summary>Saves what a player would see now.</summary>
    public string Shoot(string name)
    {
        Draw();
        using SKImage picture = surface.Snapshot();
        return Save(picture, name);
    }

    /// <summary>Saves what a player would see in the next seconds: pictures side by side, each with its time.</summary>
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
        // What comes into sight may bring more with it.
        for (int i = 0; i < MostPasses; i++)
        {
            World.Frame(0, surface.Canvas);
            if (!Assets.IsPainting) break;
            BackgroundWork.Finish();
        }
    }

    /// <summary>Where something goes that whoever runs the script wants to look at.</summary>
    public string FileFor(string name) => Path.Combine(Directory.CreateDirectory(output).FullName, name);

    string Save(SKImage picture, string name)
    {
        string file = FileFor(name + ".png");
        using SKData png = picture.Encode(SKEncodedImageFormat.Png, 100)!;
        File.WriteAllBytes(file, png.ToArray());
        return file;
    }

    /// <summary>For steps that look into the game at once: a script may begin with any of them.</summary>
    public void EnsureRunning()
    {
        if (device == null) Start();
    }

    /// <summary>Keeps what is heard from now on. Time goes on as outside, because tunes are played while one hears them.</summary>
    public void Record() => heard = [];

    public float[] EndRecord()
    {
        float[] all = [.. heard ?? throw new StepException("Nobody listens: begin with \"record\"")];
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
        Directory.Delete(passing, recursive: true);
    }
}
