package com.zentik.meadowrun;

import com.zentik.meadowrun.host.Calls;
import com.zentik.meadowrun.host.Desktop;
import java.net.URLEncoder;
import java.nio.charset.StandardCharsets;
import java.util.UUID;

/**
 * The publisher's account and payment service. On a desktop every log-in works, and who has logged in stays so. No money
 * moves: where there is a window, the player is asked, else every purchase is as good as paid.
 */
public final class QMSToraviSDK {
    private static final int LOGGED_IN = 0;
    private static final int INITIALISED = 3;
    private static final int LOGGED_OUT = 5;
    private static final int PURCHASED_WITH_DETAILS = 8;
    private static final int PURCHASE_FAILED = 9;
    private static final int PURCHASE_CANCELLED = 10;
    private static final int PURCHASED = 11;
    private static final int PRIVACY_ACCEPTED = 13;
    private static final int ORDER_LEFT_PAID = 23;

    private static final String ACCOUNT = "account";

    private static volatile boolean isLoggedIn = Desktop.isMarked(ACCOUNT);

    private QMSToraviSDK() {}

    /** Any thread. */
    public static native void onResponse(int what, boolean success, String text);

    public static void init() {
        Calls.note();
        respond(INITIALISED, "");
        if (Desktop.SERVER != null) Calls.fromOutside(QMSToraviSDK::tellOfOpenOrder);
    }

    public static boolean isLoggedIn() {
        return Calls.note(() -> isLoggedIn);
    }

    public static void login() {
        Calls.note();
        setLoggedIn(true);
        respond(LOGGED_IN, "");
    }

    public static void logout() {
        Calls.note();
        setLoggedIn(false);
        respond(LOGGED_OUT, "");
    }

    /** Members of a JSON object. */
    public static String getUserInfo() {
        return Calls.note(
            () -> "{\"channel_name\":\"desktop\",\"channel_id\":\"0\",\"channel_token\":\"desktop-token\","
                + "\"channel_uid\":\"1001\",\"zkid\":\"1001\",\"session_key\":\"desktop-session\"}");
    }

    /** "-Dmeadowrun.channel=8" makes it the edition that shows films. */
    public static int getChannelId() {
        return Calls.note(() -> Integer.getInteger("meadowrun.channel", 0));
    }

    public static String getChannelName() {
        return Calls.note(() -> "desktop");
    }

    /** The game server decides whether the order counts. */
    public static void doPurchase(String order) {
        final int answer = Calls.note(QMSToraviSDK::askPlayer, order);
        if (answer != PURCHASED) respond(answer, "");
        else if (Desktop.SERVER == null) respond(PURCHASED, UUID.randomUUID().toString());
        else Calls.fromOutside(() -> pay(order));
    }

    private static int askPlayer() {
        if (!Desktop.HAS_WINDOW) return PURCHASED;
        final String[] buttons = {"Buy", "Cancel"};
        final int pressed = Desktop.ask("Buy", "This farm is a sample: you get what you buy, and no money moves.", buttons);
        return pressed == 0 ? PURCHASED : PURCHASE_CANCELLED;
    }

    // The publisher's server, which the game's plays, too

    private static void pay(String order) {
        final String paid = ask("payOrder", "order=" + URLEncoder.encode(order, StandardCharsets.UTF_8));
        if (paid == null) onResponse(PURCHASE_FAILED, false, "");
        else onResponse(PURCHASED_WITH_DETAILS, true, paid);
    }

    /** One that was paid before the game ended, and not delivered. */
    private static void tellOfOpenOrder() {
        final String order = ask("getOpenOrder", "");
        if (order != null && order.contains("order_id")) onResponse(ORDER_LEFT_PAID, true, order);
    }

    private static String ask(String action, String form) {
        return Desktop.askServer("publisher.php?action=" + action, form);
    }

    public static void showPrivacyWindow() {
        Calls.note();
        respond(PRIVACY_ACCEPTED, "");
    }

    public static void setLoginType(int type) {
        Calls.note(type);
    }

    public static void setGuid(String id) {
        Calls.note(id);
    }

    public static void loadProducts(int[] ids) {
        Calls.note(ids);
    }

    public static void traceServiceMonitoring(
        String name, String url, String status, int milliseconds, int requestBytes, int responseBytes) {
        Calls.note(name, url, status, milliseconds, requestBytes, responseBytes);
    }

    public static void rumLogEvent(String name, String json, String farm) {
        Calls.note(name, json, farm);
    }

    public static void showUserServiceWindow() {
        Calls.note();
    }

    public static void showUserCenter() {
        Calls.note();
    }

    public static void showGuestLimitedWindow() {
        Calls.note();
    }

    public static void showRealNameAutWindow() {
        Calls.note();
    }

    public static void onMinorOnlineRestrictionsCloseGame() {
        Calls.note();
    }

    public static void onTrialTimeOutShowLogin() {
        Calls.note();
    }

    private static void setLoggedIn(boolean loggedIn) {
        isLoggedIn = loggedIn;
        Desktop.mark(ACCOUNT, loggedIn);
    }

    private static void respond(int what, String text) {
        Calls.fromOutside(() -> onResponse(what, true, text));
    }
}
