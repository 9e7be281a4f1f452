using Billable.Firm.Rooms.StaffedRooms;

namespace Billable.Firm.Rooms.IntensiveCare;

/// <summary>The post of one intensive-care worker.</summary>
public sealed class ICUBoothController : VendrelEmployeeZoneController;
