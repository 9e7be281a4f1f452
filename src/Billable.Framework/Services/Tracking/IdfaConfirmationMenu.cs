using Billable.Engine.Tree;
using Billable.Engine.Ui;

namespace Billable.Framework.Services.Tracking;

/// <summary>
/// Explains advertising tracking before the platform asks. A game that needs it lays it out on a node that outlives every
/// scene, and binds it. It starts hidden. The game does not use it.
/// </summary>
public sealed class IdfaConfirmationMenu(Node background, Node content, Label label, Button button) : Component
{
    private Action? _callback;

    public void SetText(string text) => label.Text = text;

    public void SetCallback(Action? callback) => _callback = callback;

    public void Show() => SetShown(true);

    public void Hide() => SetShown(false);

    public void OnButtonClicked() => _callback?.Invoke();

    protected override void OnCreated() => Hide();

    private void SetShown(bool isShown)
    {
        button.Clicked -= OnButtonClicked;
        if (isShown)
            button.Clicked += OnButtonClicked;
        background.Active = isShown;
        content.Active = isShown;
    }
}
