/*
 * Hands errors to the error handler and checks what the player meets: alert windows on the scene,
 * told apart by their tags, or message boxes and other calls on the Java side. The fixture sets up
 * pictures, layouts and texts, and offers one helper to raise an error and one to list the alerts.
 * An alert is answered with pressAlert after it shows, but a Java box gets its answer laid out
 * before the error is raised.
 */
#include "Game/Session/Application/CQMErrorHandler.h"
#include "Game/Session/Application/CQMLocalizationManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/OuterMap/OrderRequest.h"
#include "Game/Session/Application/ErrorCode.h"
#include "Game/Session/GameState/QMAction.h"
#include "Game/Session/GameState/QMGameStateManager.h"
#include "Game/Session/GameState/SaveGameState.h"
#include "Game/Settings/AppUpdate/CUpdateGiftController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/LogTypes.h"
#include "Tests/Support/AlertButton.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Stage.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

using testing::ElementsAre;
using testing::HasSubstr;

// Members are built in the order of their declaration and before the constructor's body, so
// services stand when the stage is made and when the body uses them. They go in reverse order, the
// stage first.
class ErrorHandler : public testing::Test
{
protected:
    ErrorHandler()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        services->getLocalizationManager()->init();
        GlobalData::instance()->setIsOnlineAlertShow(false);
    }

    void fail(int category, int code, const char* request = nullptr, const char* situation = nullptr)
    {
        // The error lives on the stack and is gone once onError has returned. Request and
        // situation are added under their keys even when they are null.
        Zentik::CError error;
        error.set(category, code, "message");
        error.addEntry("request_type", request);
        error.addEntry("sub_category", situation);
        services->getErrorHandler()->onError(&error);
    }
    /// The tags of the alerts that show.
    std::vector<int> alerts() const
    {
        std::vector<int> tags;
        for (engine::Object* const child : *stage.scene()->getChildren())
            if (const auto* const window = dynamic_cast<QMAlertWindow*>(child))
                tags.push_back(window->getTag());
        return tags;
    }

    const GameServices services;
    Stage stage{{1138, 640}};
};

TEST_F(ErrorHandler, ShowsOneAlertForManyNetworkErrors)
{
    // The second error comes while the first alert still shows and adds no window. Once that alert
    // is pressed away, the same code 501 gets its own.
    fail(LogCategory::Network, 500);
    fail(LogCategory::Network, 501);
    EXPECT_THAT(alerts(), ElementsAre(500)) << "also where the scripts have no text for it";
    stage.run();
    stage.save("network-error");

    pressAlert(stage);
    EXPECT_THAT(alerts(), ElementsAre());
    fail(LogCategory::Network, 501);
    EXPECT_THAT(alerts(), ElementsAre(501));
}

TEST_F(ErrorHandler, ShowsAnErrorAfterTheLastAlertWentWithItsScene)
{
    fail(LogCategory::Network, 500);
    // The alert disappears here without a button being pressed, so the handler gets no answer that
    // would tell it the window is gone. The next error must show all the same, in the new scene.
    engine::Director::instance()->replaceScene(engine::Scene::create());
    stage.run();
    fail(LogCategory::Network, 501);
    EXPECT_TRUE(engine::Director::instance()->getRunningScene()->childByTag(501));
}

TEST_F(ErrorHandler, TellsByTheRequestWhatMatters)
{
    // A failed getMessageCount stays silent unless it happens while loading. For saveState the
    // code 500 becomes the alert 1030000, while 2037 keeps its own number.
    const struct
    {
        int code;
        const char* request;
        const char* situation;
        std::vector<int> tags;
    } cases[] = {{500, "getMessageCount", nullptr, {}},
                 {500, "getMessageCount", "loading", {500}},
                 {500, "saveState", nullptr, {1030000}},
                 {2037, "saveState", nullptr, {2037}}};
    for (const auto& [code, request, situation, tags] : cases)
    {
        fail(LogCategory::Network, code, request, situation);
        EXPECT_EQ(alerts(), tags) << request << ' ' << code;
        stage.scene()->removeAllChildren();
        // Removing the windows directly passes over their buttons, so the mark of a showing alert
        // is taken back by hand, or it could hold back the next case.
        GlobalData::instance()->setIsOnlineAlertShow(false);
    }
}

TEST_F(ErrorHandler, TellsOfARefusedRequestThatHasTravelledWithTheActions)
{
    // The action is declared before the batch that gets its bare pointer, so it outlives the
    // batch.
    const std::unique_ptr<QMAction> action(
        QMGameStateManager::createAction(new OrderRequest(HELI_ORDER_REQUEST_FINISH, 3, 0)));
    SendQueue batch;
    batch.addAction(action.get());
    // The answer is keyed by the action's own method id, which lets the parser find the request
    // that was refused.
    const std::string answer = R"({")" + action->getMethodID() + R"(": {"error": "The order is gone"}})";
    Zentik::CJSONReader reader;
    ASSERT_TRUE(reader.parse(answer.data(), answer.size()));
    SaveGameState(batch).parseSyncResponse(reader.getRootDataObject());
    EXPECT_THAT(alerts(), ElementsAre(1000001));
}

TEST_F(ErrorHandler, LeadsToHelpAfterManyReloads)
{
    JavaMachine java;
    PlayerData* const player = GlobalData::instance()->getPlayerData();
    // Characters that have a meaning in an address must be escaped: & becomes %26, = becomes %3D
    // and # becomes %23. Unescaped, this id would add a uname of its own and cut off the rest.
    player->setDisplayId("7&uname=x#");

    engine::UserDefaults::instance()->setInt("need_reload_times", 2);
    fail(LogCategory::User, -995);
    // The counter is stored in the user defaults and would outlast the test, so it is put back as
    // soon as the error has been handled.
    engine::UserDefaults::instance()->setInt("need_reload_times", 0);
    EXPECT_THAT(alerts(), ElementsAre(-995));
    // Drops the notes taken so far, so that the address found below was opened by the button.
    java.takeNotes();
    pressAlert(stage, AlertItemRight);
    EXPECT_THAT(java.takeNotes(),
                testing::Contains(testing::AllOf(HasSubstr("openURL("), HasSubstr("&farmid=7%26uname%3Dx%23&uname="))));
    player->setDisplayId("");
}

TEST_F(ErrorHandler, EndsTheGameInMaintenance)
{
    JavaMachine java;
    java.answer("NQMUtils.showMessageBox", 0);
    fail(LogCategory::User, -999);
    java.runWaiting();
    // The matcher asks for both calls in any order and lets others stand between them.
    EXPECT_THAT(java.takeNotes(), testing::IsSupersetOf({HasSubstr("showMessageBox("), HasSubstr("exitGame()")}));
}

TEST_F(ErrorHandler, TellsWhoMustUpdateOfTheGift)
{
    CUpdateGiftController* const gift = controllers()->getUpdatingGiftController();
    gift->setGiftVersion("99.0");
    gift->setDescription("Gems for you!");
    gift->setNeedUpdate(true);
    JavaMachine java;
    java.answer("NQMUtils.showMessageBox", 0);
    fail(LogCategory::User, -998);
    java.runWaiting();
    EXPECT_THAT(java.takeNotes(), testing::IsSupersetOf({HasSubstr("Gems for you!"), HasSubstr("openURL(")}));
    // The controller is reached through controllers() and not owned by the test, so the mark is
    // taken back.
    gift->setNeedUpdate(false);
}

TEST_F(ErrorHandler, OffersAReloadForNewSettingsWhereItDisturbsNothing)
{
    GlobalData& session = *GlobalData::instance();
    // The visit must come first: it leaves no alert behind, whereas the one shown at home stays on
    // the scene and would spoil a later check for none. The error is raised twice in each round,
    // and at home it still gives a single alert.
    for (const bool isVisit : {true, false})
    {
        session.setIsNeighbor(isVisit);
        session.setReloadWhileConfigUpdate(true);
        fail(LogCategory::User, ErrorCode::ConfigurationUpdated);
        fail(LogCategory::User, ErrorCode::ConfigurationUpdated);
        EXPECT_EQ(alerts(), isVisit ? std::vector<int>{} : std::vector<int>{ErrorCode::ConfigurationUpdated});
    }
}
