using Autofac;
using Billable.Engine.Injection;
using Billable.Firm.Hud.Counters;
using Billable.Firm.Hud.FlyingResources;
using Billable.Firm.Hud.Kit;
using Billable.Firm.Hud.MenuStack;
using Billable.Firm.Menus.Skills;

namespace Billable.Firm.Hud;

/// <summary>Gives a UI system its top bar, its HUD and the layer that rewards fly in.</summary>
public sealed class HudInstaller(ZodUISystem ui) : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        var (header, effects) = (ZodHeader.Build(), ResourcesEffectsService.Build());
        ui.TopBarRect.With(header);
        ui.Container.With(effects);
        ui.TopBar = header;
        builder.Instance<IResourcesEffectsService>(effects);
        builder.Single<UISkillAdapter>();
    }
}
