/*
 * Defines the methods of AchievementCell, each made up of NOT_BUILT_YET and, where a result is
 * due, a constant one. Results do not depend on the arguments, and no body calls another method of
 * the class or touches its fields, so this code sets no order of calls.
 */
#include "Game/Achievement/AchievementCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// The result is null for whatever arguments are given, so a caller has to check it before using
// the cell. The parameters match those of init in type and order.
AchievementCell* AchievementCell::create(CAchievementLayer*, CAchievementData*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool AchievementCell::init(CAchievementLayer*, CAchievementData*, bool)
{
    NOT_BUILT_YET;
    return false;
}

// The false is constant and tells nothing about the data passed in.
bool AchievementCell::updateData(CAchievementData*, bool)
{
    NOT_BUILT_YET;
    return false;
}

void AchievementCell::setAchievementTableLayer(CAchievementLayer*)
{
    NOT_BUILT_YET;
}

void AchievementCell::onEnter()
{
    NOT_BUILT_YET;
}

void AchievementCell::onExit()
{
    NOT_BUILT_YET;
}

// The recognisers in Framework/UI return false from their method of this name for a touch they do
// not take; here it is the result for each touch.
bool AchievementCell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void AchievementCell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void AchievementCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void AchievementCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void AchievementCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void AchievementCell::getReward(engine::Object*)
{
    NOT_BUILT_YET;
}

void AchievementCell::showInfo(engine::Object*)
{
    NOT_BUILT_YET;
}

bool AchievementCell::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::initParentNodeOfNewElements()
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::initCellIcon()
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::setupIcon(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::initTitle()
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::initDescription()
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::addStars()
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::addGoldStar(int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::initProgressLabel()
{
    NOT_BUILT_YET;
    return false;
}

bool AchievementCell::addProgress(bool)
{
    NOT_BUILT_YET;
    return false;
}

void AchievementCell::updateProgress()
{
    NOT_BUILT_YET;
}

void AchievementCell::addCompleteMark(bool)
{
    NOT_BUILT_YET;
}

void AchievementCell::addBtnGetReward()
{
    NOT_BUILT_YET;
}

void AchievementCell::addRewards(bool)
{
    NOT_BUILT_YET;
}

// Both pointers are passed by reference, and the body assigns neither. A caller should set them to
// null beforehand and check them afterwards.
void AchievementCell::getRewardNodes(int, engine::Node*&, engine::Node*&)
{
    NOT_BUILT_YET;
}

void AchievementCell::addRewardItem(int, int, int, bool)
{
    NOT_BUILT_YET;
}

void AchievementCell::addRewardIcon(engine::Node*, engine::Sprite*, engine::Node*, int, bool)
{
    NOT_BUILT_YET;
}

bool AchievementCell::initLockedMark()
{
    NOT_BUILT_YET;
    return false;
}

void AchievementCell::showTapTipsLayer(engine::Touch*)
{
    NOT_BUILT_YET;
}

void AchievementCell::upgradeUI()
{
    NOT_BUILT_YET;
}

void AchievementCell::runClaimButtonAnimation()
{
    NOT_BUILT_YET;
}

void AchievementCell::checkRewardingStatusAndRunAnimation(float)
{
    NOT_BUILT_YET;
}

void AchievementCell::apparitionStar(engine::Node*)
{
    NOT_BUILT_YET;
}

void AchievementCell::sparkleBlast(engine::Node*)
{
    NOT_BUILT_YET;
}

void AchievementCell::removeNode(engine::Node*)
{
    NOT_BUILT_YET;
}
