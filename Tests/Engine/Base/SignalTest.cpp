/*
 * Checks the two ways to tell listeners of an event, typed signals and the notification centre
 * with its named posts, above all when listeners change during a call. Listeners append their
 * names to a string, so one comparison shows who was called, how often and in what order. In both,
 * a listener that leaves during a call is not told any more, and one that joins has to wait for
 * the next call.
 */
#include "Engine/Base/Signal.h"
#include "Engine/Base/NotificationCenter.h"

#include <gtest/gtest.h>

#include <memory>
#include <string>

using namespace engine;

namespace
{
std::string heard;

struct Farm
{
    Signal<int> harvested;
};

struct Listener : has_slots
{
    explicit Listener(const char* name_) : name(name_) {}
    void note(int) { heard += name; }
    void stay(int) { heard += "wrong"; }
    void act(int value)
    {
        // The name is noted first because action may destroy this listener.
        heard += name;
        action(value);
    }

    std::string name;
    std::function<void(int)> action;
};

class SignalTest : public testing::Test
{
protected:
    SignalTest() { heard.clear(); }

    std::unique_ptr<Farm> farm = std::make_unique<Farm>();
    std::unique_ptr<Listener> a = std::make_unique<Listener>("a");
    std::unique_ptr<Listener> b = std::make_unique<Listener>("b");
    std::unique_ptr<Listener> c = std::make_unique<Listener>("c");
};
}

TEST_F(SignalTest, CallsEachListenerOnceInOrderOfConnection)
{
    farm->harvested.connect(b.get(), &Listener::note);
    farm->harvested.connect(a.get(), &Listener::note);
    // b is already connected, so this second slot is ignored and the first one stays.
    farm->harvested.connect(b.get(), &Listener::stay);
    // Copying a connected listener must not connect the copy, or "a" would be heard twice.
    const Listener copy = *a;
    farm->harvested(1);
    EXPECT_EQ(heard, "ba");

    farm->harvested.disconnect(b.get());
    farm->harvested.disconnect(c.get());
    // Having left, b now comes after a, which adds "ab".
    farm->harvested.connect(b.get(), &Listener::note);
    farm->harvested(1);
    EXPECT_EQ(heard, "baab");

    b.reset();
    farm->harvested(1);
    EXPECT_EQ(heard, "baaba");
    // Here the signal dies before its listener a, the reverse of the order in which the fixture
    // destroys its members.
    farm.reset();
}

TEST_F(SignalTest, ASlotMayReplaceAllListeners)
{
    farm->harvested.connect(a.get(), &Listener::act);
    farm->harvested.connect(b.get(), &Listener::note);
    a->action = [&](int)
    {
        // b is dropped before its turn and c joins too late for this round, so the first call
        // gives just "a" and the second adds "c".
        farm->harvested.disconnectAll();
        farm->harvested.connect(c.get(), &Listener::note);
    };
    farm->harvested(1);
    EXPECT_EQ(heard, "a");
    farm->harvested(1);
    EXPECT_EQ(heard, "ac");
}

TEST_F(SignalTest, ASlotMayEmitAgainAndDestroyListenersItselfAndTheSignal)
{
    farm->harvested.connect(a.get(), &Listener::act);
    farm->harvested.connect(b.get(), &Listener::note);
    farm->harvested.connect(c.get(), &Listener::note);
    a->action = [&](int depth)
    {
        // The call with 1 emits again with 0, and the inner call destroys the signal. Back in the
        // outer one nothing may be called any more, not even c, which is still alive; hence "aa".
        if (depth > 0)
            return farm->harvested(depth - 1);
        b.reset();
        farm.reset();
        // This comes last, since a owns the running lambda and its captures are gone afterwards.
        a.reset();
    };
    farm->harvested(1);
    EXPECT_EQ(heard, "aa");
}

TEST_F(SignalTest, ManyListenersComeAndGo)
{
    std::vector<std::unique_ptr<Listener>> fields;
    for (int i = 0; i < 50; ++i)
    {
        fields.push_back(std::make_unique<Listener>(i % 10 == 0 ? "x" : "-"));
        farm->harvested.connect(fields.back().get(), &Listener::note);
    }
    // Forty-five listeners die and five remain; one of those is disconnected, so four are heard
    // before a.
    std::erase_if(fields, [](const auto& field) { return field->name == "-"; });
    farm->harvested.disconnect(fields[2].get());
    farm->harvested.connect(a.get(), &Listener::note);
    farm->harvested(0);
    EXPECT_EQ(heard, "xxxxa");
}

TEST(NotificationCenter, ObserversMayLeaveJoinAndDieWhileTheyAreTold)
{
    static std::string told;
    told.clear();
    struct Cell : Object
    {
        void hear(Object*)
        {
            told += name;
            if (action)
                action();
        }
        std::string name;
        std::function<void()> action;
    };
    NotificationCenter* const center = NotificationCenter::create();
    Cell first, second, fourth;
    Ref<Cell> third = Ref<Cell>::adopt(new Cell);
    first.name = "1";
    second.name = "2";
    third->name = "3";
    fourth.name = "4";
    // first is added twice but is told once per post.
    for (Cell* cell : {&first, &second, third.get(), &first})
        center->addObserver({cell, &Cell::hear}, "rod");
    first.action = [&]
    {
        center->removeObserver(&second, "rod");
        center->addObserver({&fourth, &Cell::hear}, "rod");
        // Drops the only reference to third, so it dies before its turn.
        third = nullptr;
    };
    center->post("rod");
    EXPECT_EQ(told, "1");
    first.action = nullptr;
    center->post("rod");
    // The shared centre is another one, so its post reaches none of these cells.
    NotificationCenter::instance()->post("rod");
    EXPECT_EQ(told, "114");
}
