/*
 * The layer answers with neutral values after running the NOT_BUILT_YET macro: null for objects,
 * false for init() and 0 for the sizes and the count.
 */
#include "Game/GiftBoxLayers/CMysticalGiftLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CMysticalGiftLayer* CMysticalGiftLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Scene* CMysticalGiftLayer::scene()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CMysticalGiftLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMysticalGiftLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

int CMysticalGiftLayer::getItemWidth() const
{
    NOT_BUILT_YET;
    return 0;
}

int CMysticalGiftLayer::getItemHeight() const
{
    NOT_BUILT_YET;
    return 0;
}

// With a count of 0, a loop from 0 up to the count does not run, and so does not reach the null
// from getItemAtIndex().
int CMysticalGiftLayer::getItemCount() const
{
    NOT_BUILT_YET;
    return 0;
}

engine::Node* CMysticalGiftLayer::getItemAtIndex(int)
{
    NOT_BUILT_YET;
    return nullptr;
}
