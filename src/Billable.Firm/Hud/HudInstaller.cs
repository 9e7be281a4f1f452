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
