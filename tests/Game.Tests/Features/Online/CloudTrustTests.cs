/*
 * Checks that saves travel over an encrypted connection and that registration stops when the
 * server can't prove who it is. Proof makes a signing authority and a server certificate signed by
 * it, and writes the authority's certificate to a temporary file. A test then gives the server
 * certificate to Serve, with settings that name this file or leave it out, before it begins the
 * game.
 */
using System.Net;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using Qelmarch.Server;

namespace Qelmarch.Game.Tests.Features.Online;

/// <summary>Encrypted connections, and servers that can't be trusted.</summary>
public sealed class CloudTrustTests : CloudFixture
{
    /// <summary>
    /// The file exists, empty, from the start. Proof fills it, and the player's settings refer to
    /// it by path.
    /// </summary>
    readonly string authority = Path.GetTempFileName();

    public override void Dispose()
    {
        base.Dispose();
        File.Delete(authority);
    }

    /// <summary>Makes a server's certificate, and saves that of its signer for the player.</summary>
    X509Certificate2 Proof(string address)
    {
        // Both certificates get the same span, since signing fails when the server's reaches
        // beyond its signer's.
        DateTimeOffset from = new(2020, 1, 1, 0, 0, 0, default), to = from.AddYears(100);
        using var key = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var own = new CertificateRequest("CN=Gululu", key, HashAlgorithmName.SHA256);
        // Marks the certificate as an authority, without which it couldn't sign another. The 0 has
        // no effect, because the argument before it says that there is no path limit.
        own.CertificateExtensions.Add(new X509BasicConstraintsExtension(true, false, 0, true));
        using X509Certificate2 signer = own.CreateSelfSigned(from, to);
        File.WriteAllText(authority, signer.ExportCertificatePem());

        using var serverKey = ECDsa.Create(ECCurve.NamedCurves.nistP256);
        var server = new CertificateRequest("CN=saves", serverKey, HashAlgorithmName.SHA256);
        var names = new SubjectAlternativeNameBuilder();
        // The client connects to an address, so the certificate has to list that address. The name
        // "saves" wouldn't match it.
        names.AddIpAddress(IPAddress.Parse(address));
        server.CertificateExtensions.Add(names.Build());
        using X509Certificate2 signed = server.Create(signer, from, to, [17]);
        // Signing yields only the public part. The server also needs the private key, and the copy
        // stays usable after key and certificate here are disposed of. The caller disposes of it.
        return signed.CopyWithPrivateKey(serverKey);
    }

    [Fact]
    public void Save_is_transferred_over_an_encrypted_connection()
    {
        using X509Certificate2 proof = Proof("127.0.0.1");
        Serve(new(certificate: proof), $"\"ServerAuthority\": \"{authority}\"");
        Play(new());
        Assert.True(Register() && LogIn());
        Game.Account.AddMoney(ECoinType.Gold, 777);
        var sent = Print(Game.Account);
        Assert.True(Ask(CloudSave.Upload));

        var there = new Account.MemoryDisk();
        Play(there);
        Assert.True(LogIn());
        Ask(static _ => CloudSave.Download());
        ConfirmWinSys.Instance.Answer(yes: true);
        Play(there);
        Assert.Equal(sent, Print(Game.Account));
    }

    [Theory]
    [InlineData("127.0.0.2", true, 0, CloudTexts.ServerIsDistrusted)]    // another server's name
    [InlineData("127.0.0.1", false, 0, CloudTexts.ServerIsDistrusted)]   // signed by an unknown authority
    [InlineData("127.0.0.1", true, 600, CloudTexts.NoConnection)]         // says nothing
    [InlineData(null, true, 0, CloudTexts.NoConnection)]                  // speaks in the clear only
    public void Password_is_only_sent_to_a_trusted_server(string? address, bool isKnown, double pause, int told)
    {
        using X509Certificate2? proof = address != null ? Proof(address) : null;
        var server = new SaveServer(certificate: proof) { Pause = TimeSpan.FromSeconds(pause) };
        Serve(server, isKnown ? $"\"ServerAuthority\": \"{authority}\"" : "\"ServerIsEnciphered\": true");
        Play(new());
        // Larger steps let the game's own time limit pass quickly, instead of the server's 600
        // real seconds.
        if (pause > 0) Step = .05;
        Assert.False(Register());
        // No account on the server shows that the registration didn't get through, besides the
        // message that the player sees.
        Assert.Equal((GameUtil.GetText(told), 0), (Said, Server.Accounts));
    }
}
