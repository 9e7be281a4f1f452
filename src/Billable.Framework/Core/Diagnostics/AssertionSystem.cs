/*
 * Turns each comparison into a bool, passes it through Check and hands it back to the caller, so a
 * check can stand inside a condition. The equality overloads go by way of Compare, which words the
 * expected value for the report; the true and false checks, and a null expectation in IsNotEqual,
 * bring their own wording. Check alone decides, from the settings and the error mode, whether an
 * analytics event is sent. No state is kept between calls, and reporting does not alter the
 * outcome.
 */
using System.Globalization;
using Billable.Framework.Services.Analytics;

namespace Billable.Framework.Core.Diagnostics;

/// <summary>On which outcome a check is reported.</summary>
public enum EErrorMode
{
    OnTrue,
    OnFalse,
}

/// <summary>Expectations that are checked in the shipped game. Each returns its outcome, whether or not it is reported.</summary>
public interface IAssertionSystem
{
    /// <summary>
    /// The default mode holds for calls through the interface; the class declares none, so a call
    /// on the class itself must name the mode.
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

/// <summary>Reports failed expectations to analytics, with the stack that led to them.</summary>
public sealed class AssertionSystem(AssertionSystemSettings settings, IAnalyticsProvider analyticsProvider) : IAssertionSystem
{
    /// <summary>
    /// Identity decides here, not Equals: two nulls match, but two equal doubles are boxed
    /// separately and do not.
    /// </summary>
    public bool IsEqual(object? expected, object? received, string errorMessage, EErrorMode errorMode) =>
        Compare(ReferenceEquals(expected, received), expected, received, errorMessage, errorMode);

    public bool IsEqual(int expected, int received, string errorMessage, EErrorMode errorMode) =>
        Compare(expected == received, expected, received, errorMessage, errorMode);

    public bool IsEqual(float expected, float received, string errorMessage, EErrorMode errorMode) =>
        Compare(Approximately(expected, received), expected, received, errorMessage, errorMode);

    public bool IsEqual(string? expected, string? received, string errorMessage, EErrorMode errorMode) =>
        Compare(expected == received, expected, received, errorMessage, errorMode);

    /// <summary>
    /// A null expectation gets its own wording, with "Not null" as the text when null was received.
    /// </summary>
    public bool IsNotEqual(object? expected, object? received, string errorMessage, EErrorMode errorMode) =>
        expected is null
            ? Check(received is not null, "Not null", "null", received, errorMessage, errorMode)
            : Compare(!ReferenceEquals(expected, received), expected, received, errorMessage, errorMode, prefix: "Not ");

    public bool IsNotEqual(int expected, int received, string errorMessage, EErrorMode errorMode) =>
        Compare(expected != received, expected, received, errorMessage, errorMode);

    public bool IsNotEqual(float expected, float received, string errorMessage, EErrorMode errorMode) =>
        Compare(!Approximately(expected, received), expected, received, errorMessage, errorMode, prefix: "NOT ");

    public bool IsNotEqual(string? expected, string? received, string errorMessage, EErrorMode errorMode) =>
        Compare(expected != received, expected, received, errorMessage, errorMode);

    public bool IsTrue(bool received, string errorMessage, EErrorMode errorMode) =>
        Check(received, "true", "false", received, errorMessage, errorMode);

    public bool IsFalse(bool received, string errorMessage, EErrorMode errorMode) =>
        Check(!received, "false", "true", received, errorMessage, errorMode);

    /// <summary>
    /// The tolerance grows with the larger magnitude: 1000 and 1000.0005 differ by less than about
    /// 0.001 and match, while 0 and 1e-7 do not. The tiny floor lets 0 match 0, since the
    /// comparison is strict. NaN matches nothing.
    /// </summary>
    private static bool Approximately(float a, float b) =>
        MathF.Abs(b - a) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8f * float.Epsilon);

    /// <summary>
    /// The invariant culture keeps reports alike on every device, with 1.5 never written as "1,5".
    /// </summary>
    private static string? TextOf(object? value) =>
        value is null ? "null" : Convert.ToString(value, CultureInfo.InvariantCulture);

    /// <summary>
    /// Both wordings are built before the outcome is looked at, so the expected object is turned to
    /// text even when nothing is reported.
    /// </summary>
    private bool Compare(bool outcome, object? expected, object? received, string message, EErrorMode mode, string prefix = "") =>
        Check(outcome, $"{prefix}{TextOf(expected)}", $"{prefix}Not {TextOf(expected)}", received, message, mode);

    private bool Check(
        bool outcome,
        string expectedOnFalse,
        string expectedOnTrue,
        object? received,
        string message,
        EErrorMode mode
    )
    {
        // True when the outcome is the one that the mode names: a false outcome is sent under
        // OnFalse, a true one under OnTrue. The stack trace is taken only past this point.
        if (settings.SendAnalyticOnError && outcome == (mode == EErrorMode.OnTrue))
        {
            // A reported outcome is the unwanted one, so the text describes its opposite:
            // IsEqual(3, 3) under OnTrue gives "Expected: Not 3 Received: 3".
            var expected = outcome ? expectedOnTrue : expectedOnFalse;
            var report = $"{message}\nExpected: {expected} Received: {TextOf(received)}\nStack: {Environment.StackTrace}";
            analyticsProvider.SendEvent(new ErrorEvent("ASSERTION_FAILED", ErrorEvent.ESeverity.Debug, report));
        }

        return outcome;
    }
}
