/*
 * The methods of the cell run the NOT_BUILT_YET macro and ignore their arguments. create() answers
 * null and init() answers false, so a caller must test the result before adding it to a parent.
 */
#include "Game/GiftBoxLayers/CMysticalGiftCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CMysticalGiftCell* CMysticalGiftCell::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CMysticalGiftCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMysticalGiftCell::onEnter()
{
    NOT_BUILT_YET;
}

void CMysticalGiftCell::onExit()
{
    NOT_BUILT_YET;
}

void CMysticalGiftCell::update()
{
    NOT_BUILT_YET;
}

void CMysticalGiftCell::setIcon(const char*)
{
    NOT_BUILT_YET;
}

void CMysticalGiftCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}
