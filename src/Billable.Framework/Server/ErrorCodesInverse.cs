/*
 * Turns error codes into the names of their ErrorCodes constants, through a table built once by
 * reflection; a code without an entry gives the caller's default text.
 */
using System.Collections.Frozen;

namespace Billable.Framework.Server;

/// <summary>The names under which error codes are reported.</summary>
public static class ErrorCodesInverse
{
    /// <summary>
    /// The two codes filtered out therefore give the default text. GetRawConstantValue throws on a
    /// field that is not a constant, so the public fields of ErrorCodes must all be int constants.
    /// </summary>
    private static readonly FrozenDictionary<int, string> Names = typeof(ErrorCodes)
        .GetFields()
        .Select(constant => (Code: (int)constant.GetRawConstantValue()!, constant.Name))
        .Where(entry => entry.Code is not (ErrorCodes.NotImplemented or ErrorCodes.ProxyError))
        .ToFrozenDictionary(entry => entry.Code, entry => entry.Name);

    public static string GetStringFromCode(int code, string defaultString) => Names.GetValueOrDefault(code, defaultString);
}
