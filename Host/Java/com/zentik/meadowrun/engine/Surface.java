package com.zentik.meadowrun.engine;

import com.zentik.meadowrun.host.Calls;
import com.zentik.meadowrun.host.Desktop;

/**
 * Between the surface that shows the game and the engine that draws on it. The native methods are called on the one
 * thread that has the GL context.
 */
public final class Surface {
    private Surface() {}

    /** The first surface, or a new one after its GL context was lost. */
    public static void open(int width, int height) {
        folders(Desktop.CONTENT.toString(), String.valueOf(Desktop.FOLDER));
        created(width, height);
    }

    /** One finger alone. */
    public static void touch(int phase, int id, float x, float y) {
        touches(phase, new int[] {id}, new float[] {x}, new float[] {y});
    }

    /** Two fingers, left and right of a point. */
    public static void touchTwice(int phase, float x, float y, float distance) {
        touches(phase, new int[] {1, 2}, new float[] {x - distance / 2, x + distance / 2}, new float[] {y, y});
    }

    /** One frame, after everything that waits for the drawing thread. */
    public static void next() {
        Calls.runWaiting();
        frame();
    }

    /** Where the packaged files lie, and where the game may write. Before the first surface. */
    public static native void folders(String packaged, String own);

    /** There is a surface of so many pixels: the first one, or a new one after the GL context was lost. */
    public static native void created(int width, int height);

    public static native void frame();

    /** While the GL context is still current. */
    public static native void paused();

    /** Once the GL context is current again. Not after a lost one: then created() does it. */
    public static native void resumed();

    public static native void terminated();

    /** Phase: 0 began, 1 moved, 2 ended, 3 cancelled. Pixels from the top left. */
    public static native void touches(int phase, int[] ids, float[] xs, float[] ys);

    /** Enter is "\n". */
    public static native void insertText(String text);

    public static native void deleteBackward();

    /** The on-screen keyboard comes or goes; its height in pixels is 0 where there is none. */
    public static native void keyboard(boolean shown, float height, float seconds);

    /** Width, "+" and height of the text as labels draw it. */
    public static native String measure(String text, String font, float size, int width);

    /** A button beside the keyboard. */
    public static native void editBoxButton(String name);

    // Called by the library. A desktop has no on-screen keyboard, so it is there as soon as it is asked for.

    public static void openKeyboard() {
        Calls.note();
        Calls.later(() -> keyboard(true, 0, 0));
    }

    public static void closeKeyboard() {
        Calls.note();
        Calls.later(() -> keyboard(false, 0, 0));
    }

    public static void setInputLenLimit(int characters) {
        Calls.note(characters);
    }

    public static void setEnableKeyboardStateCheck(boolean enabled) {
        Calls.note(enabled);
    }

    public static void editBoxCallFunc(String name, String value) {
        Calls.note(name, value);
    }
}
