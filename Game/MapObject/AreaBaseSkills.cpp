/*
 * Defines AreaBase's skill calls: levels, product collection and effects. The enabled tests return
 * false whatever level was set, and both collecting overloads return false without calling each
 * other.
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void AreaBase::parseSkillInfo(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::setWildHungerLevel(int, bool)
{
    NOT_BUILT_YET;
}

// Independent of setWildHungerLevel(): a level of 3 set there still gives false here.
bool AreaBase::getIsWildHungerEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::setOutOfNowhereLevel(int)
{
    NOT_BUILT_YET;
}

bool AreaBase::getIsOutOfNowhereEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::setPowderLevel(int)
{
    NOT_BUILT_YET;
}

bool AreaBase::getIsPowderEnabled() const
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::onCheckCollectTime(float)
{
    NOT_BUILT_YET;
}

bool AreaBase::tryCollectSkillProducts(int)
{
    NOT_BUILT_YET;
    return false;
}

// The map is a non-const reference, so a caller must pass a named map and not a temporary. Its
// entries are unchanged when false comes back.
bool AreaBase::tryCollectSkillProducts(std::map<std::string, std::string>&, int)
{
    NOT_BUILT_YET;
    return false;
}

void AreaBase::scheduleCollectSkillProducts()
{
    NOT_BUILT_YET;
}

void AreaBase::collectSingleSkillProudct(float)
{
    NOT_BUILT_YET;
}

void AreaBase::acceptSkill(SkillViewBase*)
{
    NOT_BUILT_YET;
}

void AreaBase::removeSkill()
{
    NOT_BUILT_YET;
}

void AreaBase::addSkillEffect(engine::Node*)
{
    NOT_BUILT_YET;
}

void AreaBase::playSkillEffect()
{
    NOT_BUILT_YET;
}

void AreaBase::stopSkillEffect()
{
    NOT_BUILT_YET;
}

void AreaBase::stopPowderAnimation()
{
    NOT_BUILT_YET;
}

void AreaBase::playPowderAnimation()
{
    NOT_BUILT_YET;
}
