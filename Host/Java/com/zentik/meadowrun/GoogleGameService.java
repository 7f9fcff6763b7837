package com.zentik.meadowrun;

public final class GoogleGameService {
    private GoogleGameService() {}

    public static native void onGoogleGameServerConnect(boolean connected);

    public static native void onGetGooglePlayUserData(String user);
}
