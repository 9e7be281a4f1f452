using System.Security.Cryptography;
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Web;
using Billable.Framework.Server;
using Billable.LocalServer;
using Billable.LocalServer.Hosting;

namespace Billable;

/// <summary>Points the game at the server it was given, or at a local one that lives as long as this does.</summary>
internal sealed class ServerLink : IInstaller, IDisposable
{
    private const int SigningValueLength = 32;

    private readonly CoreServerSettings _settings;
    private readonly EmbeddedServer? _embedded;
    private readonly InMemoryTransport? _inMemory;

    public ServerLink(GameSetup setup)
    {
        // Any program on this machine can reach the built-in server's port, but only this process knows what to sign with.
        var signingValue =
            setup.SigningValue ?? (setup.Server is null ? RandomNumberGenerator.GetHexString(SigningValueLength) : null);
        var options = new ServerOptions
        {
            Content = setup.Content,
            Data = setup.Data,
            Clock = setup.WallClock,
            Seed = setup.Seed + 1,
            SigningValue = signingValue ?? ServerOptions.DefaultSigningValue,
            IsEmbedded = true,
            IsDurable = !setup.IsSimulated,
        };
        if (setup is { Server: null, IsSimulated: true })
            _inMemory = new InMemoryTransport(options);
        else if (setup.Server is null)
            _embedded = new EmbeddedServer(options);

        _settings = new CoreServerSettings
        {
            Address = setup.Server?.AbsoluteUri ?? _embedded?.Address ?? CoreServerSettings.DefaultAddress,
            SigningValue = signingValue,
            IsDevelopmentBuild = setup.IsDevelopmentBuild,
        };
    }

    public void Install(ContainerBuilder builder)
    {
        builder.Instance(_settings);
        if (_inMemory is not null)
            builder.Instance<IWebTransport>(_inMemory);
    }

    public void Dispose()
    {
        _embedded?.Dispose();
        _inMemory?.Dispose();
    }
}
