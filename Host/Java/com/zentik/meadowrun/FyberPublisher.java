package com.zentik.meadowrun;

import com.zentik.meadowrun.host.Calls;

/** Videos that are always there, and over as soon as they begin. */
public final class FyberPublisher {
    private FyberPublisher() {}

    public static native void updateVideoStatus(boolean available);

    public static native void rewardUserOnVideoFinished();

    public static void createNewCredentials(String app, String user, String token) {
        Calls.note(app, user, token);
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
