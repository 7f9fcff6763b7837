/*
 * Checks the reference counting by which objects live: strong and weak references, objects that
 * are globals, locals or vector elements, autorelease pools on one and more threads, and the hook
 * that reports a death to a keeper. An Animal adds to a counter as it dies, 1 for an orderly death
 * and 100 if its count or a weak reference is wrong, so one number shows both how often and how
 * well it died.
 */
#include "Engine/Base/Object.h"

#include "Engine/Base/NotificationCenter.h"

#include <gtest/gtest.h>

#include <thread>
#include <vector>

using namespace engine;

namespace
{
struct Delegate
{
    virtual ~Delegate() = default;
    int notes = 0;
};

/// Object is not its first base, and its end touches its own count, as game code does.
struct Animal : Delegate, Object
{
    explicit Animal(int* deaths_ = nullptr) : deaths(deaths_) {}
    ~Animal() override
    {
        // A reference taken and dropped in here must neither raise the count from 0 nor destroy
        // the object again, and a weak one made now must be empty at once.
        const Ref<Object> self = this;
        const Weak<Animal> late = this;
        if (deaths)
            *deaths += getRetainCount() == 0 && !late ? 1 : 100;
    }
    bool init(bool result) { return result; }

    int* deaths;
};

/// Dies after main(), when a crash or a leak still fails the run.
struct Farewell : Object
{
    ~Farewell() override
    {
        // This runs among the static destructors, so pools and the notification centre must still
        // work then.
        autoreleased(new Object);
        NotificationCenter::instance()->post("farewell", this);
    }
};

const Farewell farewell;
Animal globalAnimal;
// Runs during static initialisation, so a pool must be there before main().
Object* const madeBeforeMain = autoreleased(new Object);
}

TEST(Object, DiesOnceWithItsLastReleaseAndIsGoneForWeakHoldersByThen)
{
    int deaths = 0;
    Ref<Animal> owner = Ref<Animal>::adopt(new Animal(&deaths));
    const Weak<Animal> weak = owner;
    const Weak<Delegate> weakDelegate = owner;
    {
        // Delegate is no Object itself, yet a reference to it must hold the same count, so the
        // animal outlives owner.
        const Ref<Delegate> second = owner;
        owner = nullptr;
        EXPECT_EQ(deaths, 0);
        EXPECT_TRUE(weak && weakDelegate);
    }
    EXPECT_EQ(deaths, 1);
    EXPECT_FALSE(weak || weakDelegate);
}

TEST(Object, LivesAsGlobalMemberOrLocalWhateverIsRetained)
{
    Weak<Animal> local;
    Weak<Animal> element;
    Weak<Animal> deleted;
    {
        Animal animal;
        std::vector<Animal> herd(3);
        local = &animal;
        element = &herd[1];
        // Each of these starts with a count of 1, so a Ref takes it to 2 and back and does not
        // destroy what the scope or the vector owns.
        for (Animal* each : {&animal, &herd[0], &herd[1], &globalAnimal})
        {
            const Ref<Animal> kept = each;
            EXPECT_EQ(each->getRetainCount(), 2);
        }
        Animal* const plain = new Animal;
        deleted = plain;
        // A plain delete must empty weak references just as the last release does.
        delete plain;
        EXPECT_TRUE(local && element);
        EXPECT_FALSE(deleted);
    }
    EXPECT_FALSE(local || element);
    EXPECT_EQ(globalAnimal.getRetainCount(), 1);
    EXPECT_EQ(Animal(globalAnimal).getRetainCount(), 1);
}

TEST(Object, FailedInitialisationLeavesNothing)
{
    EXPECT_EQ(make<Animal>(false), nullptr);
    int deaths = 0;
    // With false the object is destroyed at once, without waiting for the pool to empty.
    EXPECT_EQ(autoreleased(new Animal(&deaths), false), nullptr);
    EXPECT_EQ(deaths, 1);
}

TEST(AutoreleasePool, ReleasesWhatWasAddedInsideAlsoWhileItEmpties)
{
    struct Parent : Animal
    {
        using Animal::Animal;
        ~Parent() override { autoreleased(new Animal(deaths)); }
    };
    int outer = 0;
    int inner = 0;
    const AutoreleasePool frame;
    autoreleased(new Animal(&outer));
    {
        const AutoreleasePool pool;
        autoreleased(new Parent(&inner));
    }
    // One for the Parent and one for the Animal that its destructor added while the pool was
    // emptying.
    EXPECT_EQ(inner, 2);
    EXPECT_EQ(outer, 0);
    // With the inner pool closed, this empties frame although it is still in scope.
    AutoreleasePool::drain();
    EXPECT_EQ(outer, 1);
}

TEST(AutoreleasePool, ThreadsShareObjectsAndEmptyTheirOwnPools)
{
    std::atomic<int> deaths = 0;
    struct Message : Object
    {
        explicit Message(std::atomic<int>& deaths_) : deaths(deaths_) {}
        ~Message() override { ++deaths; }
        std::atomic<int>& deaths;
    };
    const Ref<Message> shared = Ref<Message>::adopt(new Message(deaths));
    const auto work = [&]
    {
        for (int i = 0; i < 1000; ++i)
        {
            const AutoreleasePool pool;
            const Weak<Message> seen = shared;
            // Gives the pool a reference of its own to release, so the shared count comes out
            // even.
            shared->retain();
            autoreleased(shared.get());
            autoreleased(new Message(deaths));
        }
        // No pool is open in the thread here, so the end of the thread has to release this one.
        autoreleased(new Message(deaths));
    };
    std::thread first(work);
    std::thread second(work);
    first.join();
    second.join();
    // Two threads with 1000 messages in the loop and one after it; the shared one still lives.
    EXPECT_EQ(deaths, 2002);
    EXPECT_EQ(shared->getRetainCount(), 1);
}

TEST(Object, KeepersHearOfTheDeathOfWhatTheyMarked)
{
    static std::vector<const Object*> forgotten;
    forgotten.clear();
    Object::setForgetter(Keeper::Scripts, [](Object* object) { forgotten.push_back(object); });
    const Object* marked = nullptr;
    {
        Object stranger;
        Object known;
        known.markKept(Keeper::Scripts);
        // Kept for its address alone, as the object is dead when it is compared.
        marked = &known;
    }
    EXPECT_EQ(forgotten, std::vector{marked});
    // Later deaths must not go on adding to the list.
    Object::setForgetter(Keeper::Scripts, [](Object*) {});
}
