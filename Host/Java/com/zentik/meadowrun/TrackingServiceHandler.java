package com.zentik.meadowrun;

public final class TrackingServiceHandler {
    private TrackingServiceHandler() {}

    public static native void setMatId(String id);
}
