/*
 * Checks that a room's bubble is heard beside the room's menu and behind the HUD, but not behind a
 * popup or out of the camera's view. One bubble goes through these in turn, so each step relies on
 * the screen the last one left.
 */
using Billable.Engine.Audio;
using Billable.Engine.Tree;
using Billable.Firm.Rooms.Events;
using Billable.Firm.World.Visuals;
using Billable.Modules.Cameras;
using Billable.Simulation;

namespace Billable.Playthrough.Tests.World;

public sealed class BubbleTests : FirmTest
{
    [Fact]
    public void ABubbleIsHeardOnlyWhereItCanBeSeen()
    {
        var room = Firm.Build("PARALEGALROOM_01");
        var bubble = Game.Stage.Root.FindAll<BubbleView>().Single(bubble => bubble.Source is not null);

        Get<RoomTaps>().OnRoomTapped(room);
        Firm.Play(1);
        Assert.True(IsHeard(), "beside a room's menu");

        Game.Back();
        Firm.Play(1);
        Assert.True(IsHeard(), "behind the HUD");

        Game.Tap("Hud_Research");
        Firm.Play(1);
        Assert.False(IsHeard(), "behind a popup");

        // With the popup gone, only the distance can silence the bubble.
        Game.Back();
        Firm.Play(1);
        Get<ICameraService>().Camera.Transform.Position += 100 * Get<ICameraService>().Camera.Right;
        Assert.False(IsHeard(), "out of view");

        // Compares the mixer's count right around the call, with no tick between in which another
        // sound could end.
        bool IsHeard()
        {
            var mixer = Get<AudioMixer>();
            var before = mixer.Playing.Count;
            bubble.PlayAudioClip();
            return mixer.Playing.Count > before;
        }
    }
}
