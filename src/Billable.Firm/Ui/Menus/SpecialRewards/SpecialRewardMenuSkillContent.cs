/*
 * Plays a skill's level-up as a progress bar that fills with pieces. Setting the prize draws the
 * bar as it stood one level lower and empty; the show then pops the card in, runs the bar to full
 * with rising token sounds, and ends in a burst at the new level. The skill is looked up from the
 * prize on each use, so a prize must be set before anything is shown. Skipping the show jumps
 * straight to the skill's present level and tokens.
 */
using System.Numerics;
using Billable.Engine.Audio;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Engine.Ui;
using Billable.Firm.Progression.Skills;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Kit;
using Billable.Firm.World.Sound;
using Billable.Framework.Services.Audio;
using Billable.Framework.Ui;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.SpecialRewards;

/// <summary>A skill's bar of pieces, which fills up to the level that it has just reached.</summary>
public sealed class SpecialRewardMenuSkillContent : SpecialRewardMenuContent
{
    private const float FillSeconds = 1f;
    private const int TokenSounds = 10;
    private const float MinPitch = 0.9f;
    private const float MaxPitch = 1.4f;

    [Inject]
    private readonly Localizer _texts = null!;

    [Inject]
    private readonly ISoundService _sounds = null!;

    private readonly Label _level = Heading().Centered();
    private readonly Label _pieces = Tag();
    private readonly Panel _glow = Plate(Theme.Gold, Shapes.Card);
    private readonly Explosion _burst = Explosion.Build("icon_star", Theme.Gold);
    private readonly AudioSource _tokenSound = new();
    private Slider _bar = null!;

    private SkillController Skill => Rewards.GetSkill(Prize);

    public static SpecialRewardMenuSkillContent Build()
    {
        var content = new SpecialRewardMenuSkillContent();
        content._bar = ProgressBar(Theme.Gold, content._pieces);
        return Card(content._level, content._bar, content._glow.Filling(), content._burst).As(content._tokenSound).As(content);
    }

    public override void ShowInstantly()
    {
        // The base goes first, since it kills the running show, which could otherwise write over
        // the figures set here.
        base.ShowInstantly();
        _glow.Alpha = 0;
        SetSkillProgressData(Skill.Level, Skill.Tokens);
    }

    /// <summary>
    /// The skill has already reached its new level, so the bar starts from the one before: for a
    /// skill now at level 4 it reads level 3 with no pieces.
    /// </summary>
    protected override void SetPrizeDataInternal()
    {
        _glow.Alpha = 0;
        SetSkillProgressData(Skill.Level - 1, 0);
    }

    protected override Sequence ShowInternal()
    {
        var sequence = PopIn();
        // The pieces that the level just reached did cost. At zero there is nothing to fill, so
        // the card pops in and moves to the new level without the burst.
        var price = Skill.Model.GetTokens(Skill.Level);
        return price > 0
            ? sequence.Append(Fill(price)).Append(LevelUp())
            : sequence.AppendCallback(() => SetSkillProgressData(Skill.Level, 0));
    }

    private void SetSkillProgressData(int level, int tokens)
    {
        // Level 3 is measured against the price of level 4. A price of zero counts as the top: the
        // bar is full and the text says so, which also avoids dividing by zero.
        var need = Skill.Model.GetTokens(level + 1);
        _level.Text = _texts.Format("UI_LEVEL_X", TextSheets.Ui, level);
        _bar.Value = need > 0 ? (float)tokens / need : 1;
        _pieces.Text = need > tokens ? Pieces(need - tokens) : _texts.Get("UI_MAX", TextSheets.Ui);
    }

    private string Pieces(int count) => _texts.Format("UI_SKILL_PIECES_FORMAT", TextSheets.Ui, count);

    private Sequence Fill(int price)
    {
        var sequence = Node.Sequence().Append(Node.Tween(0f, 1f, FillSeconds, Draw).SetEase(Ease.Linear));
        // Ten sounds spread evenly over the fill, at 0, 0.1 and so on to 0.9 seconds. They share
        // one source, whose pitch Draw raises as the bar fills.
        for (var i = 0; i < TokenSounds; i++)
            sequence.InsertCallback(FillSeconds * i / TokenSounds, () => _tokenSound.PlayOneShot(ZodSounds.SKILL_ADD_TOKEN));
        return sequence;

        void Draw(float progress)
        {
            _bar.Value = progress;
            // Rounded up, so that the count reaches 0 only when the bar is full: of 20 pieces, 14
            // are left at a third of the way.
            _pieces.Text = Pieces((int)MathF.Ceiling(price * (1 - progress)));
            _tokenSound.Pitch = float.Lerp(MinPitch, MaxPitch, progress);
        }
    }

    private Sequence LevelUp() =>
        Node.Sequence()
            .AppendCallback(() =>
            {
                // The bar drops from full to the start of the next level at the moment when the
                // glow covers the card.
                SetSkillProgressData(Skill.Level, 0);
                _glow.Alpha = 1;
                _burst.Play(Vector2.Zero);
                _sounds.PlaySound(ZodSounds.SKILL_LEVEL_UP);
            })
            .Append(Node.TweenScale(1.15f, 0.05f))
            .AppendInterval(0.2f)
            .Append(_glow.TweenAlpha(0, 0.4f))
            .Join(Node.TweenScale(1f, 0.4f));
}
