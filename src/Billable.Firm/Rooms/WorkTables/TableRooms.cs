namespace Billable.Firm.Rooms.WorkTables;

/// <summary>A room that hands out its tables in their order. The game does not use it.</summary>
public abstract class TableRoomController<TTable> : ZodZoneController
    where TTable : WorkTableController
{
    public bool IsAnyTableFree => GetFreeTable() is not null;

    public bool CanUseTable => IsBuilt && IsAnyTableFree;

    public TTable? GetFreeTable() => Hierarchy.FindFirst<TTable>(static table => table.IsBuilt && table.IsFree);
}

/// <summary>A room of cubicles. The game does not use it.</summary>
public sealed class ParalegalRoomController : TableRoomController<CubicleController>
{
    public bool IsAnyCubicleFree => IsAnyTableFree;

    public bool CanUseCubicle => CanUseTable;

    public CubicleController? GetFreeCubicle() => GetFreeTable();
}

/// <summary>A room of detectives' tables. The game does not use it.</summary>
public sealed class DetectiveRoomController : TableRoomController<DetectiveTableController>;
