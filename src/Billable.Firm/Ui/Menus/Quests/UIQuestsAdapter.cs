using System.Globalization;
using System.Numerics;
using Billable.Engine.Injection;
using Billable.Engine.Localisation;
using Billable.Engine.Tweens;
using Billable.Firm.Economy.Currencies;
using Billable.Firm.LiveOps.Quests;
using Billable.Firm.Reporting;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Stack;
using Billable.Framework.GameData.Quests;
using Billable.Framework.Services.Analytics;
using Billable.Framework.Ui;
using Billable.Modules.Quests;

namespace Billable.Firm.Ui.Menus.Quests;

/// <summary>Hears the end of the claim that it began, once the loading popup has gone.</summary>
public interface IZodUIQuestListener
{
    void OnQuestClaimedSuccess();

    void OnQuestClaimedError();
}

/// <summary>Runs a claim behind the loading popup, and shows its reward or its error.</summary>
public sealed class UIQuestsAdapter
{
    [Inject]
    private readonly ZodUISystem _ui = null!;

    [Inject]
    private readonly ZodQuestSystem _quests = null!;

    [Inject]
    private readonly IResourcesEffectsService _effects = null!;

    [Inject]
    private readonly IAnalyticsProvider _analytics = null!;

    [Inject]
    private readonly AnalyticToolsService _tools = null!;

    [Inject]
    private readonly Localizer _texts = null!;

    private IZodUIQuestListener? _listener;

    public static string? GetRewardIcon(QuestStaticModel definition) =>
        definition.RewardResource.FirstOrDefault() switch
        {
            CurrencyService.MONEY_CURRENCY => "icon_money",
            CurrencyService.GEMS_CURRENCY => "icon_gems",
            _ => null,
        };

    /// <summary>How far a quest was when it was last measured, and what it takes.</summary>
    public static (double Current, double Target) GetProgress(QuestController quest)
    {
        var parts = quest.DynamicModel.VisualProgress?.FirstOrDefault()?.Split('/') ?? [];
        return (Part(0), Part(1));

        double Part(int index) =>
            double.TryParse(parts.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out var number) ? number : 0;
    }

    public void ClaimQuest(QuestController questController, IZodUIQuestListener questListener)
    {
        _listener = questListener;
        _ui.LoadingPopupController.ShowMenu().OnComplete(() => _quests.ClaimQuest(questController.Id));
    }

    // The reward sets off at once. The server has already struck the quest off, and only money in the air is saved. The popup
    // goes at once too, or it would swallow a quick click on the next quest's button.
    public void OnQuestClaimedSuccess(QuestController questController)
    {
        PayOut(questController.StaticModel);
        _ui.LoadingPopupController.HideAtOnce();
        _listener?.OnQuestClaimedSuccess();
    }

    public Sequence OnQuestClaimedError() =>
        HideLoading()
            .AppendCallback(() =>
                _ui.GenericPopupController.ShowMenu(
                    _texts.Get("UI_CLAIM_QUEST_ERROR_TITLE", TextSheets.Ui),
                    _texts.Get("UI_CLAIM_QUEST_ERROR", TextSheets.Ui),
                    _texts.Get("UI_CONTINUE", TextSheets.Ui),
                    showCloseButton: false
                )
            )
            .AppendCallback(() => _listener?.OnQuestClaimedError());

    private Sequence HideLoading() => _ui.LoadingPopupController.HideMenu();

    private void PayOut(QuestStaticModel definition)
    {
        var amount = definition.RewardAmount.FirstOrDefault();
        switch (definition.RewardResource.FirstOrDefault())
        {
            case CurrencyService.MONEY_CURRENCY:
                _effects.AddCurrencyAnimatedFromUiPoint(
                    eResourceType.MONEY,
                    amount,
                    Vector2.Zero,
                    ZodCurrencyConstants.QUEST_TYPE
                );
                break;
            case CurrencyService.GEMS_CURRENCY:
                _effects.AddCurrencyAnimatedFromUiPoint(
                    eResourceType.GEMS,
                    amount,
                    Vector2.Zero,
                    ZodCurrencyConstants.QUEST_TYPE
                );
                _analytics.SendEvent(new GainHardCoinEvent(GainHardCoinEvent.eGainHardCoinType.QUEST, definition.Id, amount));
                break;
        }

        _analytics.SendEvent(new QuestClaimedEvent(definition.Id, _tools.GetTimeInHoursFromRegister()));
    }
}
