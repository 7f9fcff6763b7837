/*
 * Checks that AvatarUtil and ABTestController get their facts from Lua. A test first asks without
 * the script, when the answers are zero, false or empty, then writes a small script and asks
 * again. The web request is caught by WebRecorder and answered by hand.
 */
#include "Game/Common/Util/AvatarUtil.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Session/Application/ABTestController.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"
#include "Tests/Support/WebRecorder.h"

#include <gtest/gtest.h>

class ScriptedFacts : public testing::Test
{
protected:
    const GameServices services;
    const Scripts scripts{*services->getLuaService()};
};

TEST_F(ScriptedFacts, OfAvatarsComeFromTheAvatarScripts)
{
    EXPECT_EQ(AvatarUtil::getNewAvatarCount(), 0) << "without the script";
    EXPECT_FALSE(AvatarUtil::isOwnedAvatar(7));

    scripts.write("farmstatus/avatarController.lua", R"(
        function getNewAvatarCount() return 2.9 end
        function getNewAvatarFrameCount() return true end
        function isOwnedAvatar(id) return false end
        function isOwnedAvatarFrame(id) return id == 7 end
        function addToAvatarList(text, number) note(text, number) end)");
    // The 2.9 is cut down to 2, and true counts as 1.
    EXPECT_EQ(AvatarUtil::getNewAvatarCount(), 2);
    EXPECT_EQ(AvatarUtil::getNewAvatarFrameCount(), 1);
    // The avatar list says no to 7 but the frame list says yes, and one of them is enough.
    EXPECT_TRUE(AvatarUtil::isOwnedAvatar(7));
    EXPECT_FALSE(AvatarUtil::isOwnedAvatar(8));
    AvatarUtil::addToAvatarList("cat", 3);
    EXPECT_EQ(scripts.takeNotes(), "cat 3;");
}

TEST_F(ScriptedFacts, OfTestGroupsComeFromTheTestScript)
{
    WebRecorder& web = *WebRecorder::install(*getApp());
    ABTestController& tests = *controllers()->getABTestController();
    EXPECT_EQ(tests.getAbTestGroup("discount"), "");
    EXPECT_FALSE(tests.isABTestOpen("discount"));

    scripts.write("ab_test/controller.lua", R"(
        function abTest_parseContent(id, content) group = id .. content:getString('group', '') end
        function getAbTestGroup(test) return group end
        function isABTestOpen(test) return test == 'discount' end)");
    // This has to come before the script below, which uses CControllerManager by name.
    engine::openScriptModule(scripts.stack.getState(), "Game");
    scripts.run("local tests = CControllerManager:instance():getABTestController() "
                "tests:sendABTestRequest(nil) tests:sendABTestRequest('discount')");
    // The request for nil is dropped, so a single one is sent.
    ASSERT_EQ(web.requests.size(), 1u);
    const std::string reply = R"({"group": "B"})";
    // The terminating zero goes along: 14 characters make 15 bytes.
    web.requests[0]->getResponseData().assign(reply.c_str(), reply.c_str() + reply.size() + 1);
    web.end(true);
    // The script joined the id "discount" and the group "B" from the reply.
    EXPECT_EQ(tests.getAbTestGroup("discount"), "discountB");
    EXPECT_TRUE(tests.isABTestOpen("discount"));
}
