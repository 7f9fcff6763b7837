/*
 * Follows a message box through a recorded Java side: showing it leaves a note of the call with
 * its arguments, and the prepared answer reaches the delegate only once the machine's waiting work
 * is run.
 */
#include "Framework/Device/CMessageBox.h"

#include "Tests/Support/JavaMachine.h"

#include <gmock/gmock.h>

using namespace Zentik;

namespace
{
struct Delegate : IMessageBoxDelegate
{
    void onMessageBoxClosed(char pressed, int closedTag, void* data) override
    {
        button = pressed;
        tag = closedTag;
        userData = data;
        ++calls;
    }

    int calls = 0;
    int button = -1;
    int tag = 0;
    void* userData = nullptr;
};

void show(IMessageBoxDelegate* delegate, void* userData)
{
    CMessageBox().show("Error", "Try again?", "No", "Yes", nullptr, -998, userData, delegate);
}
}

TEST(CMessageBox, HandsTheAnswerToItsDelegate)
{
    const JavaMachine machine;
    machine.answer("NQMUtils.showMessageBox", 1);
    Delegate delegate;
    show(&delegate, &delegate.tag);
    EXPECT_THAT(machine.takeNotes(),
                testing::ElementsAre("NQMUtils.showMessageBox(Error, Try again?, No, Yes, , -998)"));
    EXPECT_EQ(delegate.calls, 0);
    machine.runWaiting();
    EXPECT_EQ(delegate.calls, 1);
    EXPECT_EQ(delegate.button, 1);
    EXPECT_EQ(delegate.tag, -998);
    EXPECT_EQ(delegate.userData, &delegate.tag);
}

TEST(CMessageBox, MayOutlastItsDelegate)
{
    const JavaMachine machine;
    machine.answer("NQMUtils.showMessageBox", 0);
    auto* const delegate = new Delegate;
    show(delegate, nullptr);
    // The delegate goes while its answer is still waiting, so running that work must not call
    // through the old pointer. The box after it has no delegate at all, and its answer must be
    // accepted as well.
    delete delegate;
    show(nullptr, nullptr);
    machine.runWaiting();
}
