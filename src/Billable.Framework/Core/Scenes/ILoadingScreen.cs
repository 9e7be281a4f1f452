namespace Billable.Framework.Core.Scenes;

/// <summary>
/// Covers a change of scene. When its show transition ends it calls <see cref="Kernel.MarksLoadingScreenAsShown"/>.
/// </summary>
public interface ILoadingScreen
{
    bool IsVisible { get; }

    float Progress { set; }

    void Show();

    void Hide();
}
