using System.Globalization;
using Billable.Engine.Diagnostics;
using Billable.Engine.Injection;
using Billable.Firm.People.Belonging;
using Billable.Firm.People.Looks;
using Billable.Modules.People;
using Billable.Modules.Zones;

namespace Billable.Firm.People;

// How the person looks, where they stand, and the effects over their head.
public partial class ZodPeopleController
{
    [Inject] private readonly IPeopleVisualsService _visuals = null!;
    [Inject] private readonly PeopleEffects _effects = null!;

    private PeopleFx? _moneyFx;
    private PeopleFx? _heartFx;

    public ZodPeopleView? View => BaseView as ZodPeopleView;

    public void AssignVisualNameAndGenderId()
    {
        AssignVisualAndName();
        AssignGender();
    }

    /// <summary>A person who has a look keeps it, and their name.</summary>
    public void AssignVisualAndName()
    {
        if (ZodModel.VisualId == 0)
            AssignSpecificVisualId(_visuals.SelectVisualSuffix(ZodModel.PeopleType));
    }

    public void AssignSpecificVisualAndName(int visual, int name) {
ZodModel.VisualId = visual;
ZodModel.NameId = name;
}

    public void AssignSpecificVisualId(int visual)
    {
        ZodModel.VisualId = visual;
        AssignRandomName();
    }

    public void AssignGender()
    {
        if (ZodModel.VisualId == 0)
            return;

        if (_visuals.FindLook(ZodModel.PeopleType, GetVisualSuffix()) is { } look)
            ZodModel.Gender = look.Gender;
        else
            Log.Error($"Did not found visualData for peopleType: {ZodModel.PeopleType} with visualId: {ZodModel.VisualId}");
    }

    /// <summary>Chooses a look and a name if the person has none yet.</summary>
    public virtual string GetVisualSuffix()
    {
        if (ZodModel.ZodStaticModel.VisualSuffix is { Length: > 0 } suffix)
            return suffix;

        AssignVisualAndName();
        return ZodModel.VisualId.ToString("00", CultureInfo.InvariantCulture);
    }

    public void PlaceOn(ISlotView slot) => Navigation.Teleport(slot.Position, slot.Rotation);

    /// <summary>Sets off for the slot, or for its remote point, and there turns the way the slot faces.</summary>
    public void WalkTo(ISlotView slot) => Navigation.MoveTo(slot.WalkTarget(), slot.Rotation);

    public void ShowMoneyFx(bool attachToPerson) => ShowEffect(ref _moneyFx, _effects.Money, attachToPerson);

    public void ShowHeartFx(bool attachToPerson) => ShowEffect(ref _heartFx, _effects.Heart, attachToPerson);

    protected override void TickInternal(float deltaTime) => View?.AppearOncePlaced();

    // The view, and whatever hangs on it, is about to be somebody else's.
    protected override void DisposeViewInternal(IPeopleView? baseView) => ReturnEffects();

    protected void ReturnEffects()
    {
        _effects.Money.Despawn(_moneyFx);
        _effects.Heart.Despawn(_heartFx);
        _moneyFx = _heartFx = null;
    }

    private void ShowVisual()
    {
        View?.ShowVisual(GetVisualSuffix());
        if (View?.VisualData is { } visual)
            ZodModel.Gender = visual.Look.Gender;
    }

    private void ShowEffect(ref PeopleFx? effect, PeopleFxPool pool, bool attachToPerson)
    {
        if (View?.AlertPoint is not { } point)
            return;

        if (effect is null)
        {
            effect = pool.Spawn();
            if (attachToPerson)
                effect.BindView(point);
            else
                effect.Transform.Position = point.Transform.Position;
        }

        effect.Show();
    }
}
