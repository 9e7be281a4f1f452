/*
 * Encrypts and decrypts text with a key derived from a password. Encrypt puts a fresh random
 * header before the data, and Decrypt splits it off again; both hand it to Transform, which takes
 * salt and vector from it. The same text thus gives a different result each time.
 */
using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Billable.Framework.Server;

/// <summary>Password-based Rijndael with a 256-bit block. A cipher text is the Base64 of salt, vector and data.</summary>
public static class StringCipher
{
    /// <summary>
    /// Serves as both key and block size, 32 bytes each. Changing this or the iteration count makes
    /// existing cipher texts unreadable, including the signing value in CoreServerSettings.
    /// </summary>
    private const int KeySize = 256;
    private const int BlockBytes = KeySize / 8;
    private const int HeaderBytes = 2 * BlockBytes;
    private const int DerivationIterations = 1000;

    public static string Encrypt(string plainText, string password)
    {
        var header = RandomNumberGenerator.GetBytes(HeaderBytes);
        // Padding always adds 1 to 32 bytes: 5 bytes of text become 32, or 96 with the 64-byte
        // header, which is 128 Base64 characters.
        return Convert.ToBase64String([.. header, .. Transform(true, header, Encoding.UTF8.GetBytes(plainText), password)]);
    }

    public static string Decrypt(string cipherText, string password)
    {
        var bytes = Convert.FromBase64String(cipherText);
        // Input shorter than the header throws here, before any decryption.
        return Encoding.UTF8.GetString(Transform(false, bytes[..HeaderBytes], bytes[HeaderBytes..], password));
    }

    private static byte[] Transform(bool encrypt, byte[] header, byte[] data, string password)
    {
        // The first 32 header bytes are the salt and the last 32 the vector; both directions must
        // agree on this order.
        var key = KeyDerivation.Derive(Encoding.UTF8.GetBytes(password), header[..BlockBytes], DerivationIterations, BlockBytes);
        // AES is fixed at a 128-bit block, so the general Rijndael engine is needed for 256.
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(KeySize)), new Pkcs7Padding());
        cipher.Init(encrypt, new ParametersWithIV(new KeyParameter(key), header[BlockBytes..]));
        return cipher.DoFinal(data);
    }
}
