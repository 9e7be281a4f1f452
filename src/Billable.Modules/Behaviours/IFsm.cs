using System.Numerics;
using Billable.Engine.Tree;

namespace Billable.Modules.Behaviours;

/// <summary>
/// What an owner holds of a behaviour: a machine with nested machines, of which only the deepest enabled one runs.
/// </summary>
public interface IFsm : IDisposable
{
    string Name { get; }

    /// <summary>The name of the first enabled nested machine, or "Main".</summary>
    string FsmEnabled { get; }

    IFsm? Parent { get; }

    bool IsEnabled { get; }

    /// <summary>Prepares the hierarchy for a new owner and leaves every machine disabled.</summary>
    void Initialize();

    void Tick(float deltaTime);

    /// <summary>Enables this machine only; it enters its start state at its next tick.</summary>
    void Enable();

    /// <summary>Disables the nested machines, then this one.</summary>
    void Disable();

    void SetReferences(object? controller);

    /// <summary>Sends an event to the deepest enabled machine, and to no other.</summary>
    void SendEvent(string eventName);

    /// <summary>Like its siblings, sets the variable here and in every nested machine loaded so far.</summary>
    void SetGlobalFloat(string parameterName, float value);

    void SetGlobalInt(string parameterName, int value);

    void SetGlobalString(string parameterName, string value);

    void SetGlobalBool(string parameterName, bool value);

    void SetFloat(string parameterName, float value);

    void SetInt(string parameterName, int value);

    void SetString(string parameterName, string value);

    void SetBool(string parameterName, bool value);

    void SetVector3(string parameterName, Vector3 value);

    void SetQuaternion(string parameterName, Quaternion value);

    void SetGameObject(string parameterName, Node? value);

    float GetFloat(string parameterName);

    int GetInt(string parameterName);

    string GetString(string parameterName);

    bool GetBool(string parameterName);
}
