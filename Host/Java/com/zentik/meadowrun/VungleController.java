package com.zentik.meadowrun;

import com.zentik.meadowrun.host.Calls;

/** Videos that are never there. */
public final class VungleController {
    private VungleController() {}

    public static native void nativeRewardCallback(long handler, String name, int amount);

    public static native void nativeVideoStart(long handler);

    public static native void nativeVideoEnd(long handler, boolean completed);

    public static void setHandler(long handler) {
        Calls.note(handler);
    }

    public static void init(String app) {
        Calls.note(app);
    }

    public static void play() {
        Calls.note();
    }

    public static void stop() {
        Calls.note();
    }

    public static boolean isVideoAvailable() {
        return Calls.note(() -> false);
    }
}
