/*
 * Tries the push registration, the request for an account token, the reward of a deep link and the
 * report of a failed socket. The fixture is ActionQueue under another name, and its web.requests
 * collects what would be sent, so a test can count requests and read their bodies. Accounts, links
 * and settings are shared objects, so what a test changes there it puts back at its end.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Scene/Director.h"
#include "Framework/Context/CDeviceContext.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Game/Session/Application/CDeepLinkHandler.h"
#include "Game/Session/WebService/Delegate/GetAccountData.h"
#include "Game/Session/WebService/Delegate/PushRegistration.h"
#include "Game/Session/WebService/SocketService.h"
#include "Library/Util/Md5.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Frames.h"

#include <gmock/gmock.h>

#include <thread>

using testing::HasSubstr;

namespace
{
using SmallRequests = ActionQueue;

// Notes on which thread the signal arrives. A default id belongs to no thread, so it also means
// that nothing has arrived yet.
struct Listener : engine::has_slots
{
    void onConnectError() { thread = std::this_thread::get_id(); }
    std::thread::id thread;
};
}

TEST_F(SmallRequests, RegisterForPushMessagesOnlyWithAToken)
{
    config.setPushRegistrationUrl("http://push");
    config.setPushGameId("farm");
    PushRegistration::doRegister();
    EXPECT_TRUE(web.requests.empty());

    // The address and game id are already set, so the token is what makes the difference.
    services->getDeviceContext()->setDeviceToken("token");
    PushRegistration::doRegister();
    ASSERT_EQ(web.requests.size(), 1U);
    rapidjson::Document body;
    body.Parse(WebRecorder::getBody(*web.requests.front()).c_str());
    // The map keeps the names sorted, and the signature depends on that order, not on the order in
    // the body.
    std::map<std::string, std::string> values;
    for (const auto& [name, value] : std::as_const(body).GetObject())
        values[name.GetString()] = value.GetString();
    // The offset is written with a sign and two digits before the colon, as in +08:00.
    EXPECT_EQ(values["timezone"][3], ':');
    const std::string signature = values["s"];
    // The signature can't be part of the text it is made from.
    values.erase("s");
    std::string text;
    for (const auto& [name, value] : values)
        text += value + "#";
    // Each value is followed by #, then comes a fixed ending, and MD5 is taken of the whole. With
    // a=1 and b=2 the part before the ending is "1#2#".
    EXPECT_EQ(signature, Zentik::md5Hex(text + "0000000000"));
    config.setPushRegistrationUrl("");
}

TEST_F(SmallRequests, AskTheAccountServerForAToken)
{
    CAccountManager* const accounts = controllers()->getAccountManager();
    accounts->setChannelAlias("facebook");
    accounts->resetChannelParams();
    accounts->addChannelParam("a", "b");
    GlobalData::instance()->setAccessToken("t");
    GetAccountData other(false);
    // The channel's parameters travel as JSON text inside the JSON body, so their quotes are
    // escaped.
    EXPECT_THAT(WebRecorder::getBody(other), HasSubstr(R"("channel_parameter":"{\"a\":\"b\"}")"));
    EXPECT_EQ(other.getHeader(2), "Xtoken: t");

    // This one has headers 0 and 1 only, so there is none at 2, where the other request carries
    // the access token.
    GetAccountData own(true);
    EXPECT_EQ(own.getHeaderCnt(), 2);
    EXPECT_THAT(WebRecorder::getBody(own), HasSubstr(R"("channel_alias":"facebook")"));
    EXPECT_EQ(accounts->getChannelAlias(), "facebook") << "another attempt needs it";
    accounts->setChannelAlias("");
    accounts->resetChannelParams();
    GlobalData::instance()->setAccessToken("");
}

TEST_F(SmallRequests, ClaimTheRewardOfALinkOnce)
{
    CDeepLinkHandler& links = *CDeepLinkHandler::getInstance();
    config.setPostMergeEnabled(false);
    links.setActionParams("fb_reward", "/easter");
    links.setActionParams("go_panel", "shop");
    links.doAction();
    // The second call sends no further request, because the reward was used up by the first. The
    // panel stays among the parameters. The slash before "easter" is gone in the query.
    links.doAction();
    ASSERT_EQ(web.requests.size(), 1U);
    std::stringstream query;
    web.requests.front()->writeParameters(query);
    EXPECT_THAT(query.str(), HasSubstr("fb_reward=easter"));
    EXPECT_TRUE(links.getParameters()->objectForKey("go_panel"));
    links.reset();
}

TEST_F(SmallRequests, TellOfTheSocketOnTheMainThread)
{
    Listener listener;
    services->getEventCenter()->sigSocketConnectError.connect(&listener, &Listener::onConnectError);
    SocketService service;
    // Relies on nothing listening on port 1 of this machine, so that the connection fails.
    service.initTcpClient("127.0.0.1", 1);
    // Frames are drawn while waiting, as the signal is handed over to the main thread there. Had
    // it been raised on a network thread, the noted id would differ from the one compared below.
    EXPECT_TRUE(runUntil(
        [&]
        {
            engine::Director::instance()->drawFrame();
            return listener.thread != std::thread::id();
        }));
    EXPECT_EQ(listener.thread, std::this_thread::get_id());
}
