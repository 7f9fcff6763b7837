/*
 * Defines the shared garden object: unlocking, gifts and purchases, guide arrows and the mystery
 * shop icon. Apart from sharedInstance() and the destructor, the bodies go through NOT_BUILT_YET,
 * and those with a result then return false, 0 or an empty point.
 */
#include "Game/OuterMapObject/CGarden.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CGarden* CGarden::sharedInstance()
{
    // A function-local static, so it is set up on the first call and not at program start, and
    // does not depend on the order in which source files are initialised.
    static Zentik::Lasting<CGarden> one;
    return one.get();
}

CGarden::~CGarden() = default;

void CGarden::setTouchedGardenPotNow()
{
    NOT_BUILT_YET;
}

bool CGarden::isTouchedGardenPotNow()
{
    NOT_BUILT_YET;
    return false;
}

bool CGarden::isGardenUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void CGarden::onMapStatusToNormal()
{
    NOT_BUILT_YET;
}

void CGarden::onMoveToCenter()
{
    NOT_BUILT_YET;
}

bool CGarden::useGiftToGarden(int, int)
{
    NOT_BUILT_YET;
    return false;
}

int CGarden::getGiftItemUseNum(int)
{
    NOT_BUILT_YET;
    return 0;
}

int CGarden::getPotCount(const char*)
{
    NOT_BUILT_YET;
    return 0;
}

// Four ints and a string, the same list that setFlowerItemOnGroundCost() takes. Two ints in the
// wrong order go unnoticed by the compiler in both.
bool CGarden::buyNewItem(int, int, int, int, const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool CGarden::onGardenUnlockArea(int, int)
{
    NOT_BUILT_YET;
    return false;
}

void CGarden::showGuideLayer()
{
    NOT_BUILT_YET;
}

void CGarden::stopGuideLayer()
{
    NOT_BUILT_YET;
}

bool CGarden::isFarmExpanded(int)
{
    NOT_BUILT_YET;
    return false;
}

void CGarden::bindTile(int)
{
    NOT_BUILT_YET;
}

void CGarden::showGuideToExpand(int)
{
    NOT_BUILT_YET;
}

void CGarden::moveToGuideToUnlockGarden()
{
    NOT_BUILT_YET;
}

void CGarden::setFlowerItemOnGroundCost(int, int, int, int, const char*)
{
    NOT_BUILT_YET;
}

void CGarden::decreaseCost()
{
    NOT_BUILT_YET;
}

void CGarden::addMysteryIDToShow(const char*, int)
{
    NOT_BUILT_YET;
}

void CGarden::showUnlockArrow()
{
    NOT_BUILT_YET;
}

void CGarden::stopUnlockArrow()
{
    NOT_BUILT_YET;
}

void CGarden::showArrow()
{
    NOT_BUILT_YET;
}

void CGarden::hideArrow()
{
    NOT_BUILT_YET;
}

// Takes three floats, so swapped arguments compile, and ints passed here are converted silently.
void CGarden::showArrowGuideToUnlock(float, float, float)
{
    NOT_BUILT_YET;
}

void CGarden::moveToAndFocusGarden()
{
    NOT_BUILT_YET;
}

void CGarden::showInfoTips(const char*)
{
    NOT_BUILT_YET;
}

void CGarden::removeMaskLayer()
{
    NOT_BUILT_YET;
}

void CGarden::setMysteryShopIconNode(engine::Node*)
{
    NOT_BUILT_YET;
}

// The point comes back by value, so it stays usable whatever happens to the icon node afterwards.
engine::Point CGarden::getMysteryShopIconPositionAndRelease()
{
    NOT_BUILT_YET;
    return {};
}
