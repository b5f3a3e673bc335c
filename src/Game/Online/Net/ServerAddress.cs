using System.Net.Security;
using System.Security.Cryptography.X509Certificates;

namespace Qelmarch.Game;

/// <summary>A server, and how to know that it is the right one.</summary>
/// <param name="IsEnciphered">Nobody on the way can read along, and the server has to prove its name.</param>
/// <param name="Authority">A file with the certificate of whoever vouches for it; empty when the computer knows him.</param>
public sealed record ServerAddress(string Host, int Port, bool IsEnciphered = false, string Authority = "")
{
    internal async Task<Stream> Greet(Stream plain, CancellationToken end)
    {
        if (!IsEnciphered) return plain;
        // What a certificate says is nothing to go by before it is trusted: not even where more of them are to be fetched.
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
