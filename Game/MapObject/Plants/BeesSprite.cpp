/*
 * Holds the methods of BeesSprite, a node for bees that fly between their house and a plant. The
 * header describes the flight as a chain in which each step begins the next; the bodies here
 * consist of the NOT_BUILT_YET marker and start no further step. The two flags behind
 * carryingHoney and comingBack begin as false in the header, and no method here changes them.
 */
#include "Game/MapObject/Plants/BeesSprite.h"

#include "Engine/Platform/NotBuiltYet.h"

BeesSprite::BeesSprite(MakerUI*)
{
    NOT_BUILT_YET;
}

BeesSprite::~BeesSprite() = default;

void BeesSprite::resumeWork()
{
    NOT_BUILT_YET;
}

void BeesSprite::setProductFinished()
{
    NOT_BUILT_YET;
}

void BeesSprite::cancelAndStopWork()
{
    NOT_BUILT_YET;
}

void BeesSprite::scheduleCancelStop()
{
    NOT_BUILT_YET;
}

void BeesSprite::clearMakeUI()
{
    NOT_BUILT_YET;
}

// The header gives the float a default of 0, so this can be called directly without an argument as
// well as with a time. The value isn't used.
void BeesSprite::cancelStop(float)
{
    NOT_BUILT_YET;
}

void BeesSprite::checkForNextPollination(float)
{
    NOT_BUILT_YET;
}

void BeesSprite::startMoving()
{
    NOT_BUILT_YET;
}

void BeesSprite::animateSprite1()
{
    NOT_BUILT_YET;
}

void BeesSprite::animateSprite2()
{
    NOT_BUILT_YET;
}

void BeesSprite::animateSprite3()
{
    NOT_BUILT_YET;
}

void BeesSprite::comeOutOfHive()
{
    NOT_BUILT_YET;
}

void BeesSprite::moveToClover()
{
    NOT_BUILT_YET;
}

void BeesSprite::addToCloverAndDance()
{
    NOT_BUILT_YET;
}

void BeesSprite::comeOutOfClover()
{
    NOT_BUILT_YET;
}

void BeesSprite::moveBackToHive()
{
    NOT_BUILT_YET;
}

void BeesSprite::addBackToHive()
{
    NOT_BUILT_YET;
}

void BeesSprite::removeSprite3()
{
    NOT_BUILT_YET;
}

void BeesSprite::pollinate()
{
    NOT_BUILT_YET;
}

// By the header, true means that the plant is still worth the flight, so the false here stands for
// one that isn't.
bool BeesSprite::sanityCheckEdgeCase()
{
    NOT_BUILT_YET;
    return false;
}

// The destination comes first and the current position second. Both are floats, so swapped
// arguments would compile without a warning.
void BeesSprite::handleFlip(float, float)
{
    NOT_BUILT_YET;
}

void BeesSprite::toggleFlipX()
{
    NOT_BUILT_YET;
}

void BeesSprite::chosenCloverSignal(AreaBase*)
{
    NOT_BUILT_YET;
}
