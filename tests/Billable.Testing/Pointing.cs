/*
 * Adds player gestures to TestStage, all built on Send, which pushes one event and then ticks one
 * frame. A click therefore takes two frames and a drag twelve. Names are turned into positions
 * when an event is made, from the interface as the last frame left it.
 */
using System.Numerics;
using Billable.Engine.Input;
using Billable.Engine.Ui.Inspection;

namespace Billable.Testing;

/// <summary>Works the pointer and the keys as a player would, a frame for each event.</summary>
public static class Pointing
{
    extension(TestStage stage)
    {
        /// <summary>Presses a visible node and keeps the button down.</summary>
        public void PressOn(string name) => stage.Send(InputEvent.PointerDown(UiProbe.Locate(stage.Stage, name)));

        public void HoverOver(string name) => stage.Send(InputEvent.PointerMoved(UiProbe.Locate(stage.Stage, name)));

        /// <summary>In pixels, over ten frames.</summary>
        public void MovePointer(float right, float up)
        {
            // The position is read afresh for each step, so the tenths add up: 50 to the right
            // becomes ten moves of 5.
            for (var i = 0; i < 10; i++)
                stage.Send(InputEvent.PointerMoved(stage.Get<InputState>().PointerPosition + (new Vector2(right, up) / 10)));
        }

        // Lets go wherever the pointer is now, so a drag ends where its last move led and not on
        // the node it began with.
        public void ReleasePointer() => stage.Send(InputEvent.PointerUp(stage.Get<InputState>().PointerPosition));

        public void ClickOn(string name)
        {
            stage.PressOn(name);
            stage.ReleasePointer();
        }

        public void DragFrom(string name, float right, float up)
        {
            stage.PressOn(name);
            stage.MovePointer(right, up);
            stage.ReleasePointer();
        }

        public void PressBack()
        {
            stage.Send(InputEvent.KeyDown(Key.Escape));
            stage.Send(InputEvent.KeyUp(Key.Escape));
        }

        private void Send(InputEvent input)
        {
            // Pushed before the tick so that this very frame handles it. With one event to a
            // frame, a press and its release can't fall together.
            stage.Get<InputState>().Push(input);
            stage.Tick();
        }
    }
}
