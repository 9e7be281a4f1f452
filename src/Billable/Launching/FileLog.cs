using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Storage;
using Serilog;
using Serilog.Core;
using Serilog.Events;

namespace Billable.Launching;

/// <summary>The log, as a few files of limited size in the data folder. A disk that cannot take it stops nothing.</summary>
internal sealed class FileLog : ILogSink, IDisposable
{
    private readonly Logger _logger;

    public FileLog(DataFolder data)
    {
        Folder = data.LogFolder;
        _logger = new LoggerConfiguration()
            .WriteTo.File(
                Path.Combine(Folder, "game.log"),
                formatProvider: CultureInfo.InvariantCulture,
                fileSizeLimitBytes: 2 << 20,
                rollOnFileSizeLimit: true,
                retainedFileCountLimit: 3
            )
            .CreateLogger();
    }

    public string Folder { get; }

    public void Write(LogLevel level, string message, Exception? error)
    {
        var severity = level switch
        {
            LogLevel.Error => LogEventLevel.Error,
            LogLevel.Warning => LogEventLevel.Warning,
            _ => LogEventLevel.Information,
        };
        // The line that opened the run may have rolled out of the files by the time an error is reported.
        _logger.Write(severity, error, "{Text:l}", level == LogLevel.Error ? $"({GameHost.Version}) {message}" : message);
    }

    public void Dispose()
    {
        try
        {
            _logger.Dispose();
        }
        catch (IOException)
        {
            // The disk is full, and the last lines are lost.
        }
    }
}
