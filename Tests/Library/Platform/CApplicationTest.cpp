#include "Library/Platform/CApplication.h"

#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>

using namespace Zentik;
using testing::ElementsAre;

TEST(CApplication, AsksOnceForWhatNeverChanges)
{
    CApplication application;
    EXPECT_STREQ(application.getAppName(), "");

    const JavaMachine machine;
    machine.answer("NQMUtils.getAppName", "Farm");
    machine.answer("NQMUtils.getMajorVersionString", "7.2");
    EXPECT_STREQ(application.getAppName(), "Farm");
    machine.answer("NQMUtils.getAppName", "Other");
    EXPECT_STREQ(application.getAppName(), "Farm");
    EXPECT_STREQ(application.getMajorVersion(), "7.2");
    EXPECT_STREQ(application.getVersion(), "1.0.0");
    EXPECT_THAT(machine.takeNotes(), ElementsAre("NQMUtils.getAppName()", "NQMUtils.getMajorVersionString()",
                                                 "NQMUtils.getVersionString()"));
}

TEST(CApplication, ReachesOtherPrograms)
{
    const JavaMachine machine;
    machine.answer("NQMUtils.sendEmail", true);
    CApplication application;
    EXPECT_TRUE(application.sendEmail("Help", "My cow is gone", ""));
    EXPECT_FALSE(application.sendSMS("Moo"));
    EXPECT_TRUE(application.openURL("https://example.com"));
    EXPECT_TRUE(application.invite("Come", "to my farm", "link"));
    application.shutdown();
    EXPECT_THAT(machine.takeNotes(),
                ElementsAre("NQMUtils.sendEmail(Help, My cow is gone, )", "NQMUtils.sendSMS(Moo)",
                            "NQMUtils.openURL(https://example.com)",
                            "QMSGoogleAppInvite.invite(Come, to my farm, link)", "NQMUtils.killApp()"));
}

TEST(CApplication, CopiesAndEncodesTexts)
{
    CApplication application;
    std::string text = "old";
    application.getTextFromClipBoard(text);
    EXPECT_EQ(text, "") << "without Java";
    EXPECT_EQ(application.urlEncoding("a", nullptr), nullptr) << "without Java";

    const JavaMachine machine;
    application.copyTextToClipBoard("农场");
    application.getTextFromClipBoard(text);
    EXPECT_EQ(text, "农场");
    EXPECT_STREQ(application.urlEncoding("a b&/", nullptr), "a%20b&%2F");
    EXPECT_STREQ(application.urlEncoding("a b&/", " "), "a b%26%2F");
    EXPECT_EQ(application.urlEncoding("", nullptr), nullptr);
    machine.takeNotes();
    EXPECT_EQ(application.urlEncoding(nullptr, nullptr), nullptr);
    EXPECT_THAT(machine.takeNotes(), ElementsAre());
}
