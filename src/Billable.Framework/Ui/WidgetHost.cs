using Billable.Engine.Tree;
using Billable.Framework.Ui.Buttons;

namespace Billable.Framework.Ui;

/// <summary>
/// A menu, page or widget that holds buttons and widgets. It names each once while it is initialised,
/// and they are then subscribed, unsubscribed, ticked and disposed along with it.
/// </summary>
public abstract class WidgetHost : Component
{
    private readonly OrderedDictionary<ButtonBase, Action> _buttons = [];
    private readonly List<BaseWidget> _widgets = [];
    private bool _isListening;

    /// <summary>Initialises a button. Its clicks reach the handler only while this host is subscribed.</summary>
    protected void Wire(ButtonBase button, Action onClick)
    {
        if (_buttons.Remove(button, out var earlier))
            button.OnClick -= earlier;
        button.Initialize();
        _buttons[button] = OnClick;
        button.OnClick += OnClick;

        void OnClick()
        {
            if (_isListening)
                onClick();
        }
    }

    /// <summary>Initialises a widget that follows this host from now on.</summary>
    protected void Own(BaseWidget widget)
    {
        if (!_widgets.Contains(widget))
            _widgets.Add(widget);
        widget.Initialize();
    }

    protected void SubscribeParts()
    {
        _isListening = true;
        for (var i = 0; i < _widgets.Count; i++)
            _widgets[i].SubscribeToEvents();
    }

    protected void UnSubscribeParts()
    {
        _isListening = false;
        for (var i = 0; i < _widgets.Count; i++)
            _widgets[i].UnSubscribeToEvents();
    }

    protected void TickParts(float deltaTime)
    {
        for (var i = 0; i < _widgets.Count; i++)
            _widgets[i].Tick(deltaTime);
    }

    protected void DisposeParts()
    {
        foreach (var (button, handler) in _buttons)
        {
            button.OnClick -= handler;
            button.Dispose();
        }

        foreach (var widget in _widgets)
            widget.Dispose();
        _buttons.Clear();
        _widgets.Clear();
    }
}
