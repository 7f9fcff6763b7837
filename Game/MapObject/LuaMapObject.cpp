/*
 * Holds the methods of LuaMapObject, an AreaBase made from an AreaData record. The bodies consist
 * of the NOT_BUILT_YET marker; init then goes on to AreaBase, and the methods for progress,
 * remaining time and quickening return zero. The methods don't call one another.
 */
#include "Game/MapObject/LuaMapObject.h"

#include "Engine/Platform/NotBuiltYet.h"

LuaMapObject::LuaMapObject(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

// The base decides whether the object is usable, so its result must be passed on and not replaced
// by a plain true.
bool LuaMapObject::init()
{
    NOT_BUILT_YET;
    return AreaBase::init();
}

void LuaMapObject::addActiveParticleEffect()
{
    NOT_BUILT_YET;
}

void LuaMapObject::removeActiveParticleEffect()
{
    NOT_BUILT_YET;
}

void LuaMapObject::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void LuaMapObject::removeMoveSelectionPopup()
{
    NOT_BUILT_YET;
}

void LuaMapObject::showStatusUI(bool)
{
    NOT_BUILT_YET;
}

void LuaMapObject::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void LuaMapObject::rotateObject()
{
    NOT_BUILT_YET;
}

void LuaMapObject::removeFromMapArea()
{
    NOT_BUILT_YET;
}

void LuaMapObject::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The zero becomes 0.0. Together with getRemainingTime, which is also zero, it can't tell an
// object that hasn't begun from one that has finished.
double LuaMapObject::getProgressPercentage()
{
    NOT_BUILT_YET;
    return 0;
}

int LuaMapObject::getRemainingTime()
{
    NOT_BUILT_YET;
    return 0;
}

// Zero is returned whatever time remains, so don't read it as proof that production is over.
int LuaMapObject::getOpForQuicken()
{
    NOT_BUILT_YET;
    return 0;
}

void LuaMapObject::onQuickenBarClicked()
{
    NOT_BUILT_YET;
}

void LuaMapObject::onProducingFinished()
{
    NOT_BUILT_YET;
}

void LuaMapObject::onGuideProduct(int)
{
    NOT_BUILT_YET;
}
