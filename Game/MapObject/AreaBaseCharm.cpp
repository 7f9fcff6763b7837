/*
 * Defines the charm and landscape side of AreaBase, plus one free function. Number getters return
 * 0, tests return false and the rectangle is value-initialised. No total is built from the single
 * values: getTotalExportLandscape() does not call getExportLandscape().
 */
#include "Game/MapObject/AreaBase.h"

#include "Engine/Platform/NotBuiltYet.h"

int AreaBase::getLandscapeX()
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::getLandscapeY()
{
    NOT_BUILT_YET;
    return 0;
}

bool AreaBase::hasRoadCharmSize()
{
    NOT_BUILT_YET;
    return false;
}

AreaBaseRect AreaBase::getLandscapeRect()
{
    NOT_BUILT_YET;
    return {};
}

void AreaBase::calcLandscaleVertex()
{
    NOT_BUILT_YET;
}

int AreaBase::getCharmPoint() const
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::getExportLandscape()
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::getReceivedLandscape() const
{
    NOT_BUILT_YET;
    return 0;
}

// getReceivedLandscape() does not reflect the value passed here; it returns 0 before and after.
void AreaBase::setReceivedLandscape(int)
{
    NOT_BUILT_YET;
}

int AreaBase::getLandscapeLimit() const
{
    NOT_BUILT_YET;
    return 0;
}

// Does not compare getReceivedLandscape() with getLandscapeLimit(). Both return 0, yet this
// returns false.
bool AreaBase::isReachReceivedCharmLimit() const
{
    NOT_BUILT_YET;
    return false;
}

int AreaBase::getTotalExportLandscape(const std::vector<AreaBase*>&, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int AreaBase::getTotalExportLandscape(bool)
{
    NOT_BUILT_YET;
    return 0;
}

void AreaBase::updateRoadReceivedCharm(bool, bool)
{
    NOT_BUILT_YET;
}

void AreaBase::showReceivedCharm(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::showCharmAffectedInfo(bool)
{
    NOT_BUILT_YET;
}

void AreaBase::removeCharmAffectedInfo()
{
    NOT_BUILT_YET;
}

void AreaBase::updateCharmAffectedInfoDisp()
{
    NOT_BUILT_YET;
}

// Shares its name with the bool overload, so the argument type decides. An AreaBase* or nullptr
// comes here, while a pointer to const AreaBase can only convert to bool and would silently pick
// the other one.
void AreaBase::showCharmAffectedInfo(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBase::removeCharmAffectedInfo(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBase::updateAffectedInfoPos(AreaBase*)
{
    NOT_BUILT_YET;
}

void AreaBase::CharmPointIncrease(int)
{
    NOT_BUILT_YET;
}

void AreaBase::CharmPointDecrease(int)
{
    NOT_BUILT_YET;
}

void AreaBase::charmBarUpdate(float)
{
    NOT_BUILT_YET;
}

void AreaBase::charmPointDescPanelPop()
{
    NOT_BUILT_YET;
}

void AreaBase::drawCharmZone()
{
    NOT_BUILT_YET;
}

void AreaBase::drawSelfForCharm()
{
    NOT_BUILT_YET;
}

// A free function, not a member: it has no AreaBase to work on and receives just the record.
int getItemOnMapIncludingSelf(AreaData*)
{
    NOT_BUILT_YET;
    return 0;
}
