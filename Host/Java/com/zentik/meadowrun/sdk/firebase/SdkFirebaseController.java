package com.zentik.meadowrun.sdk.firebase;

import com.zentik.meadowrun.host.Calls;

public final class SdkFirebaseController {
    private SdkFirebaseController() {}

    public static void setCrashlyticUserId(String id) {
        Calls.note(id);
    }

    /** Where the game server sends notifications for this device. */
    public static native void deviceToken(String token);
}
