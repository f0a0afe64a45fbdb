/*
 * Encrypts a string with AES-GCM under the caller's key and packs nonce, tag and ciphertext, in
 * that order, into one Base64 string. Decipher cuts it at the same offsets, so changing a size or
 * the order makes stored texts unreadable.
 */
using System.Security.Cryptography;
using System.Text;

namespace Mistvale.Core;

/// <summary>Hides short texts in the player's own files, such as the remembered sign-in.</summary>
public static class TextCipher
{
    private const int NonceSize = 12;
    private const int TagSize = 16;

    public static string Encipher(string text, byte[] key)
    {
        var plain = Encoding.UTF8.GetBytes(text);
        var sealedText = new byte[NonceSize + TagSize + plain.Length];
        // AES-GCM must not meet the same nonce twice under one key, so each call draws a new one.
        RandomNumberGenerator.Fill(sealedText.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(
            sealedText.AsSpan(0, NonceSize), plain, sealedText.AsSpan(NonceSize + TagSize), sealedText.AsSpan(NonceSize, TagSize));
        return Convert.ToBase64String(sealedText);
    }

    /// <summary>The text, or none when it was changed or enciphered with another key.</summary>
    public static string? Decipher(string text, byte[] key)
    {
        try
        {
            var sealedText = Convert.FromBase64String(text);
            // Exactly 28 bytes is an enciphered empty text; fewer would give the array below a
            // negative length.
            if (sealedText.Length < NonceSize + TagSize)
                return null;

            var plain = new byte[sealedText.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(key, TagSize);
            cipher.Decrypt(
                sealedText.AsSpan(0, NonceSize), sealedText.AsSpan(NonceSize + TagSize), sealedText.AsSpan(NonceSize, TagSize), plain);
            return Encoding.UTF8.GetString(plain);
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException)
        {
            // A key of unfit length also ends here, whereas Encipher throws.
            return null;
        }
    }
}
