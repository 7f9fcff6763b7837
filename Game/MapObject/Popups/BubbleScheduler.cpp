/*
 * Gives bubbles one shared scheduler, with methods to add, remove and run them. Callers reach it
 * through getInstance(), so they work on the same object.
 */
#include "Game/MapObject/Popups/BubbleScheduler.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

BubbleScheduler* BubbleScheduler::getInstance()
{
    // Created on the first call and kept in a local static. The name is visible only inside this
    // method, so purgeInstance() cannot reach the wrapper by it.
    static Zentik::Lasting<BubbleScheduler> one;
    return one.get();
}

void BubbleScheduler::purgeInstance()
{
    NOT_BUILT_YET;
}

BubbleScheduler::~BubbleScheduler() = default;

void BubbleScheduler::addBubble(BubbleAboveArea*)
{
    NOT_BUILT_YET;
}

void BubbleScheduler::removeBubble(BubbleAboveArea*)
{
    NOT_BUILT_YET;
}

void BubbleScheduler::runBubbleLogic(float)
{
    NOT_BUILT_YET;
}

// Unlike addBubble(), this also takes a float and a bool. A number in the last place turns into
// true unless it is 0.
void BubbleScheduler::BubbleScheduleOnce(BubbleAboveArea*, float, bool)
{
    NOT_BUILT_YET;
}
