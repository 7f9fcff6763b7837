/*
 * Calls the Lua scripts in the "scripts" folder the way the game does, partly through CLuaHelper
 * and partly through AvatarUtil and ABTestController, and checks what they answer and what they
 * add to a scene. The fixture sets the Lua service up anew before the body of a test runs. Tests
 * that draw put a node on a Stage, hand it over and count children afterwards. The pictures saved
 * on the way are not compared with anything.
 */
#include "Engine/Base/Array.h"
#include "Engine/Files/Files.h"
#include "Engine/Scene/Scene.h"
#include "Engine/Text/Label.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Session/Application/ABTestController.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

/// The scripts that ship, as the game calls them.
class SampleScripts : public testing::Test
{
protected:
    // The members are built before this body runs, so the Lua service is there to be set up. The
    // root path and the switch are in place before reset() is called.
    SampleScripts()
    {
        services->getLuaService()->setBuiltInRootPath("scripts");
        services->getLuaService()->setEnabled(true);
        services->getLuaService()->reset();
    }

    // The order matters: scripts takes the Lua service out of services, so it has to be declared
    // after it, and is destroyed before it.
    const JavaMachine java;
    const GameServices services;
    const Scripts scripts{*services->getLuaService()};
};

TEST_F(SampleScripts, AnswerTheGame)
{
    // An empty answer marks a function of which no value is wanted; it just has to run without
    // failing.
    const struct
    {
        const char* script;
        const char* function;
        CLuaHelper::Values parameters;
        const char* answer;
    } calls[] = {{"common/util.lua",
                  "GetErrorCodeMsg",
                  {7, "1001"},
                  "\x1b[icon=no_connection.png]ALERT_INTERNET_ERROR_CODE, ID 1001"},
                 {"common/util.lua", "GetErrorCodeMsg", {1021660, ""}, "\x1b[icon=no_connection.png]wifi_or_date"},
                 {"common/game/eventReact.lua", "onEventLua_onResumeWithLightload", {}, ""},
                 {"message/controller.lua", "pause_message", {}, ""},
                 {"message/controller.lua", "resume_message", {}, ""},
                 {"family/scene3/scene3_helper.lua", "Scene3_Destroy", {}, ""},
                 {"farm_contest/launcher.lua", "fcVisitLoadingFinished", {}, ""},
                 {"market/controller.lua", "onVisitStrangerLoadFinished", {}, ""},
                 {"npc_system/launcher.lua", "npcSystem_scheduleNotification", {}, ""}};
    for (const auto& [script, function, parameters, answer] : calls)
    {
        CLuaHelper::Values answers;
        EXPECT_TRUE(CLuaHelper::executeGlobalFunction(script, function, parameters, answers, *answer ? 1 : 0))
            << function;
        if (*answer)
            EXPECT_EQ(CLuaHelper::getStringValue(answers.at(0)), answer);
    }
}

TEST_F(SampleScripts, KeepTestGroupsAndAvatars)
{
    ABTestController& tests = *controllers()->getABTestController();
    Zentik::CJSONReader reader;
    const std::string reply = R"({"test": "discount", "group": "B"})";
    ASSERT_TRUE(reader.parse(reply.data(), reply.size()));
    // The group is kept under the test name inside the reply, "discount", and not under the "12"
    // passed along with it.
    tests.parseABTestContent("12", reader.getRootDataObject());
    EXPECT_EQ(tests.getAbTestGroup("discount"), "B");
    EXPECT_TRUE(tests.isABTestOpen("discount"));
    EXPECT_FALSE(tests.isABTestOpen("12"));

    // Adding avatar 5 twice counts once. Number 6 goes to the frame list, isn't counted among the
    // new frames, and still makes isOwnedAvatar(6) true.
    AvatarUtil::getNewAvatar(5);
    AvatarUtil::getNewAvatar(5);
    AvatarUtil::addToAvatarFrameList(6);
    EXPECT_EQ(AvatarUtil::getNewAvatarCount(), 1);
    EXPECT_EQ(AvatarUtil::getNewAvatarFrameCount(), 0);
    EXPECT_TRUE(AvatarUtil::isOwnedAvatar(5) && AvatarUtil::isOwnedAvatar(6));
    EXPECT_FALSE(AvatarUtil::isOwnedAvatar(7));
    AvatarUtil::setCurrentAvatarCategory(11, 5);
    AvatarUtil::clearNeighborAvatarTable();
}

TEST_F(SampleScripts, DrawAPortrait)
{
    const Stage stage;
    engine::Node* const place = engine::Node::create();
    place->setContentSize({60, 60});
    stage.scene()->addChild(place);
    // The second avatar must not pile up on the first: one child is left after both.
    for (int avatar = 1; avatar <= 2; ++avatar)
        AvatarUtil::initNeighborAvatar(place, 3, avatar, nullptr, false);
    EXPECT_EQ(place->getChildCount(), 1);
}

TEST_F(SampleScripts, WriteOnPaperAndFillNodes)
{
    Stage stage({1280, 720});
    engine::Node* const place = engine::Node::create();
    place->setContentSize({96, 96});
    place->setPosition(20, 20);
    stage.scene()->addChild(place);
    const engine::LuaValue node(place, "Node");
    // The count is the number of values asked of the function. A failure is noted with EXPECT,
    // since ASSERT can't be used in a lambda that returns a value.
    const auto call = [](const char* script, const char* function, const CLuaHelper::Values& parameters, int count = 0)
    {
        CLuaHelper::Values answers;
        EXPECT_TRUE(CLuaHelper::executeGlobalFunction(script, function, parameters, answers, count)) << function;
        return answers;
    };

    call("common/ui/icon.lua", "icon_util_show_item_icon", {node, 4});
    EXPECT_EQ(place->getChildCount(), 1);
    call("common/emotion/QMSLabel.lua", "QMSInput_createLabelWithSizeLimit", {node, "Welcome to the farm", "", 20}, 1);
    call("common/emotion/QMSLabel.lua", "createQmsEmotionLabel", {"Hello", 200, 20, true, "", 20, 90, 54, 22}, 2);

    const auto showTips = [&call](std::initializer_list<const char*> texts)
    {
        engine::Array* const lines = engine::Array::create();
        for (const char* const text : texts)
            lines->addObject(engine::Label::create(text, "", 24));
        call("common/ui.lua", "showTapTipsWithNodeArray", {engine::LuaValue(lines, "Array"), 700, 300, 3, 5.0});
    };
    showTips({"Corn", "grows in half a minute"});
    stage.run(2);
    stage.save("tap-tips");
    // Taken while one paper is up, so withTips stands for one paper and withTips - 1 for none.
    const int withTips = stage.scene()->getChildCount();

    // Each paper takes the place of the one before, and goes by itself.
    showTips({"Wheat"});
    stage.run(2);
    EXPECT_EQ(stage.scene()->getChildCount(), withTips);
    stage.run(7, 1);
    EXPECT_EQ(stage.scene()->getChildCount(), withTips - 1);

    engine::Files::addSearchPath("images");
    getApp()->getTextureManager()->loadTextureSheet("general.plist");
    call("common/ui/showInfoTips.lua", "showInInfoPanel",
         {"Three different dishes together bring a bonus, more than the same one thrice.", 1, 640, 360});
    stage.run(2);
    stage.save("info-card");
    // The card adds one child to the scene, just as a paper did, so the same two counts serve
    // again.
    EXPECT_EQ(stage.scene()->getChildCount(), withTips);
    stage.run(5, 1);
    EXPECT_EQ(stage.scene()->getChildCount(), withTips - 1);
}
