using System.Security.Cryptography;
using System.Text;

namespace Mistvale.Core;

/// <summary>The short digests that servers sign with and expect. They guard nothing by themselves.</summary>
public static class Digest
{
    /// <summary>Thirty-two capital digits; a letter outside ASCII counts as a question mark.</summary>
    public static string Md5Upper(string text) => Convert.ToHexString(MD5.HashData(Encoding.ASCII.GetBytes(text)));
}
