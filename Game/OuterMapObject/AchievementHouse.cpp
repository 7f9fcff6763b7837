/*
 * Defines the achievement house on the map: its statue, status bubble, skin, lock state and click
 * methods. One shared object is reached through sharedInstance(). Apart from that method and the
 * destructor, the bodies go through NOT_BUILT_YET, and those with a result then give false or an
 * empty string.
 */
#include "Game/OuterMapObject/AchievementHouse.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

AchievementHouse* AchievementHouse::sharedInstance()
{
    // The wrapper is set up on the first call and kept for later ones. This function doesn't call
    // init() itself, so having the pointer is no proof that init() has succeeded.
    static Zentik::Lasting<AchievementHouse> one;
    return one.get();
}

AchievementHouse::AchievementHouse()
{
    NOT_BUILT_YET;
}

AchievementHouse::~AchievementHouse() = default;

bool AchievementHouse::init()
{
    NOT_BUILT_YET;
    return false;
}

void AchievementHouse::adjustStatue()
{
    NOT_BUILT_YET;
}

void AchievementHouse::showStatue(bool, bool)
{
    NOT_BUILT_YET;
}

void AchievementHouse::changeShowState(bool)
{
    NOT_BUILT_YET;
}

void AchievementHouse::showStatusBubble(bool)
{
    NOT_BUILT_YET;
}

void AchievementHouse::blink(bool)
{
    NOT_BUILT_YET;
}

void AchievementHouse::tryOpenAchievementLayer()
{
    NOT_BUILT_YET;
}

bool AchievementHouse::isAchievementHouseVisible()
{
    NOT_BUILT_YET;
    return false;
}

// Returned by value, so the caller owns the string and needs no pointer into the house.
std::string AchievementHouse::getBuildingName()
{
    NOT_BUILT_YET;
    return {};
}

bool AchievementHouse::loadBuildingSkin()
{
    NOT_BUILT_YET;
    return false;
}

void AchievementHouse::removeBubble()
{
    NOT_BUILT_YET;
}

// The two click methods below split on this lock state, so it must stay in step with them.
bool AchievementHouse::isUnlocked()
{
    NOT_BUILT_YET;
    return false;
}

void AchievementHouse::onClickedIfLocked()
{
    NOT_BUILT_YET;
}

void AchievementHouse::onClickedIfUnlocked()
{
    NOT_BUILT_YET;
}

void AchievementHouse::onEnter()
{
    NOT_BUILT_YET;
}

void AchievementHouse::onExit()
{
    NOT_BUILT_YET;
}

void AchievementHouse::update(float)
{
    NOT_BUILT_YET;
}

void AchievementHouse::draw()
{
    NOT_BUILT_YET;
}

// By the cocos2d-x convention, false means that the house does not claim the touch.
bool AchievementHouse::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}
