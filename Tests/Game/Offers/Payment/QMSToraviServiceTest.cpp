#include "Game/Offers/Payment/QMSToraviService.h"

#include "Engine/Scene/Director.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/CAccountManager.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::HasSubstr;

namespace
{
/// Hears how log-ins end.
struct LogIns : engine::has_slots
{
    LogIns() { getApp()->getEventCenter()->sigUserAuth.connect(this, &LogIns::onUserAuth); }
    void onUserAuth(bool success) { ends += success ? "+" : "-"; }
    std::string ends;
};

class Publisher : public testing::Test
{
protected:
    ~Publisher() override
    {
        service.stopService();
        service.logout();
        CAccountManager* const accounts = controllers()->getAccountManager();
        accounts->setChannelAlias("");
        accounts->setUsing3rdPartyAccount(false);
        accounts->setForceReload(false);
        accounts->setAccountAPI("v1/trial");
    }

    void runFrame()
    {
        java.runWaiting();
        service.onUpdateService(0);
    }

    const JavaMachine java;
    const GameServices services;
    const LogIns logIns;
    QMSToraviService& service = *QMSToraviService::getInstance();
};
}

TEST_F(Publisher, LogsThePlayerInToTheGame)
{
    service.initialize();
    runFrame();
    EXPECT_TRUE(service.isInitSucceed());

    java.takeNotes();
    service.login();
    service.login();
    EXPECT_EQ(java.takeNotes().size(), 1u) << "one at a time";
    runFrame();
    EXPECT_EQ(logIns.ends, "+");
    EXPECT_TRUE(service.isLoggedIn());

    service.enterGame(false);
    const CAccountManager& accounts = *controllers()->getAccountManager();
    EXPECT_THAT(accounts.getChannelParams(), HasSubstr(R"("token":"desktop-session","scope_id":"1001")"));
    EXPECT_TRUE(accounts.isUsing3rdPartyAccount());
    EXPECT_TRUE(accounts.isForceReload());

    service.addResponse(2, false, "");
    service.addResponse(25, true, "unknown");
    java.answer("QMSToraviSDK.getUserInfo", "[]");
    service.addResponse(0, true, "");
    runFrame();
    runFrame();
    EXPECT_EQ(logIns.ends, "+--") << "a record that is none logs nobody in";
    EXPECT_FALSE(service.hasReponse());
}

TEST_F(Publisher, EndsEachLogInThatDoesntWork)
{
    java.fail("QMSToraviSDK.login");
    service.login();
    EXPECT_EQ(logIns.ends, "-") << "it never began";

    java.answer("QMSToraviSDK.login", true);
    service.login();
    service.addResponse(7, false, "");
    service.onUpdateService(0);
    EXPECT_EQ(logIns.ends, "--");
    runFrame();
    EXPECT_EQ(logIns.ends, "--+");
}

TEST_F(Publisher, GetsReadyLaterWhenItCouldntAtTheStart)
{
    service.initialize();
    runFrame();
    service.addResponse(4, false, "no network");
    runFrame();
    EXPECT_FALSE(service.isInitSucceed());
    engine::Director::instance()->updateScene(0);
    engine::Director::instance()->updateScene(5);
    runFrame();
    EXPECT_TRUE(service.isInitSucceed());
}
