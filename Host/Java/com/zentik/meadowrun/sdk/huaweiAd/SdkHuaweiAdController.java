package com.zentik.meadowrun.sdk.huaweiAd;

import com.zentik.meadowrun.host.Calls;

/** Videos that are always there, and over as soon as they begin. */
public final class SdkHuaweiAdController {
    private SdkHuaweiAdController() {}

    public static native void updateVideoStatus(boolean available);

    public static native void rewardUserOnVideoFinished();

    public static void requestVideo() {
        Calls.note();
        Calls.later(() -> updateVideoStatus(true));
    }

    public static void play() {
        Calls.note();
        Calls.later(() -> rewardUserOnVideoFinished());
    }
}
