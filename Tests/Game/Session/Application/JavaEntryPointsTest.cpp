/*
 * Calls the native methods by class and method name, as Java does, and checks what arrives in the
 * game: links, notifications, sign-ins and facts about the device. Results are read from the
 * services, from static members or from a listener on a signal. Calls that go back to Java are
 * found in the notes of the simulated machine.
 */
#include "Engine/Platform/Java.h"
#include "Engine/Scene/Director.h"
#include "Framework/Context/CDeviceContext.h"
#include "Game/Common/BackKey/CPanel.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::Contains;

namespace
{
constexpr const char* activity = "com/zentik/meadowrun/Meadowrun";
constexpr const char* utilities = "com/zentik/meadowrun/Native/NQMUtils";
constexpr const char* googleGames = "com/zentik/meadowrun/GoogleGameService";

// The base class lets a signal connect to the object. Answers are kept in the order they come, so
// a test can check their number as well as their values.
class Listener : public engine::has_slots
{
public:
    void hear(bool success) { heard.push_back(success); }
    std::vector<bool> heard;
};
}

class JavaEntryPoints : public testing::Test
{
protected:
    /// Has Java call one of its native methods.
    template <class... A> static void call(const char* type, const char* method, const A&... arguments)
    {
        // A failed call is reported under the method's name, and the test goes on.
        EXPECT_TRUE(engine::java::run(type, method, arguments...)) << method;
    }

    const GameServices services;
    JavaMachine java;
};

TEST_F(JavaEntryPoints, BringTheLinkThatOpenedTheGame)
{
    // The query is split before it is decoded, so "a%26b%3Dc" stays one value and makes no key b.
    // Values are decoded twice: "x%2520y" turns into "x%20y" and then "x y". A key without a value
    // stands for itself, and one that is missing gives an empty text.
    const struct
    {
        const char* url;
        const char* key;
        const char* value;
    } cases[] = {{"farm://open?a=1&b=x%2520y", "b", "x y"},
                 {"farm://open?a=1&b=x%2520y", "c", ""},
                 {"farm://open?to=a%26b%3Dc&d=e", "to", "a&b=c"},
                 {"farm://open?to=a%26b%3Dc&d=e", "b", ""},
                 {"farm://open?gift", "gift", "gift"},
                 {"farm://open?", "a", ""},
                 {"farm://open", "a", ""}};
    for (const auto& [url, key, value] : cases)
    {
        call(utilities, "setOpenUrl", std::string(url));
        EXPECT_EQ(services->getOpenUrlQueryValue(key), value) << url << ' ' << key;
    }
    // Takes the link back after the last case.
    call(utilities, "setOpenUrl", std::string());
}

TEST_F(JavaEntryPoints, BringTappedNotifications)
{
    // The two calls fill separate static members, so the second leaves the news of the first in
    // place.
    call(activity, "onNotificationResume", true, false, std::string("news"), std::string("42"));
    call(activity, "onNotificationResume", false, true, std::string("ripe"), std::string("1"));
    EXPECT_FALSE(GameApplication::s_launched);
    EXPECT_EQ(GameApplication::s_localMessage + GameApplication::s_localNotifType, "ripe1");
    EXPECT_EQ(GameApplication::s_remoteMessage + GameApplication::s_remoteExtra, "news42");

    // The first end of a load clears the local message and the second the remote one, so no static
    // text is left for later tests.
    services->endProcess(nullptr);
    EXPECT_EQ(GameApplication::s_localMessage, "");
    EXPECT_EQ(GameApplication::s_remoteMessage, "news") << "one for each load";
    services->endProcess(nullptr);
    EXPECT_EQ(GameApplication::s_remoteMessage, "");
}

TEST_F(JavaEntryPoints, BringTheGooglePlayUser)
{
    Listener listener;
    services->getEventCenter()->sigUserAuth.connect(&listener, &Listener::hear);
    // Empty text, broken JSON, an array and an object without an id must all pass without a
    // signal.
    for (const char* const wrong : {"", "{", "[1]", R"({"name": "Ann"})"})
        call(googleGames, "onGetGooglePlayUserData", std::string(wrong));
    EXPECT_TRUE(listener.heard.empty());

    call(googleGames, "onGetGooglePlayUserData", std::string(R"({"id": "7"})"));
    // Three calls give two signals: success is heard once although both the user's data and the
    // connection bring it. The id alone is enough for a user, whose name then stays empty.
    call(googleGames, "onGoogleGameServerConnect", true);
    call(googleGames, "onGoogleGameServerConnect", false);
    EXPECT_EQ(listener.heard, (std::vector<bool>{true, false}));
    const Zentik::SNSUser user = controllers()->getAccountManager()->getGooglePlayUser();
    EXPECT_EQ(user.id, "7");
    EXPECT_EQ(user.name, "");
}

TEST_F(JavaEntryPoints, BringWhatTheDeviceSays)
{
    call("com/zentik/meadowrun/sdk/firebase/SdkFirebaseController", "deviceToken", std::string("token"));
    call("com/zentik/meadowrun/TrackingServiceHandler", "setMatId", std::string("mat"));
    // The text holds a percent sign, which printf would take for the start of a conversion if the
    // message served as a format.
    call("com/zentik/meadowrun/RLSLogger", "addMessageNative", std::string("100% inapp-check"), 3);
    EXPECT_EQ(services->getDeviceContext()->getDeviceToken(), "token");
    EXPECT_EQ(services->getDeviceContext()->getMatId(), "mat");
    // A key without a text comes back as it is.
    EXPECT_EQ(engine::java::call(utilities, "getNativeLocStr", std::string(), std::string("no such key")),
              "no such key");

    Listener listener;
    services->getEventCenter()->sigImageSaved.connect(&listener, &Listener::hear);
    call(activity, "onSaveImage", true);
    // The listener is checked only after a frame has run, so the signal need not come within the
    // call itself.
    engine::Director::instance()->drawFrame();
    EXPECT_EQ(listener.heard, std::vector<bool>{true});
}

TEST_F(JavaEntryPoints, HandTheBackKeyBackWhileNoGuideRuns)
{
    // Without a guide the game does not use up the key but tells Java of it.
    call(activity, "closeWindow");
    EXPECT_THAT(java.takeNotes(), Contains("NQMUtils.onKeyBackDown()"));
}

TEST_F(JavaEntryPoints, ForgetOldRemindersBeforeNewOnes)
{
    call(activity, "postRequest");
    // This finds the call anywhere among the notes; its place before new reminders is not checked.
    EXPECT_THAT(java.takeNotes(), Contains("NQMUtils.cancelAndClearNotifications()"));
}
