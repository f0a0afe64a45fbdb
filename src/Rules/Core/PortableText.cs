using System.Security.Cryptography;
using System.Text;

namespace Mistvale.Core;

/// <summary>
/// The form of texts that players hand each other: enciphered, with some letters swapped for signs, and
/// enciphered again. Every copy of the game reads it, so it hides little; what comes out must be checked.
/// </summary>
public static class PortableText
{
    private const int Longest = 1 << 20;

    /// <summary>Letters of the inner text and the signs that stand for them.</summary>
    private static readonly (string Letter, string Signs)[] Swaps =
    [
        ("a", "<.>"), ("M", "(:)"), ("i", "{;}"), ("s", "[,]"), ("t", "<~>"),
        ("V", "(*)"), ("l", "{!}"), ("e", "[?]"), ("7", "<->"), ("=", "(&)"),
    ];

    public static string Encode(string text, byte[] key)
    {
        var inner = new StringBuilder(Encipher(text, key));
        foreach (var (letter, signs) in Swaps)
            inner.Replace(letter, signs);

        return Encipher(inner.ToString(), key);
    }

    /// <summary>The text, or none when it is broken, too long, or no such text at all.</summary>
    public static string? Decode(string text, byte[] key)
    {
        if (text.Length > Longest || Decipher(text.Trim(), key) is not { } swapped)
            return null;

        var inner = new StringBuilder(swapped);
        foreach (var (letter, signs) in Swaps)
            inner.Replace(signs, letter);

        return Decipher(inner.ToString(), key);
    }

    private static string Encipher(string text, byte[] key)
    {
        using var cipher = Aes.Create();
        cipher.Key = key;
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(text), PaddingMode.PKCS7));
    }

    private static string? Decipher(string text, byte[] key)
    {
        try
        {
            using var cipher = Aes.Create();
            cipher.Key = key;
            return Encoding.UTF8.GetString(cipher.DecryptEcb(Convert.FromBase64String(text), PaddingMode.PKCS7));
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException)
        {
            return null;
        }
    }
}
