using Billable.Engine.Tree;
using Billable.Engine.Ui;
using Billable.Firm.Ui.Kit;
using static Billable.Firm.Ui.Kit.Pieces;

namespace Billable.Firm.Ui.Menus.Emergencies;

/// <summary>The look that the screens of an emergency share.</summary>
public static class EmergencyPieces
{
    private const float PictureAspect = 240f / 110;
    private const float SwingDegrees = 9;
    private const float SwingSeconds = 0.22f;

    /// <summary>A header in the colour of alarm, under a siren.</summary>
    public static Panel AlarmHeader(Label title, Label? subtitle = null, Component? trailing = null) =>
        Header(Siren(), title, subtitle?.Tinted(Theme.Paper), trailing).Tinted(Theme.Named("emergency_header"));

    /// <summary>A siren that rocks for as long as it is shown.</summary>
    public static Image Siren(float size = IconSize.Normal) =>
        Icon("icon_siren", size).Do(icon => icon.Node.Add(new Rocking(SwingDegrees, SwingSeconds)));

    /// <summary>The picture of a story.</summary>
    public static Image StoryPicture(float width) =>
        Icon().Named("Picture").Width(width).Height(width / PictureAspect).AlignSelf(Align.Center);

    private sealed class Rocking(float degrees, float swingSeconds) : Component
    {
        protected override void OnUpdate(float deltaTime) =>
            Transform.LocalRotation = Transform.Euler(
                0,
                0,
                degrees * (float)Math.Sin(Stage.Clock.RealTime * Math.PI / swingSeconds)
            );
    }
}
