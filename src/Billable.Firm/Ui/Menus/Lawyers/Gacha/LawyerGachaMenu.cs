/*
 * Presents a lawyer won from a spin on a full background and passes the choice to keep or decline
 * them to a listener. BuildLayout creates the card, the buttons and the layers behind them, and
 * InitializeInternal wires them up. SetData then stores the lawyer and calls Refresh, which fills
 * in whatever depends on them. The buttons hand over no lawyer, so the listener has to know whom
 * the choice is about.
 */
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Kit.Backgrounds;
using Billable.Firm.Ui.Kit.Buttons;
using Billable.Firm.Ui.Menus.Lawyers.Cards;
using Billable.Firm.Ui.Stack;
using Billable.Firm.World.Figures;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Lawyers.Gacha;

/// <summary>Hears whether a lawyer who was won may stay.</summary>
public interface ILawyerGachaMenuEventsListener
{
    void OnDeclineButtonClicked();

    void OnHireButtonClicked();
}

/// <summary>A lawyer who has just been won, on the colours of their rarity. The player must keep or decline them.</summary>
public sealed class LawyerGachaMenu : ZodMenu
{
    [Inject]
    private readonly ILawyerGachaMenuEventsListener _listener = null!;

    [Inject]
    private readonly UIGachaSpinAdapter _spins = null!;

    [Inject]
    private readonly UILawyerAdapter _adapter = null!;

    private LawyerController _lawyer = null!;
    private Label _title = null!;
    private Panel _background = null!;
    /// <summary>
    /// Created with the menu rather than in BuildLayout, which only places it over the pattern.
    /// </summary>
    private readonly Image _gradient = Sunburst();
    private BackgroundParallax _pattern = null!;
    private LawyerDetailInfoWidget _card = null!;
    private ZodButtonBase _hireButton = null!;
    private ZodButtonBase _declineButton = null!;
    private Label _tokensAmount = null!;

    public void SetData(LawyerController lawyer)
    {
        _lawyer = lawyer;
        Refresh();
    }

    public override void Refresh()
    {
        // Refresh needs a lawyer, so SetData has to run before anything else asks for a refresh.
        var lawyer = _lawyer;
        _card.SetLawyer(lawyer, Mood.Glad);
        _title.Text = _spins.GetGachaMenuTitle(lawyer.LawyerModel.Rarity);
        _background.Color = _adapter.GetGachaBackgroundColor(lawyer);
        // Background, gradient and pattern are each coloured from the same lawyer, so they have to
        // change together when another one is shown.
        _gradient.Color = _adapter.GetGachaGradientColor(lawyer);
        _pattern.ChangeSprite(UIGachaSpinAdapter.GetGachaBackgroundSprite(lawyer.LawyerModel.Rarity));
        _pattern.ChangeColor(_adapter.GetLawyerPatternColor(lawyer));
        // What declining would pay, written on that button: 5 tokens read as x5.
        _tokensAmount.Text = $"x{_spins.GetTokensForFiringLawyer(lawyer)}";
    }

    /// <summary>
    /// Going back does nothing, so the player has to answer with one of the two buttons.
    /// </summary>
    public override void OnAndroidBackButtonClicked() { }

    protected override void BuildLayout()
    {
        var frame = Overlay(
            this,
            _title = Display(),
            _card = LawyerDetailInfoWidget.BuildPoster(showSalary: true),
            Split(
                _declineButton = Button(
                    "LawyerGachaMenu_Decline",
                    Theme.Slate,
                    ButtonText("UI_LAWYER_GACHA_DECLINE"),
                    Icon("icon_tokens", IconSize.Small),
                    _tokensAmount = ButtonText()
                ),
                _hireButton = Button("LawyerGachaMenu_Hire", Theme.Confirm, ButtonText("UI_DRAFT_HIRE"))
            ),
            Well(Caption("UI_LAWYER_GACHA_DECLINE_HINT").Tinted(Theme.Ink).Centered())
        );
        frame.Window.Width(Widths.Column);
        // Starts with the common pattern because no lawyer is known while the layout is built.
        // Refresh puts in the sprite and colour for the actual rarity.
        _pattern = new BackgroundParallax
        {
            Sprite = UIGachaSpinAdapter.GetGachaBackgroundSprite(eRarity.COMMON),
            BaseTile = new(5, 9),
            OffsetSpeed = new(0.1f),
            UseFrameUpdate = true,
        };
        // The pattern and the gradient are layers of the backdrop, and the backdrop is kept as
        // well because Refresh colours it separately.
        _background = frame.Backdrop.With(Layer().As(_pattern), _gradient);
    }

    protected override void InitializeInternal()
    {
        base.InitializeInternal();
        Own(_card);
        Wire(_hireButton, _listener.OnHireButtonClicked);
        Wire(_declineButton, _listener.OnDeclineButtonClicked);
        // Initialised directly here, unlike the card, which is handed to Own.
        _pattern.Initialize();
    }

    protected override void PreShow()
    {
        base.PreShow();
        // Runs before the menu appears and goes through the widgets the card holds at that moment,
        // so the lawyer has to be set before showing.
        foreach (var attribute in _card.Attributes.AttributeWidgets)
            attribute.RevealOnce(AnimationId, nameof(LawyerGachaMenu));
    }
}
