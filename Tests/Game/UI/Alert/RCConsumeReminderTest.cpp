/*
 * Checks which purchases are asked about and who gets the answer. showReminderIfNeeded either runs
 * the callback at once and returns false, or returns true and keeps the callback until
 * clickedButtonAtIndex brings the answer. The reminder is a single shared instance, so the fixture
 * resets it before and after each test; otherwise settings and open questions would reach the next
 * one.
 */
#include "Game/UI/Alert/RCConsumeReminder.h"

#include "Engine/Files/Files.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Game/Session/Application/CQMLocalizationManager.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Tests/Support/ActionQueue.h"
#include "Tests/Support/Stage.h"

#include <gtest/gtest.h>

namespace
{
/// The reminder keeps a setting on the server, so there is a queue for it.
class RCConsumeReminderTest : public ActionQueue
{
protected:
    RCConsumeReminderTest()
    {
        engine::Files::addSearchPath("images");
        engine::Files::addSearchPath("layouts");
        services->getGraphicsContext()->init();
        services->getLocalizationManager()->init();
        reminder.clear();
    }
    ~RCConsumeReminderTest() override
    {
        reminder.clear();
        reminder.setEnabled(true);
        reminder.setWillRemindBelowPivot(true);
    }

    struct Buyer : engine::Object
    {
        // Adds what getConfirmed gives during the callback, 1 for an agreed purchase, so a call
        // without consent would leave spent unchanged.
        void buy() { spent += RCConsumeReminder::instance()->getConfirmed(); }
        void refuse() { ++refused; }
        /// Every purchase leads to another one.
        void buyAndAsk()
        {
            buy();
            RCConsumeReminder::instance()->showReminderIfNeeded(1, {this, &Buyer::buy});
        }
        int spent = 0;
        int refused = 0;
    };

    Stage stage{{1138, 640}};
    RCConsumeReminder& reminder = *RCConsumeReminder::instance();
    const engine::Ref<Buyer> buyer = engine::Ref<Buyer>::adopt(new Buyer);
};
}

TEST_F(RCConsumeReminderTest, AsksAboutLargeAmountsAndWhenWishedAboutAll)
{
    EXPECT_TRUE(reminder.checkIfNeedRemind(1));
    reminder.setWillRemindBelowPivot(false);
    // With small amounts excluded, 5 goes through at once while 6 is still asked about.
    EXPECT_FALSE(reminder.showReminderIfNeeded(5, {buyer.get(), &Buyer::buy}));
    EXPECT_EQ(buyer->spent, 1);
    EXPECT_FALSE(reminder.getConfirmed()) << "the next purchase is a new one";
    EXPECT_TRUE(reminder.showReminderIfNeeded(6, {buyer.get(), &Buyer::buy}));
    EXPECT_EQ(buyer->spent, 1);
    reminder.setEnabled(false);
    EXPECT_FALSE(reminder.checkIfNeedRemind(1000));
}

TEST_F(RCConsumeReminderTest, TheAnswerIsForTheLatestQuestion)
{
    const auto other = engine::Ref<Buyer>::adopt(new Buyer);
    reminder.showReminderIfNeeded(6, {other.get(), &Buyer::buy}, false, 0, {other.get(), &Buyer::refuse});
    // Replaces the question of the other buyer, neither of whose callbacks may run from now on.
    reminder.showReminderIfNeeded(6, {buyer.get(), &Buyer::buyAndAsk}, true, 0, {buyer.get(), &Buyer::refuse});
    reminder.clickedButtonAtIndex(AlertButtonOk, nullptr);
    EXPECT_EQ(buyer->spent, 1);
    // The first click ran buyAndAsk, which spent 1 and asked anew. This click answers that
    // question and makes it 2; the next finds nothing waiting.
    reminder.clickedButtonAtIndex(AlertButtonOk, nullptr);
    EXPECT_EQ(buyer->spent, 2) << "a question asked by the answer waits for its own";
    reminder.clickedButtonAtIndex(AlertButtonOk, nullptr);
    EXPECT_EQ(buyer->spent, 2);

    reminder.showReminderIfNeeded(6, {buyer.get(), &Buyer::buy}, false, 0, {buyer.get(), &Buyer::refuse});
    reminder.clickedButtonAtIndex(AlertButtonClose, nullptr);
    EXPECT_EQ(buyer->spent, 2);
    EXPECT_EQ(buyer->refused, 1);
    EXPECT_EQ(other->spent + other->refused, 0);
}
