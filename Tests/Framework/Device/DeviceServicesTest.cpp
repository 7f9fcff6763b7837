/*
 * Calls several device services and compares the notes of the recorded Java side, which pins down
 * the method names, the order of the arguments and their conversion.
 */
#include "Engine/Base/Geometry.h"
#include "Framework/Device/CLocalNotificationCenter.h"
#include "Framework/Device/CPowerManagerAndroidImpl.h"
#include "Framework/Device/WebViewUtility.h"
#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>

using namespace Zentik;

TEST(DeviceServices, ReachTheJavaSide)
{
    // This has to come before the machine is built: with no Java side to ask, the brightness is 0.
    EXPECT_EQ(CPowerManagerAndroidImpl().getBrightness(), 0);

    const JavaMachine machine;
    machine.answer("NQMUtils.getBrightness", 0.25f);
    EXPECT_EQ(CPowerManagerAndroidImpl().getBrightness(), 0.25f);
    // Java gets whole numbers with the fraction cut off, not rounded: 10.9 arrives as 10 and 300.5
    // as 300.
    WebViewUtility().openURL("https://example.com", {10.9f, 20, 300.5f, 200}, true);
    WebViewUtility().close();
    CLocalNotificationCenter().cancelAllNotificactions();
    CLocalNotificationCenter().scheduleNotifcation(3600, "Your carrots are ripe");
    // The number is too large for a signed 32-bit integer, so its unchanged arrival shows that a
    // wider type is used all the way.
    CLocalNotificationCenter().scheduleNotifcationNew(4'000'000'000, "Your cow waits", "12");
    EXPECT_THAT(machine.takeNotes(),
                testing::ElementsAre("NQMUtils.getBrightness()",
                                     "NQMUtils.openWebView(https://example.com, 10, 20, 300, 200)",
                                     "NQMUtils.destroyWebView()", "NQMUtils.cancelAndClearNotifications()",
                                     "NQMUtils.scheduleLocalNotifications(3600, Your carrots are ripe)",
                                     "NQMUtils.scheduleLocalNotificationsNew(4000000000, Your cow waits, 12)"));
}
