/*
 * Registers the general systems by running each feature's own installer on one container builder;
 * only the id generator is bound directly. The calls are grouped by subject, from warehouses and
 * rankings through buildings, characters and social features to gacha, sales, quests and turns.
 * Autofac resolves nothing before the container is built, so what these systems depend on has to
 * be registered by then, not necessarily before this runs.
 */
using Autofac;
using Billable.Engine.Injection;
using Billable.Framework.Core.Utilities;
using Billable.Framework.GameData.Offers;
using Billable.Framework.Services.Rankings;
using Billable.Framework.Services.ServerStatistics;
using Billable.Templates.Characters;
using Billable.Templates.Chests;
using Billable.Templates.Clans;
using Billable.Templates.CombatLog;
using Billable.Templates.Construction;
using Billable.Templates.Friends;
using Billable.Templates.Gacha;
using Billable.Templates.InBox;
using Billable.Templates.Items;
using Billable.Templates.Players;
using Billable.Templates.Quests;
using Billable.Templates.Seasons;
using Billable.Templates.Turns;
using Billable.Templates.Warehouses;

namespace Billable.Templates;

/// <summary>Binds every general system, over a container that has the server stack. A game may install fewer, one by one.</summary>
public sealed class GeneralSystemsInstaller : IInstaller
{
    public void Install(ContainerBuilder builder)
    {
        builder.Single<RandomIdGenerator>();
        // A further feature joins by adding its installer to one of these calls.
        builder.Install(new DIWarehousesInstaller(), new DIStatisticsSystemInstaller(), new DIRankingInstaller());
        builder.Install(new DIBuildingInstaller(), new DIItemInstaller(), new DICharacterInstaller(), new DIPlayerInstaller());
        builder.Install(
            new DIInboxSystemInstaller(),
            new DIFriendSystemInstaller(),
            new DiClanSystemInstaller(),
            new DiCombatLogInstaller()
        );
        builder.Install(new DIGachaInstaller(), new DIChestInstaller(), new DISalesInstaller());
        builder.Install(new DIQuestsSystemInstaller(), new DISeasonsInstaller(), new TurnsManagerInstaller());
    }
}
