using System.Numerics;

namespace Billable.Engine.Input;

/// <summary>One step of a tap, drag or pinch, in screen pixels.</summary>
/// <param name="DeltaPinch">By how much the distance between two fingers changed; never negative.</param>
public readonly record struct Gesture(Vector2 StartPosition, Vector2 Position, Vector2 Delta = default, float DeltaPinch = 0);
