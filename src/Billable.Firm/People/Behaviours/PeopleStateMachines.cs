namespace Billable.Firm.People.Behaviours;

// The members are the names of graph files, however they are spelt.

/// <summary>The stages of a client's visit.</summary>
public enum eClientState
{
    Selector,
    ReceptionQueue,
    OfficeQueue,
    GreetLawyer,
    Processing,
    ExitBuilding,
    ICUQueue,
    Wheelchair,
}

/// <summary>The stages of a special client's visit.</summary>
public enum eSpecialClientState
{
    Selector,
    EnterBuilding,
    GreetLawyer,
    Case,
    Court,
    ExitBuilding,
}

/// <summary>What a lawyer can be about.</summary>
public enum eLawyerState
{
    Selector,
    Rest,
    GreetClient,
    WaitingDocuments,
    Processing,
}

/// <summary>What a partner can be about.</summary>
public enum ePartnerState
{
    Selector,
    Rest,
    GreetClient,
    Case,
    Investigation,
    Court,
}

/// <summary>What a manager can be about.</summary>
public enum eManagerState
{
    Seletor,
    Wander,
}

/// <summary>What a receptionist can be about.</summary>
public enum eReceptionistState
{
    Work,
}

/// <summary>What the worker of a document station can be about.</summary>
public enum eManufacturerState
{
    Selector,
    Rest,
    Manufacturing,
}

/// <summary>What a detective can be about.</summary>
public enum eDetectiveState
{
    Seletor,
    Rest,
    Investigation,
}

/// <summary>What an intern can be about.</summary>
public enum eInternState
{
    Seletor,
    Rest,
    Investigation,
}

/// <summary>What somebody in court can be about.</summary>
public enum eCourtPeopleState
{
    Court,
}

/// <inheritdoc/>
public sealed class ClientFsm : PeopleFsm<eClientState>;

/// <inheritdoc/>
public sealed class SpecialClientFsm : PeopleFsm<eSpecialClientState>;

/// <inheritdoc/>
public sealed class LawyerFsm : PeopleFsm<eLawyerState>;

/// <inheritdoc/>
public sealed class PartnerFsm : PeopleFsm<ePartnerState>;

/// <inheritdoc/>
public sealed class ManagerFsm : PeopleFsm<eManagerState>;

/// <inheritdoc/>
public sealed class ReceptionistFsm : PeopleFsm<eReceptionistState>;

/// <inheritdoc/>
public sealed class ManufacturerFsm : PeopleFsm<eManufacturerState>;

/// <inheritdoc/>
public sealed class DetectiveFsm : PeopleFsm<eDetectiveState>;

/// <inheritdoc/>
public sealed class InternFsm : PeopleFsm<eInternState>;

/// <inheritdoc/>
public sealed class CourtPeopleFsm : PeopleFsm<eCourtPeopleState>;
