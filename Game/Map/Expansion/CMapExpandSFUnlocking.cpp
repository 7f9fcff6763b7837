/*
 * Touch input, unlocking and guide animation of the unlocking dialog. The bodies hold only the
 * NOT_BUILT_YET marker, so starting, abandoning and finishing an unlock leave no trace that
 * another step could read.
 */
#include "Game/Map/Expansion/CMapExpandSF.h"

#include "Engine/Platform/NotBuiltYet.h"

// Since false leaves the touch unclaimed by the cocos2d-x rule, a targeted handler gets neither
// the moved nor the ended call.
bool CMapExpandSF::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSF::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::startUnlock()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::abandonUnlock()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::unlockTile()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::expand()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::iconsFlyToHammer()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::iconsHide()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::showGuideAnimation()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::playGuideAnimation()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::hideGuideAnimation()
{
    NOT_BUILT_YET;
}
