/*
 * Declares the checks that game code calls, each of which takes a message for the report and a
 * mode that picks the outcome worth reporting.
 */
namespace Billable.Framework.Core.Diagnostics;

/// <summary>On which outcome a check is reported.</summary>
public enum EErrorMode
{
    /// <summary>
    /// Marks a condition that should not hold: a check that comes out true is the one to report.
    /// </summary>
    OnTrue,
    OnFalse,
}

/// <summary>Expectations that are checked in the shipped game. Each returns its outcome, whether or not it is reported.</summary>
public interface IAssertionSystem
{
    /// <summary>
    /// The compiler picks the overload from the argument types: an int with a float goes to the
    /// float form, while two doubles fall to this one and are boxed.
    /// </summary>
    bool IsEqual(object? expected, object? received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsEqual(int expected, int received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsEqual(float expected, float received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsEqual(string? expected, string? received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsNotEqual(object? expected, object? received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsNotEqual(int expected, int received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsNotEqual(float expected, float received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsNotEqual(string? expected, string? received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsTrue(bool received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);

    bool IsFalse(bool received, string errorMessage, EErrorMode errorMode = EErrorMode.OnFalse);
}
