package com.zentik.meadowrun;

/** The activity of the app, as the library sees it. */
public final class Meadowrun {
    private Meadowrun() {}

    /** The back key. */
    public static native void closeWindow();

    /** Lets what lies on top answer the back key. False when nothing on stage wants it. */
    public static native boolean passBack();

    public static native void postRequest();

    /** Any thread. */
    public static native void nativeMemoryLow();

    public static native void onNotificationResume(boolean launched, boolean local, String message, String extra);

    /** Any thread. */
    public static native void onSaveImage(boolean saved);

    public static native void onSendAppUsage();

    public static native void onSendAppLaunchTime();

    public static native void onMoveDumpInfo();
}
