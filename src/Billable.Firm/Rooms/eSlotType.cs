namespace Billable.Firm.Rooms;

/// <summary>What a place in a room is for. People's actions pick their slots by these numbers.</summary>
public enum eSlotType
{
    Worker,
    Client,
    Lawyer,
    Entry,
    TalkPoint,
    Chair,
    Point,
    Wandering,
    Delivery,
    Builder,
    OfficeWaiting,
    TrafficEntry,
    DivorceEntry,
    HackingEntry,
    Manager,
    ManagerQuillon,
    ManagerMerrit,
    ManagerTobrin,
    ManagerMother,
    ManagerFather,
    ManagerNoAds,
    HealingDoctor,
    HealingClient,
    TalkPointClient,
    Ghost,
    SpecialClient,
    DentistEntry,
}
