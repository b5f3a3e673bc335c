using System.Globalization;
using System.Reflection;
using Qelmarch.Bench;
using Qelmarch.Engine;

if (ColdStart.IsTask(args)) return 0;

// Times are set for eight free cores without a graphics card; a busy or smaller machine may take so many times as long.
float patience = args is ["--patience", var times] ? float.Parse(times, CultureInfo.InvariantCulture) : 1;
Log.Written += static (level, text) => { if (level == LogLevel.Error) Console.Error.WriteLine(text); };

bool over = false;
foreach (MethodInfo bench in typeof(Measure).Assembly.GetTypes().SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public)).Where(method => method.IsDefined(typeof(BenchAttribute))))
    foreach (Measure measure in (IEnumerable<Measure>)bench.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [], null)!)
    {
        double limit = measure.Unit is Unit.Milliseconds ? measure.Limit * patience : measure.Limit;
        bool good = measure.Value <= limit;
        over |= !good;
        Console.WriteLine($"{measure.Name,-58}{Text(measure.Value),10}{Text(limit),10}  {(good ? "ok" : "OVER")}");

        string Text(double value) => measure.Unit switch
        {
            Unit.Milliseconds => string.Create(CultureInfo.InvariantCulture, $"{value:0.##} ms"), Unit.Bytes => string.Create(CultureInfo.InvariantCulture, $"{value:0} B"), _ => string.Create(CultureInfo.InvariantCulture, $"{value:0.00} x"),
        };
    }
return over ? 1 : 0;
