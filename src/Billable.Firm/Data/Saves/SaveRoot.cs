using Billable.Framework.GameData.Saves;

namespace Billable.Firm.Data.Saves;

/// <summary>The firm's view of the save service.</summary>
public static class SaveRoot
{
    extension(ISaveService saves)
    {
        /// <summary>The root that is held now. Travel reads a new one, so it is never kept.</summary>
        public VendrelGamePersistentModel Root =>
            saves.GetPersistentModel<VendrelGamePersistentModel>()
            ?? throw new InvalidOperationException("The save has not been loaded yet.");
    }
}
