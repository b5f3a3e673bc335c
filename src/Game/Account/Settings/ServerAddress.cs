using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Qelmarch.Game;

/// <summary>Address of a server, and how to check that it is the right one.</summary>
/// <param name="IsEnciphered">True when the connection is encrypted and the server has to prove its name.</param>
/// <param name="Authority">File with the root certificate of the server; empty when the computer already trusts it.</param>
public sealed record ServerAddress(string Host, int Port, bool IsEnciphered = false, string Authority = "")
{
    /// <summary>The stream on which to talk to the server: encrypted once the server has proved its name, or the plain one.</summary>
    internal async Task<Stream> Secure(Stream plain, CancellationToken end)
    {
        if (!IsEnciphered) return plain;
        // No addresses in the certificate are followed before it is trusted.
        var trust = new X509ChainPolicy { DisableCertificateDownloads = true, RevocationMode = X509RevocationMode.NoCheck };
        if (Authority.Length > 0)
        {
            trust.TrustMode = X509ChainTrustMode.CustomRootTrust;
            trust.CustomTrustStore.ImportFromPemFile(Authority);
        }
        var options = new SslClientAuthenticationOptions { TargetHost = Host, CertificateChainPolicy = trust };
        var stream = new SslStream(plain);
        try { await stream.AuthenticateAsClientAsync(options, end); }
        catch
        {
            await stream.DisposeAsync();
            throw;
        }
        return stream;
    }
}
