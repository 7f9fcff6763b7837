package com.zentik.meadowrun.amazoniap;

import com.zentik.meadowrun.host.Calls;

/** Amazon's store, which a desktop doesn't have: every purchase fails. */
public final class AmzIapManager {
    private AmzIapManager() {}

    public static native void CAwardCurrencyToUser(String product, boolean success, String user, String receipt);

    /** Any thread. */
    public static native void updateItemPrices(String prices);

    public static void purchaseWithId(String product) {
        Calls.note(product);
        Calls.later(() -> CAwardCurrencyToUser(product, false, "", ""));
    }

    /** Asks for the prices of products, separated by commas. */
    public static void getProductData(String products) {
        Calls.note(products);
    }
}
