using Billable.Engine.Ui;
using Billable.Firm.Ui.Stack;
using Billable.Framework.Ui.Buttons;

namespace Billable.Firm.Ui.Popups;

/// <summary>A popup with a title, a message, an icon and a confirm button, all filled by its caller.</summary>
public abstract class MessagePopup : ZodMenu
{
    private Sprite? _defaultIconSprite;

    public Label MessageLabel { get; protected set; } = null!;

    /// <summary>The sprite that the layout gives it is the default icon.</summary>
    public Image IconImage { get; protected set; } = null!;

    protected Label TitleLabel { get; set; } = null!;

    protected ButtonBase ConfirmButton { get; set; } = null!;

    protected Label ConfirmButtonLabel { get; set; } = null!;

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        _defaultIconSprite = IconImage.Sprite;
    }

    protected void SetMessage(string title, string message, string confirm, bool showIcon, Sprite? iconSprite)
    {
        TitleLabel.Text = title;
        MessageLabel.Text = message;
        ConfirmButtonLabel.Text = confirm;
        IconImage.Node.Active = showIcon;
        IconImage.Sprite = iconSprite ?? _defaultIconSprite;
    }
}
