#include "Game/Common/Util/AvatarUtil.h"

#include "Framework/Serialize/CJSONReader.h"
#include "Game/Application/ABTestController.h"
#include "Tests/Support/GameServices.h"
#include "Tests/Support/Scripts.h"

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
    EXPECT_EQ(AvatarUtil::getNewAvatarCount(), 2);
    EXPECT_EQ(AvatarUtil::getNewAvatarFrameCount(), 1);
    EXPECT_TRUE(AvatarUtil::isOwnedAvatar(7));
    EXPECT_FALSE(AvatarUtil::isOwnedAvatar(8));
    AvatarUtil::addToAvatarList("cat", 3);
    EXPECT_EQ(scripts.takeNotes(), "cat 3;");
}

TEST_F(ScriptedFacts, OfTestGroupsComeFromTheTestScript)
{
    ABTestController tests;
    EXPECT_EQ(tests.getAbTestGroup("discount"), "");
    EXPECT_FALSE(tests.isABTestOpen("discount"));

    scripts.write("ab_test/controller.lua", R"(
        function abTest_parseContent(id, content) group = id .. content:getString('group', '') end
        function getAbTestGroup(test) return group end
        function isABTestOpen(test) return test == 'discount' end)");
    Zentik::CJSONReader reply;
    const std::string json = R"({"group": "B"})";
    ASSERT_TRUE(reply.parse(json.data(), json.size()));
    tests.parseABTestContent("discount", reply.getRootDataObject());
    EXPECT_EQ(tests.getAbTestGroup("discount"), "discountB");
    EXPECT_TRUE(tests.isABTestOpen("discount"));
}
