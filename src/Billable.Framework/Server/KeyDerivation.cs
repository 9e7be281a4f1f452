using Org.BouncyCastle.Crypto.Digests;
using Org.BouncyCastle.Crypto.Generators;
using Org.BouncyCastle.Crypto.Parameters;

namespace Billable.Framework.Server;

/// <summary>PBKDF2 with HMAC-SHA1. The runtime's own leans on a system library that lacks it under Wine.</summary>
internal static class KeyDerivation
{
    public static byte[] Derive(byte[] password, byte[] salt, int iterations, int length)
    {
        var generator = new Pkcs5S2ParametersGenerator(new Sha1Digest());
        generator.Init(password, salt, iterations);
        return ((KeyParameter)generator.GenerateDerivedMacParameters(length * 8)).GetKey();
    }
}
