/*
 * Defines the behaviour that the cookbook tiles share: entering and leaving, press states, lazy
 * filling, icons and the countdown. The constructor takes the cookbook and init takes the tap
 * handler, so the two steps are separate.
 */
#include "Game/Kitchen/KitchenCookbookCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

KitchenCookbookCell::KitchenCookbookCell(const Cookbook&)
{
    NOT_BUILT_YET;
}

KitchenCookbookCell::~KitchenCookbookCell() = default;

bool KitchenCookbookCell::init(const engine::MenuHandler&)
{
    NOT_BUILT_YET;
    return false;
}

void KitchenCookbookCell::onEnter()
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::onExit()
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::selected()
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::unselected()
{
    NOT_BUILT_YET;
}

// A default Size comes back, so test it before dividing by a width or height.
engine::Size KitchenCookbookCell::getBgPanelSize()
{
    NOT_BUILT_YET;
    return {};
}

void KitchenCookbookCell::lazyInit()
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::updateNum()
{
    NOT_BUILT_YET;
}

// False means that no lock went away in this call.
bool KitchenCookbookCell::addOrRemoveMask()
{
    NOT_BUILT_YET;
    return false;
}

void KitchenCookbookCell::setPageView(CPageScrollView*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::setCookbookLayer(KitchenCookbookLayer*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::loadIcon()
{
    NOT_BUILT_YET;
}

// The sprite is a reference to a pointer, which lets a method of this shape replace the caller's
// sprite; here the pointer stays unchanged.
void KitchenCookbookCell::trySetItemIcon(engine::Node*, engine::Sprite*&, StoreData*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::setItemIcon(engine::Node*, engine::Sprite*&, const char*, bool)
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::addTimeLabelForTimeLimitedCookbook(bool)
{
    NOT_BUILT_YET;
}

void KitchenCookbookCell::cookbookCountDown(float)
{
    NOT_BUILT_YET;
}
