/*
 * Checks callbacks that pair an object with a member function: when two are equal, what a call
 * reaches and when it does nothing. Panel has Listener as its first base and Object as its second,
 * so pointers to the same panel differ in address, and the comparisons have to see through that.
 */
#include "Engine/Base/Callback.h"

#include <gtest/gtest.h>

#include <string>

using namespace engine;

namespace
{
struct Listener
{
    virtual ~Listener() = default;
    virtual void hear(int, const std::string& text) { heard += text; }
    std::string heard;
};

struct Panel : Listener, Object
{
    void hear(int count, const std::string& text) override
    {
        for (int i = 0; i < count; ++i)
            heard += text;
    }
    void shout(int, const std::string&) {}
    void end(int, const std::string&)
    {
        // This gives up the creator's reference, so the write below needs the running call to keep
        // the panel alive.
        release();
        heard = "still here";
    }
};

using Call = Callback<int, const std::string&>;
}

TEST(Callback, IsEqualWhenTargetAndFunctionAreWhateverTheirStaticType)
{
    Panel panel;
    Panel other;
    Listener* const base = &panel;
    const Call call = {&panel, &Panel::hear};
    EXPECT_EQ(call, Call(&panel, &Panel::hear));
    EXPECT_NE(call, Call(&panel, &Panel::shout));
    EXPECT_NE(call, Call(&other, &Panel::hear));
    EXPECT_EQ(Call(&panel, &Listener::hear), Call(base, &Listener::hear));
    EXPECT_EQ(Target(base), Target(static_cast<Object*>(&panel)));
    EXPECT_EQ(call.getTarget(), Target(&panel));

    call(2, "moo");
    // The override is reached through Listener's function too, adding one "!" to the two moos.
    Call(base, &Listener::hear)(1, "!");
    EXPECT_EQ(panel.heard, "moomoo!");
}

TEST(Callback, DoesNothingWhenHalfEmptyOrItsTargetIsGone)
{
    Panel* const none = nullptr;
    void (Panel::*const nothing)(int, const std::string&) = nullptr;
    Panel panel;
    for (const Call& call : {Call(), Call(none, &Panel::hear), Call(&panel, nothing)})
    {
        EXPECT_FALSE(call);
        call(1, "x");
    }

    auto* const dying = new Panel;
    const Call end = {dying, &Panel::end};
    const Call hear = {dying, &Panel::hear};
    EXPECT_TRUE(end);
    end(0, "");
    // Nobody cleared these two; they turn false because their target died.
    EXPECT_FALSE(end || hear);
    hear(1, "x");
}
