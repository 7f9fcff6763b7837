/*
 * Holds the part of Ornament that concerns bases on which other objects stand. Most bodies consist
 * of the NOT_BUILT_YET marker, with false where a result is due. Two of them first sort out the
 * ornaments that aren't such bases: performCustomActions sends these to AreaBase, and
 * checkBeforeStorage lets them pass.
 */
#include "Game/MapObject/Decoration/Ornament.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/MapObject/AreaData.h"

bool Ornament::handleCleanOrCollectChildCollectable()
{
    NOT_BUILT_YET;
    return false;
}

bool Ornament::handleChildMachine(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

void Ornament::displayUIOfCurrLevel()
{
    NOT_BUILT_YET;
}

void Ornament::postUpgradeOfSuperMachineBase()
{
    NOT_BUILT_YET;
}

void Ornament::showMachinePlaceHolderNode(bool)
{
    NOT_BUILT_YET;
}

void Ornament::displayCleanBubble()
{
    NOT_BUILT_YET;
}

void Ornament::displayHornBubble()
{
    NOT_BUILT_YET;
}

void Ornament::addCollectRewardBubble(const CollectRewardData*)
{
    NOT_BUILT_YET;
}

void Ornament::addCleanPlayerImage(PlayerData*)
{
    NOT_BUILT_YET;
}

void Ornament::displayCleanBubbleOnSlot(int)
{
    NOT_BUILT_YET;
}

void Ornament::addCollectRewardBubbleOnSlot(const CollectRewardData*, int)
{
    NOT_BUILT_YET;
}

void Ornament::addCleanPlayerImageOnSlot(PlayerData*, int)
{
    NOT_BUILT_YET;
}

void Ornament::removeCollectOrCleanSprite()
{
    NOT_BUILT_YET;
}

// Only ornaments whose record says isVariSizeCombinableBase get past the first test. The record is
// used unchecked, so m_areaData must be set by the time an action is performed.
void Ornament::performCustomActions(int action)
{
    // The qualified name calls AreaBase's version directly, without virtual dispatch. Without it
    // the call would come back to this method and recurse without end.
    if (!m_areaData->isVariSizeCombinableBase())
        return AreaBase::performCustomActions(action);
    NOT_BUILT_YET;
}

void Ornament::postAttachComponent(int)
{
    NOT_BUILT_YET;
}

void Ornament::postDetachComponent()
{
    NOT_BUILT_YET;
}

void Ornament::createSizeChangeableUI()
{
    NOT_BUILT_YET;
}

void Ornament::addMachinePlaceHolderBoard()
{
    NOT_BUILT_YET;
}

void Ornament::addMachinePlaceHolderIcon()
{
    NOT_BUILT_YET;
}

void Ornament::adjustBubbleToNode(engine::Node*)
{
    NOT_BUILT_YET;
}

// True lets the ornament go into storage, false holds it back.
bool Ornament::checkBeforeStorage()
{
    // An ordinary ornament passes at once; a combinable base ends at the false below. This asks
    // the ornament itself, not the narrower isVariSizeCombinableBase of the record that
    // performCustomActions uses.
    if (!isCombinableBase())
        return true;
    NOT_BUILT_YET;
    return false;
}

void Ornament::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}
