package com.zentik.meadowrun.sdk.yomob;

import com.zentik.meadowrun.host.Calls;

/** Videos that are always there, and over as soon as they begin. */
public final class SdkYomobController {
    private SdkYomobController() {}

    public static native void updateVideoStatus(boolean available);

    public static native void rewardUserOnVideoFinished();

    public static void createNewCredentials(String app, String key) {
        Calls.note(app, key);
    }

    public static void requestVideo() {
        Calls.note();
        Calls.later(() -> updateVideoStatus(true));
    }

    public static void play() {
        Calls.note();
        Calls.later(() -> rewardUserOnVideoFinished());
    }
}
