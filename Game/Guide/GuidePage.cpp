/*
 * Holds helper functions for guide pages, each of which runs NOT_BUILT_YET; the two that add a
 * label give null.
 */
#include "Game/Guide/GuidePage.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace GuidePage
{
engine::Label* addDescription(engine::Layer*, engine::Node*, const char*, float, float)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Label* addText(engine::Node*, const char*, const engine::Color3B&, const engine::Point&, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The result is 0, so a caller must not divide by it.
float pictureScale()
{
    NOT_BUILT_YET;
    return 0;
}

// The callback is not called, here or in the two functions below.
void press(engine::Node*, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void showClickWave(engine::Node*, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}

void moveHand(engine::Node*, const engine::Point&, const engine::Callback<>&)
{
    NOT_BUILT_YET;
}
}
