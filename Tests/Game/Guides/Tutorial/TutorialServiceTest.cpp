/*
 * Checks the order in which a tutorial runs its commands, and how it ends by success or failure.
 * Each command adds its letter to a shared story when it executes and a dot when it is destroyed,
 * so one string shows both order and lifetime. Messages drive it: "good" finishes the running
 * command, "bad" fails it, and others change nothing.
 */
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/Common/GlobalData.h"
#include "Game/Guides/Tutorial/TutorialCommand.h"
#include "Game/Guides/Tutorial/TutorialMessage.h"
#include "Game/Guides/Tutorial/TutorialStep.h"
#include "Tests/Support/GameServices.h"

#include <gtest/gtest.h>

#include <string>

namespace
{
/// What the commands of a test did, in letters.
std::string story;

/// Waits for "good" or "bad".
struct Command : TutorialCommand
{
    explicit Command(char letter) : name(letter) {}
    ~Command() override { story += '.'; }

    void doExecute() override { story += name; }
    void doBroadcastCallback(const std::string& channel, engine::Object* message) override
    {
        const std::string action = TutorialMessage::getAction(channel, message);
        if (action == "good")
            onSuccess();
        else if (action == "bad")
            onFail();
    }

    const char name;
};

class TutorialServiceTest : public testing::Test
{
protected:
    TutorialServiceTest()
    {
        story.clear();
        GlobalData::instance()->setIsNeedShowGuide(true);
    }
    // The service is shared by all tests, so each must bring its tutorial to an end or the next
    // would start with leftover steps.
    ~TutorialServiceTest() override { EXPECT_TRUE(service.isEmpty()); }

    static TutorialStep* makeStep(const std::string& commands)
    {
        auto* const step = new TutorialStep;
        for (const char name : commands)
            step->add(new Command(name));
        return step;
    }
    // The end of a tutorial shows in the flag that the constructor sets to true.
    static bool isOver() { return !GlobalData::instance()->getIsNeedShowGuide(); }

    // Declared before the reference below, so these services exist when the shared instance is
    // fetched, and outlive the check in the destructor.
    const GameServices services;
    TutorialService& service = *TutorialService::sharedInstance();
};
}

TEST_F(TutorialServiceTest, RunsOneCommandAfterTheOther)
{
    service.setTutorialName("first farm");
    // The empty step in the middle has nothing to wait for: the message that finishes b leads
    // straight to c.
    for (const char* const step : {"ab", "", "c"})
        service.add(makeStep(step));
    TutorialMessage::send("good");
    EXPECT_EQ(story, "") << "nothing runs yet";
    EXPECT_TRUE(TutorialService::start());
    EXPECT_FALSE(TutorialService::start());
    TutorialMessage::send("anything else");
    EXPECT_EQ(story, "a");
    TutorialMessage::send("good");
    // The dot stands before the b: the finished command is gone before its successor executes.
    EXPECT_EQ(story, "a.b") << "the next one doesn't take the same message";
    TutorialMessage::send("good");
    EXPECT_EQ(story, "a.b.c");
    EXPECT_FALSE(isOver());
    TutorialMessage::send("good");
    EXPECT_EQ(story, "a.b.c.");
    EXPECT_TRUE(isOver());
    EXPECT_STREQ(service.getTutorialName(), "");
}

TEST_F(TutorialServiceTest, AFailureEndsItAfterItsOwnStep)
{
    service.add(makeStep("abc"));
    TutorialService::start();
    TutorialMessage::send("bad");
    // One letter and three dots: b and c are destroyed with the failed step without having
    // executed.
    EXPECT_EQ(story, "a...") << "the others never ran";
    EXPECT_TRUE(isOver());

    story.clear();
    GlobalData::instance()->setIsNeedShowGuide(true);
    service.add(makeStep("ab"));
    service.setTutorialFailStep(makeStep("xy"));
    TutorialService::start();
    TutorialMessage::send("bad");
    EXPECT_EQ(story, "a.x");
    TutorialMessage::send("good");
    EXPECT_EQ(story, "a.x.y");
    EXPECT_FALSE(isOver());
    TutorialMessage::send("good");
    // Four commands, four dots. The last message brings two of them at once, so b is destroyed too
    // although it never ran.
    EXPECT_EQ(story, "a.x.y..");
    EXPECT_TRUE(isOver());
}
