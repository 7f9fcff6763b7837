/*
 * Fills the gift box's help panel with an icon and a text for each of four gift types, and a
 * title. createGiftBoxTipsLayer() is the way in: it has the data made and filled, then gives it to
 * the panel, which owns it from then on.
 */
#include "Game/Goods/GiftBox/GiftBoxTipsLayerData.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/CScrollTipsLayer.h"

GiftBoxTipsLayerData* GiftBoxTipsLayerData::create()
{
    auto* const data = new GiftBoxTipsLayerData;
    data->init();
    return data;
}

bool GiftBoxTipsLayerData::init()
{
    addTipsData(GIFT_TYPE_BARN_STORED, {"panelui_barn.png", Zentik::localized("giftbox_tips_barn_stored")});
    addTipsData(GIFT_TYPE_USABLE, {"panelui_box.png", Zentik::localized("giftbox_tips_usable_gift")});
    addTipsData(GIFT_TYPE_MAP_OBJECT, {"store_Trees.png", Zentik::localized("giftbox_tips_map_object")});
    addTipsData(GIFT_TYPE_OTHERS, {"store_Special.png", Zentik::localized("giftbox_tips_others")});
    setScrollTipsLayerTitle(Zentik::localized("giftbox_tips_title"));
    return true;
}

// One height serves for all rows: three quarters of the barn icon's, so an icon of 80 gives 60.
// init() must have added the barn entry before this is asked. Without the sprite the height is 0.
float GiftBoxTipsLayerData::scrollCellHeight() const
{
    const engine::Sprite* const icon =
        getApp()->getTextureManager()->spriteWithFrameNameSafe(getTipsData(GIFT_TYPE_BARN_STORED).icon.c_str());
    return icon ? 0.75f * icon->getContentSize().height : 0;
}

CScrollTipsLayer* createGiftBoxTipsLayer()
{
    return CScrollTipsLayer::create(GiftBoxTipsLayerData::create(), true);
}
