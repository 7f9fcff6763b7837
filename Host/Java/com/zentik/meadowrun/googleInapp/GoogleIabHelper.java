package com.zentik.meadowrun.googleInapp;

import com.zentik.meadowrun.host.Calls;
import java.util.UUID;

/** Google's store, played here: every purchase is as good as paid. */
public final class GoogleIabHelper {
    private static final int PAID = 1;

    private GoogleIabHelper() {}

    /** Any thread. */
    public static native void CAwardCurrencyToUser(
        String product, int status, boolean success, String order, String signature, String payload);

    /** Any thread. */
    public static native void localizedCurrencyCallback(String prices);

    public static void purchaseWithId(String product, String server, String payload) {
        final int status = Calls.note(() -> PAID, product, server, payload);
        final String order = UUID.randomUUID().toString();
        Calls.fromOutside(() -> CAwardCurrencyToUser(product, status, status == PAID, order, "", payload));
    }

    /** Asks for the prices of products, separated by commas. */
    public static void startHelper(String products) {
        Calls.note(products);
    }

    public static void setUid(String player) {
        Calls.note(player);
    }

    public static void checkOngoingPurchase() {
        Calls.note();
    }
}
