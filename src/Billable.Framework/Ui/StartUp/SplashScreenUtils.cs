using Billable.Engine.Storage;

namespace Billable.Framework.Ui.StartUp;

/// <summary>The choice of splash, kept where the next launch can read it before any save is loaded.</summary>
public static class SplashScreenUtils
{
    private const string Key = "ActiveSplashID";

    extension(Preferences preferences)
    {
        /// <summary>The running season's id, or empty for the usual splash.</summary>
        public string ActiveSplashID
        {
            get => preferences.GetString(Key);
            set => preferences.SetString(Key, value);
        }
    }
}
