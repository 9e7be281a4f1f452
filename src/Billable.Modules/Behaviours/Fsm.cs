using System.Numerics;
using Billable.Engine.Diagnostics;
using Billable.Engine.StateMachines;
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

/// <summary>Wraps the <see cref="StateMachine"/> on its node. Its nested machines are the wrappers below that node.</summary>
public class Fsm : Component, IFsm
{
    private readonly List<Fsm> _children = [];

    /// <summary>Whether the owner ticks the machine; otherwise the engine does.</summary>
    public bool IsManualUpdate { get; set; } = true;

    public StateMachine Machine => field ??= Node.Require<StateMachine>();

    public string Name => Node.Name;

    public string FsmEnabled => EnabledChild?.Name ?? "Main";

    public IFsm? Parent => Node.Parent?.FindAbove<Fsm>();

    public bool IsEnabled => Machine.Enabled;

    /// <summary>The machine that gets the ticks and events: the deepest of the first enabled ones.</summary>
    public Fsm Running => EnabledChild?.Running ?? this;

    private Fsm? EnabledChild
    {
        get
        {
            foreach (var child in _children)
            {
                if (child.IsEnabled)
                    return child;
            }

            return null;
        }
    }

    public void Initialize()
    {
        _children.Clear();
        _children.AddRange(Node.FindAll<Fsm>(includeInactive: true).Where(fsm => fsm != this));
        Machine.IsManual = IsManualUpdate;
        foreach (var child in _children)
            child.Initialize();
        Disable();
        // A pooled machine must not remember its last owner.
        Machine.ResetVariables();
        InitializeInternal();
    }

    public void Dispose()
    {
        DisposeInternal();
        Disable();
        foreach (var child in _children)
            child.Dispose();
        GC.SuppressFinalize(this);
    }

    public void Tick(float deltaTime)
    {
        if (IsEnabled)
            Running.Machine.Tick(deltaTime);
    }

    public void Enable() => Machine.Enabled = true;

    public void Disable()
    {
        for (var i = 0; i < _children.Count; i++)
            _children[i].Disable();
        Machine.Enabled = false;
    }

    public virtual void SetReferences(object? controller) { }

    public void SendEvent(string eventName) => Running.Machine.SendEvent(eventName);

    public void SetGlobalFloat(string parameterName, float value) => SetGlobal(parameterName, value);

    public void SetGlobalInt(string parameterName, int value) => SetGlobal(parameterName, value);

    public void SetGlobalString(string parameterName, string value) => SetGlobal(parameterName, value);

    public void SetGlobalBool(string parameterName, bool value) => SetGlobal(parameterName, value);

    public void SetFloat(string parameterName, float value) => Expect<float>(parameterName)?.Value = value;

    public void SetInt(string parameterName, int value) => Expect<int>(parameterName)?.Value = value;

    public void SetString(string parameterName, string value) => Expect<string>(parameterName)?.Value = value;

    public void SetBool(string parameterName, bool value) => Expect<bool>(parameterName)?.Value = value;

    public void SetVector3(string parameterName, Vector3 value) => Machine.FindVariable<Vector3>(parameterName)?.Value = value;

    public void SetQuaternion(string parameterName, Quaternion value) =>
        Machine.FindVariable<Quaternion>(parameterName)?.Value = value;

    public void SetGameObject(string parameterName, Node? value) => Machine.FindVariable<Node?>(parameterName)?.Value = value;

    public float GetFloat(string parameterName) => Expect<float>(parameterName)?.Value ?? 0;

    public int GetInt(string parameterName) => Expect<int>(parameterName)?.Value ?? 0;

    public string GetString(string parameterName) => Expect<string>(parameterName)?.Value ?? "";

    public bool GetBool(string parameterName) => Expect<bool>(parameterName)?.Value ?? false;

    // Without this the engine would start the machine in the frames before its owner initialises it.
    protected override void OnCreated() => Machine.IsManual = IsManualUpdate;

    protected virtual void InitializeInternal() { }

    protected virtual void DisposeInternal() { }

    private protected void Adopt(Fsm child)
    {
        if (!_children.Contains(child))
            _children.Add(child);
    }

    private void SetGlobal<T>(string name, T value)
    {
        Expect<T>(name)?.Value = value;
        foreach (var child in _children)
            child.Expect<T>(name)?.Value = value;
    }

    private Variable<T>? Expect<T>(string name)
    {
        var variable = Machine.FindVariable<T>(name);
        if (variable is null)
            Log.Error($"Fsm {Name} has no variable named {name}");
        return variable;
    }
}
