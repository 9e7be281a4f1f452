namespace Billable.Framework.Services.Video;

/// <summary>The sources of videos, by the names that the configuration and analytics use.</summary>
public enum EProvider
{
    None = -1,
    AdMediation = 5,

    /// <summary>Stands for a name that matches no provider.</summary>
    MaxServiceId,
}
