using System.Numerics;
using Autofac;
using Billable.Engine;
using Billable.Engine.Collision;
using Billable.Engine.Injection;
using Billable.Engine.Input;
using Billable.Engine.Tree;
using Billable.Framework.Ui;
using Billable.Modules.Cameras;

namespace Billable.Modules.Selection;

/// <summary>Turns taps on the world into selections. Its filter is the interface's own, so a lock narrows both.</summary>
public interface ISelectService
{
    string? ObjectNameFilter { get; }

    void Initialize();

    void Dispose();

    /// <summary>Lets only the node of this name be selected; a name that no node bears blocks everything.</summary>
    void Lock(string? objectName);

    void Unlock();

    /// <summary>What a tap at this place of the screen selects, were no menu in the way.</summary>
    Node? Find(Vector2 position);
}

/// <inheritdoc cref="ISelectService"/>
public sealed class SelectService(Gestures gestures, Colliders colliders, Stage stage) : ISelectService, IDisposable
{
    /// <summary>The layer of the nodes whose colliders can be tapped.</summary>
    public const string LAYER_MASK_NAME = "Gameplay";

    [Inject]
    private readonly ISelectServiceEventsListener _listener = null!;

    [Inject]
    private readonly ICameraService _camera = null!;

    [Inject]
    private readonly FilteredInputModule _inputModule = null!;

    public string? ObjectNameFilter => _inputModule.ClickableObject;

    public void Initialize()
    {
        Unlock();
        gestures.Tapped -= OnTapped;
        gestures.Tapped += OnTapped;
    }

    public void Dispose() => gestures.Tapped -= OnTapped;

    public void Lock(string? objectName) => _inputModule.ClickableObject = objectName;

    public void Unlock() => _inputModule.Unlock();

    public Node? Find(Vector2 position)
    {
        var subject = FindSignboard(position)?.Subject;
        if (subject is not null && IsAllowed(subject))
            return subject;
        var hit = colliders.Raycast(_camera.Camera.ScreenPointToRay(position), LAYER_MASK_NAME)?.Node;
        return hit is not null && IsAllowed(hit) ? hit : null;
    }

    private Signboard? FindSignboard(Vector2 position) =>
        stage.Root.FindAll<Signboard>().LastOrDefault(sign => sign.Rect.ScreenBox.Contains(position));

    private bool IsAllowed(Node node) => !_inputModule.IsFilterEnabled || node.Name == ObjectNameFilter;

    private void OnTapped(Gesture tap)
    {
        if (!gestures.IsOverInterface(tap.Position) && Find(tap.Position) is { } node)
            _listener.OnSceneObjectSelected(node);
    }
}

/// <summary>Binds tap selection; its listener is the game's.</summary>
public sealed class SelectModuleInstaller : IInstaller
{
    public void Install(ContainerBuilder builder) => builder.Single<SelectService>();
}
