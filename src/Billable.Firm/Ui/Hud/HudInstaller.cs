/*
 * Builds the top bar, the HUD and the flying rewards layer, hangs them in the given ZodUISystem
 * and registers the services and adapters that the menus use. The views are created by hand here,
 * since they belong to the UI tree, while the adapters are left to the container.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Hud.FlyingResources;
using Billable.Firm.Ui.Hud.TopBar;
using Billable.Firm.Ui.Kit;
using Billable.Firm.Ui.Menus.Investigations;
using Billable.Firm.Ui.Menus.Managers;
using Billable.Firm.Ui.Menus.Marketing;
using Billable.Firm.Ui.Menus.Reputation;
using Billable.Firm.Ui.Menus.Skills;
using Billable.Firm.Ui.Menus.SpecialRewards;
using Billable.Firm.Ui.Stack;

namespace Billable.Firm.Ui.Hud;

/// <summary>Gives a UI system its top bar, its HUD and the layer that rewards fly in.</summary>
public sealed class HudInstaller(ZodUISystem ui) : IInstaller
{
    // Over the markers in the world, and under every menu.
    private const int HudOrder = 90;

    public void Install(ContainerBuilder builder)
    {
        var header = ZodHeader.Build();
        var effects = ResourcesEffectsService.Build();
        var hud = Pieces
            .Layer()
            .Named(nameof(ZodMainMenu))
            .Hidden()
            .As(new Canvas { SortingOrder = HudOrder })
            .As(new ZodMainMenu());
        ui.TopBarRect.With(header);
        ui.Container.With(hud, effects);
        // ResourcesEffectsService reads its header through ZodUISystem at each use, so this must
        // be set before any reward flies.
        ui.TopBar = header;
        ui.Hud = hud;
        // Registers the very object placed in the tree above, under its interface. A second one
        // made by the container would have no place on the screen.
        builder.Instance<IResourcesEffectsService>(effects);
        builder.Single<UISkillAdapter>();
        builder.Single<SpecialRewardsUIAdapter>();
        builder.Single<UIInvestigationAdapter>();
        builder.Single<UIInvestigatorsAdapter>();
        builder.Single<InvestigationFinishWaitPopupDataService>();
        builder.Single<UIReputationUpgradesAdapter>();
        builder.Single<UpgradeIcons>();
        builder.Single<UIManagersAdapter>();
        builder.Single<UIMarketingAdapter>();
    }
}
