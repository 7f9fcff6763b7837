package com.zentik.meadowrun.amazoniap;

import com.zentik.meadowrun.host.Calls;
import java.util.UUID;

/** Amazon's store, played here: every purchase is as good as paid. */
public final class AmzIapManager {
    private AmzIapManager() {}

    public static native void CAwardCurrencyToUser(String product, boolean success, String user, String receipt);

    /** Any thread. */
    public static native void updateItemPrices(String prices);

    public static void purchaseWithId(String product) {
        final boolean isPaid = Calls.note(() -> true, product);
        final String receipt = UUID.randomUUID().toString();
        Calls.later(() -> CAwardCurrencyToUser(product, isPaid, "desktop", receipt));
    }

    /** Asks for the prices of products, separated by commas. */
    public static void getProductData(String products) {
        Calls.note(products);
    }
}
