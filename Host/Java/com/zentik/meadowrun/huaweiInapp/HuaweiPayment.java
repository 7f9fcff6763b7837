package com.zentik.meadowrun.huaweiInapp;

import com.zentik.meadowrun.host.Calls;

/** Huawei's store, which a desktop doesn't have: every purchase fails. */
public final class HuaweiPayment {
    private HuaweiPayment() {}

    public static native void CAwardCurrencyToUser(
        String product, int status, boolean success, String order, String signature, String payload);

    /** Any thread. */
    public static native void localizedCurrencyCallback(String prices);

    public static void purchaseWithId(String product, String server, String payload) {
        Calls.note(product, server, payload);
        Calls.later(() -> CAwardCurrencyToUser(product, 0, false, "", "", payload));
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
