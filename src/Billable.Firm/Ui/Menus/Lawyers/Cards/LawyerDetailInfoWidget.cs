/*
 * Fills the card from a lawyer and keeps that lawyer for later partial updates. SetLawyer redraws
 * everything; SetSalary, RefreshOffice, SetFace and AnimateHappinessIcons each touch one piece and
 * need a lawyer to have been set before. Subclasses may override ShownMood and GetAttributesToShow
 * to open the card with another mood or list, without changing SetLawyer itself. The widgets
 * written to here are created by the layout methods.
 */
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Routines;
using Billable.Engine.Ui;
using Billable.Firm.People.Lawyers;
using Billable.Firm.People.Lawyers.Attributes;
using Billable.Firm.Ui.Menus.Lawyers.Attributes;
using Billable.Firm.World.Figures;
using Billable.Framework.Ui;

namespace Billable.Firm.Ui.Menus.Lawyers.Cards;

/// <summary>The card by which every screen shows a lawyer: portrait, name, rarity, salary, office, mood and attributes.</summary>
public partial class LawyerDetailInfoWidget : BaseWidget
{
    [Inject]
    private readonly UILawyerAdapter _adapter = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private Image _portrait = null!;
    private Panel _portraitBackground = null!;
    private Image _portraitGradient = null!;
    private Panel _tabRarity = null!;
    private Label _tabName = null!;
    private Label _name = null!;
    private Label _salary = null!;
    private LawyerAssignedRoomWidget _room = null!;
    private HappinessWidget _happiness = null!;

    public bool ShowSalary { get; init; } = true;

    public LawyerController? Lawyer { get; private set; }

    public LawyerAttributesWidget Attributes { get; private set; } = null!;

    /// <summary>The mood that the card opens with.</summary>
    protected virtual eLawyerHappinessState ShownMood => Lawyer!.LawyerModel.CurrentState;

    /// <param name="lawyer">Whom the card shows.</param>
    /// <param name="face">In place of the face of their mood.</param>
    public void SetLawyer(LawyerController lawyer, Mood? face = null)
    {
        // Comes first, because GetAttributesToShow, SetSalary, ShownMood and SetFace all read the
        // property and not the parameter.
        Lawyer = lawyer;
        Attributes.SetAttributes(GetAttributesToShow());
        SetSalary();
        _name.Text = lawyer.GetName();
        _tabRarity.Color = _adapter.GetRarityTabColor(lawyer.LawyerModel.Rarity);
        _tabName.Text = _adapter.GetLawyerRarityText(lawyer);
        _portraitBackground.Color = _adapter.GetLawyerPortraitBackgroundColor(lawyer);
        _portraitGradient.Sprite = UILawyerAdapter.GetLawyerGradientImage(lawyer);
        _portraitGradient.Color = _adapter.GetLawyerPortraitGradientColor(lawyer);
        // Must follow the portrait's background colour, which the banner's tint is mixed from.
        DressBanner(lawyer.LawyerModel.AttributeCount);
        _room.SetData(lawyer);
        _happiness.SetData(ShownMood);
        // A given face changes only the portrait; the mood icon above still follows ShownMood.
        SetFace(
            face
                ?? ShownMood switch
                {
                    eLawyerHappinessState.HAPPY => Mood.Glad,
                    eLawyerHappinessState.ANGRY => Mood.Cross,
                    _ => Mood.Calm,
                }
        );
    }

    public void SetSalary()
    {
        // Set each time together with the text, so a card built without a salary keeps the label
        // hidden.
        _salary.Node.Active = ShowSalary;
        _salary.Text = _texts.Format(
            "UI_SALARY_PER_HOUR",
            TextSheets.Ui,
            _adapter.GetSalaryText(Lawyer!, Lawyer!.LawyerModel.BaseSalary)
        );
    }

    /// <summary>For a card that tells a story of its own, which a new <see cref="SetLawyer"/> would spoil.</summary>
    public void RefreshOffice() => _room.SetData(Lawyer!);

    public void SetFace(Mood mood) => _portrait.Sprite = UILawyerAdapter.GetLawyerImage(Lawyer!, mood);

    /// <summary>
    /// Moves from the mood last shown to the lawyer's present one. If ShownMood is overridden with
    /// an earlier mood, this plays the change. The present mood is read at the call, not when the
    /// routine first runs. The portrait's face stays as it is.
    /// </summary>
    public IEnumerable<Wait> AnimateHappinessIcons() => _happiness.AnimateHappinessIcons(Lawyer!.LawyerModel.CurrentState);

    protected virtual IEnumerable<AttributeModel> GetAttributesToShow() => Lawyer!.LawyerModel.Attributes;

    /// <summary>
    /// The attributes widget is handed to Own here, so a subclass that overrides this has to call
    /// the base.
    /// </summary>
    protected override void InitializeInternal() => Own(Attributes);

    protected override void DisposeInternal() => Lawyer = null;
}
