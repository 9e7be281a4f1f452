namespace Billable.Templates;

/// <summary>Binds every general system, over a container that has the server stack. A game may install fewer, one by one.</summary>
public sealed class GeneralSystemsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<RandomIdGenerator>();
        builder.Install(new DIWarehousesInstaller(), new DIStatisticsSystemInstaller(), new DIRankingInstaller());
        builder.Install(new DIBuildingInstaller(), new DIItemInstaller(), new DICharacterInstaller(), new DIPlayerInstaller());
        builder.Install(new DIInboxSystemInstaller(), new DIFriendSystemInstaller(), new DiClanSystemInstaller(), new DiCombatLogInstaller());
        builder.Install(new DIGachaInstaller(), new DIChestInstaller(), new DISalesInstaller());
        builder.Install(new DIQuestsSystemInstaller(), new DISeasonsInstaller(), new TurnsManagerInstaller());
    }
}
