/*
 * Refreshes the menus when the building one level above the loaded one can be unlocked. A scene
 * load asks the progress service first, while the direct event goes straight to the refresh.
 */
using Billable.Engine.Diagnostics;
using Billable.Firm.Ui.Stack;
using Billable.Modules.Cities;

namespace Billable.Firm.World.Buildings;

/// <summary>Hears that the next building has come within reach.</summary>
public interface ICityProgressEventListener
{
    void OnCityReadyToUnlock();
}

/// <summary>Shows on screen that the next building can be unlocked.</summary>
public sealed class CityListener(ICityProgressService progress, ZodUISystem ui) : ICityEventListener, ICityProgressEventListener
{
    public void OnCitySceneLoaded(CityController city)
    {
        Log.Info("#City# Listener: OnCitySceneLoaded()");
        // With building 1 loaded this asks about building 2. Above the last building no design is
        // found, so the answer is false.
        if (progress.CanUnlockCity(city.Model.Level + 1))
            OnCityReadyToUnlock();
    }

    public void OnCityReadyToUnlock()
    {
        ui.RefreshMenus();
        ui.MainMenu.Refresh();
    }

    public void BeforeCitySceneLoaded(CityController city) { }

    public void BeforeCitySceneUnloaded(CityController city) { }

    public void OnCitySceneUnloaded(CityController city) { }

    public void OnCitySceneTick(float deltaTime) { }
}
