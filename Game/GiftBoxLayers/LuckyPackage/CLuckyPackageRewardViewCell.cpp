/*
 * The reward cell can be asked for by size or by node, and both forms of create() answer null
 * after the NOT_BUILT_YET macro. The remaining methods ignore their arguments too, and those that
 * report success answer false.
 */
#include "Game/GiftBoxLayers/LuckyPackage/CLuckyPackageRewardViewCell.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CLuckyPackageRewardViewCell* CLuckyPackageRewardViewCell::create(const engine::Size&, const std::vector<rewardItem>&,
                                                                 bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The overloads differ only in the first argument, a size by reference or a node by pointer.
CLuckyPackageRewardViewCell* CLuckyPackageRewardViewCell::create(engine::Node*, const std::vector<rewardItem>&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CLuckyPackageRewardViewCell::onEnter()
{
    NOT_BUILT_YET;
}

void CLuckyPackageRewardViewCell::onExit()
{
    NOT_BUILT_YET;
}

void CLuckyPackageRewardViewCell::beginBlink(int, int)
{
    NOT_BUILT_YET;
}

void CLuckyPackageRewardViewCell::innerBlink(float)
{
    NOT_BUILT_YET;
}

void CLuckyPackageRewardViewCell::runRewardAnimation()
{
    NOT_BUILT_YET;
}

void CLuckyPackageRewardViewCell::flyExplosion(engine::Node*)
{
    NOT_BUILT_YET;
}

bool CLuckyPackageRewardViewCell::initRewardIconAndNum()
{
    NOT_BUILT_YET;
    return false;
}

bool CLuckyPackageRewardViewCell::initRewardIcon(int)
{
    NOT_BUILT_YET;
    return false;
}

bool CLuckyPackageRewardViewCell::initRewardNum(int)
{
    NOT_BUILT_YET;
    return false;
}

// The same value-initialised point comes back for each index and for either value of the flag.
engine::Point CLuckyPackageRewardViewCell::getIconOrNumLabelPostion(int, bool)
{
    NOT_BUILT_YET;
    return {};
}
