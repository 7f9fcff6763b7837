package com.zentik.meadowrun;

/** Java's lines for the game's log. */
public final class RLSLogger {
    private RLSLogger() {}

    public static native void addMessageNative(String message, int severity);
}
