/*
 * Holds the use and trade half of CGiftBoxLayerImp: the button and alert callbacks, the confirmed
 * actions and one handler for each kind of gift. Only isUsingSceneMatch reports back, and it gives
 * false. The others return nothing, so a caller cannot learn from them whether a gift was used.
 */
#include "Game/GiftBoxLayers/CGiftBoxLayerImp.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"
#include "Game/GiftBoxLayers/CGiftService.h"

// Takes an item id and a count, not a table index as the use and trade methods below do.
void CGiftBoxLayerImp::onOkButton(int, int)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseTradeButtonClicked(int, GiftUseTradeMode, CGiftBoxCell*, engine::Node*)
{
    NOT_BUILT_YET;
}

// Both numbers are int: the header puts the index first and the count second.
void CGiftBoxLayerImp::onUseTradeCountConfirmed(int, int, GiftUseTradeMode)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseToGearORFriendTreeConfirmed(int, AreaBase*)
{
    NOT_BUILT_YET;
}

// Takes a gift type instead of an index, so it does not depend on the selected row.
void CGiftBoxLayerImp::useAll(GIFT_TYPE)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::playUseAllAnimation(GIFT_TYPE)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseGardenObject(StoreData*, int)
{
    NOT_BUILT_YET;
}

// The only handler here with two numbers after the gift. The header names them addOn and index, in
// that order.
void CGiftBoxLayerImp::onUseMapObject(StoreData*, int, int)
{
    NOT_BUILT_YET;
}

// Takes no index, as with onUseRain and onUseSpecialEvents, so only the gift itself is known here.
void CGiftBoxLayerImp::onUseLuckybox(StoreData*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseRain(StoreData*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseStoveBook(StoreData*, int)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseBuildingSkin(StoreData*, int)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUsePetHouseEquip(StoreData*, int)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseGearToken(StoreData*, int)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseNewHandGift(StoreData*, int)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseSpecialEvents(StoreData*)
{
    NOT_BUILT_YET;
}

void CGiftBoxLayerImp::onUseMaterials(StoreData*, int)
{
    NOT_BUILT_YET;
}

// By the header's rule, false goes with telling the player to visit the other farm, so callers
// should not go on to use the gift.
bool CGiftBoxLayerImp::isUsingSceneMatch(StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

void CGiftBoxLayerImp::showSwitchSceneTip(SceneType)
{
    NOT_BUILT_YET;
}
