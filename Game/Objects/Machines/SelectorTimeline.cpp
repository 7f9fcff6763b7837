/*
 * Looks the sequence up before playing it, and a repeated request doesn't start a running one over
 * again.
 */
#include "Game/Objects/Machines/SelectorTimeline.h"

#include "Engine/Layout/AnimationManager.h"

bool playSelectorTimeline(engine::AnimationManager* animations, const char* name)
{
    if (!animations || !animations->hasSequence(name))
        return false;
    if (animations->getRunningSequence() != name)
        animations->runAnimationsForSequenceNamed(name);
    return true;
}
