#include "Engine/Scene/Scene.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Application/ABTestController.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/JavaMachine.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

/// The scripts that ship, as the game calls them.
class SampleScripts : public testing::Test
{
protected:
    SampleScripts()
    {
        services->getLuaService()->setBuiltInRootPath("scripts");
        services->getLuaService()->setEnabled(true);
        services->getLuaService()->reset();
    }

    const JavaMachine java;
    const GameServices services;
    const Scripts scripts{*services->getLuaService()};
};

TEST_F(SampleScripts, AnswerTheGame)
{
    const struct
    {
        const char* script;
        const char* function;
        CLuaHelper::Values parameters;
        const char* answer;
    } calls[] = {{"common/util.lua", "GetErrorCodeMsg", {7, "1001"}, "ALERT_INTERNET_ERROR_CODE\nID 1001"},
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
    tests.parseABTestContent("12", reader.getRootDataObject());
    EXPECT_EQ(tests.getAbTestGroup("discount"), "B");
    EXPECT_TRUE(tests.isABTestOpen("discount"));
    EXPECT_FALSE(tests.isABTestOpen("12"));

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
    for (int avatar = 1; avatar <= 2; ++avatar)
        AvatarUtil::initNeighborAvatar(place, 3, avatar, nullptr, false);
    EXPECT_EQ(place->getChildCount(), 1);
}
