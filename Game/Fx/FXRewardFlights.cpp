/*
 * Takes a sprite and the numbers of its flight, and leaves the sprite where it is, still the
 * caller's. The functions with a result give null: a sprite for the flights, an action for
 * jumpUp().
 */
#include "Game/Fx/FX.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Sprite* FX::moveToGoldIcon(engine::Sprite*, float, float, float, float, float, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToExpIcon(engine::Sprite*, float, float, float, float, float, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToCharmIcon(engine::Sprite*, float, float, float, float, float, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToFriendXPIcon(engine::Sprite*, float, float, float, float, float, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The point comes second and pushes the six floats one place along, so arguments cannot be copied
// from a moveToExpIcon() call by position. Numbers and bools convert into each other, so a slip
// between the flags and the last float compiles.
engine::Sprite* FX::moveToPosExpIcon(engine::Sprite*, const engine::Point&, float, float, float, float, float, float,
                                     bool, bool, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToPosCharmIcon(engine::Sprite*, const engine::Point&, float, float, float, float, float, float,
                                       bool, bool, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToResortPoint(engine::Sprite*, float, float, float, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToDp(engine::Sprite*, float, float, float, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The text stands before the flag. A pointer converts to bool, so a text put in the flag's place
// compiles and counts as true.
engine::Sprite* FX::moveToOPIcon(engine::Sprite*, float, float, float, float, float, float, const char*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToRCIcon(engine::Sprite*, float, float, float, float, float, float, const char*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The argument after the text picks the overload: a bool goes to the one above, a callback
// followed by a point comes here.
engine::Sprite* FX::moveToRCIcon(engine::Sprite*, float, float, float, float, float, float, const char*,
                                 engine::CallFunction*, const engine::Point&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToBarn(engine::Sprite*, float, float, float, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveToGiftBox(engine::Sprite*, float, float, float, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The two points stand side by side with the same type, so the compiler does not notice when they
// are swapped.
engine::Sprite* FX::moveToAction(engine::Sprite*, const engine::Point&, const engine::Point&, float, float, float,
                                 float, engine::CallFunction*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* FX::moveUpAndDisappear(engine::Sprite*, float, float, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes the node before the sprite and returns nothing, unlike moveUpAndDisappear().
void FX::moveDownAndDisappear(engine::Node*, engine::Sprite*, const engine::Point&, const char*)
{
    NOT_BUILT_YET;
}

// Takes no node: the result is an action for the caller to run, and it is null, so test it first.
engine::Action* FX::jumpUp(float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

void FX::addSparkle(engine::Node*, float, float)
{
    NOT_BUILT_YET;
}
