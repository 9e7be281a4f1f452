using Billable.Engine;
using Billable.Engine.Injection;
using Billable.Framework.Server;
using Billable.Framework.Ui.Buttons;

namespace Billable.Framework.Ui.StartUp;

/// <summary>Says that this version is too old for the server or the save, and leads to the game's store page if it has one.</summary>
public class NewVersionPopup : StartUpPopup
{
    [Inject]
    private readonly GameSettings _gameSettings = null!;

    [Inject]
    private readonly Application _application = null!;

    public ButtonBase DownloadButton { get; set; } = null!;

    protected override void InitializeInternal()
    {
        Wire(DownloadButton, OnDownloadButtonClicked);
        DownloadButton.Node.Active = _gameSettings.URL_GOOGLE_PLAY.Length > 0;
    }

    private void OnDownloadButtonClicked() => _application.OpenUrl(_gameSettings.URL_GOOGLE_PLAY);
}
