using System.Globalization;
using System.Reflection;
using Qelmarch.Bench;
using Qelmarch.Engine;

if (ColdStart.IsTask(args)) return 0;

// Times are set for eight free cores without a graphics card; a busy or smaller machine may take so many times as long.
float patience = args is ["--patience", var times] ? float.Parse(times, CultureInfo.InvariantCulture) : 1;
Log.Written += static (level, text) => { if (level == LogLevel.Error) Console.Error.WriteLine(text); };

bool over = false;
foreach (Measure measure in Benches().SelectMany(Run))
{
    double limit = measure.Unit is Unit.Milliseconds ? measure.Limit * patience : measure.Limit;
    bool good = measure.Value <= limit;
    over |= !good;
    Console.WriteLine($"{measure.Name,-58}{Text(measure.Value, measure.Unit),10}{Text(limit, measure.Unit),10}  {(good ? "ok" : "OVER")}");
}
return over ? 1 : 0;

static IEnumerable<MethodInfo> Benches() => typeof(Measure).Assembly.GetTypes()
    .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.NonPublic | BindingFlags.Public))
    .Where(method => method.IsDefined(typeof(BenchAttribute)));

static IEnumerable<Measure> Run(MethodInfo bench) => (IEnumerable<Measure>)bench.Invoke(null, BindingFlags.DoNotWrapExceptions, null, [], null)!;

static string Text(double value, Unit unit) => unit switch
{
    Unit.Milliseconds => FormattableString.Invariant($"{value:0.##} ms"),
    Unit.Bytes => FormattableString.Invariant($"{value:0} B"),
    _ => FormattableString.Invariant($"{value:0.00} x"),
};
