package com.zentik.meadowrun;

import com.zentik.meadowrun.host.Calls;

public final class QMSGoogleAppInvite {
    private QMSGoogleAppInvite() {}

    public static void invite(String title, String message, String link) {
        Calls.note(title, message, link);
    }
}
