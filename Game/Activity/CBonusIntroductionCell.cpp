/*
 * Implements one entry of the free bonus list, from its scene callbacks and highlighting to
 * touches and its icon. The bodies run NOT_BUILT_YET and do not work on each other's results:
 * selecting does not highlight, and a delivered picture is not passed to loadIcon. Both init and
 * ccTouchBegan answer false.
 */
#include "Game/Activity/CBonusIntroductionCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CBonusIntroductionCell::CBonusIntroductionCell(CBonusIntroductionLayer*, engine::ScrollView*, int)
{
    NOT_BUILT_YET;
}

CBonusIntroductionCell::~CBonusIntroductionCell() = default;

bool CBonusIntroductionCell::init()
{
    NOT_BUILT_YET;
    return false;
}

void CBonusIntroductionCell::onEnter()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionCell::onExit()
{
    NOT_BUILT_YET;
}

// Keeps no record of the selection, so whoever selects another cell has to call unselectCell on
// the former one itself.
void CBonusIntroductionCell::selectCell()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionCell::unselectCell()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionCell::highlightCell(bool)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionCell::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CBonusIntroductionCell::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CBonusIntroductionCell::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionCell::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionCell::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionCell::loadIcon(const char*)
{
    NOT_BUILT_YET;
}
