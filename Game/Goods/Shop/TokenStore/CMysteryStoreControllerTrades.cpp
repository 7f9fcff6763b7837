/*
 * Carries out trades and the placing of traded objects on the map. For placing,
 * setPlacingMysteryItem notes the trade and starts a download, zipDownloadSuccess hands the item
 * to the map, and onPlaceMysteryItem sends the trade, takes the price and counts it. The noted
 * trade id and kind link these steps, and clearing them calls the placing off.
 */
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/Downloads/CResourceDownloadManager.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Panel/CLoadingScreen.h"

bool CMysteryStoreController::requestMysteryStoreTradeItem(int tradeId, int eventItemId, const std::string& kind, int x,
                                                           int y, int flip, int objectId)
{
    CMysteryStoreData* const data = getMysteryStoreDatabyType(kind);
    if (!data || data->isTradeDoneToday(tradeId))
        return false;
    // Recorded before anything is sent, so a repeated call is turned down above and the caller
    // doesn't pay twice.
    data->recordTradeHasDoneToday(tradeId);
    engine::Dictionary* const parameters =
        actionParameters({{"realtionship_id", std::to_string(tradeId)}, {"location", kind}});
    // Without an object id, only the trade and its kind are sent.
    if (objectId > 0)
    {
        for (const auto& [key, value] : {std::pair("oid", objectId), {"x", x}, {"y", y}})
            parameters->setObject(engine::String::create(std::to_string(value)), key);
        parameters->setObject(engine::Integer::create(flip), "flip");
    }
    saveFarmAction("mysteryStoreTrade", parameters, eventItemId);
    return true;
}

void CMysteryStoreController::pay(int tokenId, int cost)
{
    constexpr int premium = -1;
    constexpr int coins = -2;
    // Ids from 0 up are tokens and go out as a signed change: pay(7, 3) signals -3 for token 7.
    // Ids below -2 match no branch, so nothing is taken for them.
    if (tokenId >= 0)
        getApp()->getEventCenter()->sigMysteryTokenChanged(tokenId, -cost);
    else if (tokenId == premium)
        GlobalData::instance()->addMoney(-cost);
    else if (tokenId == coins)
        GlobalData::instance()->addGold(-cost);
}

void CMysteryStoreController::onTokenSpent(int tokenId, int change)
{
    GlobalData::instance()->changeTokenData(tokenId, change);
}

// What goes to the map

bool CMysteryStoreController::shouldPlaceToMap(int itemId)
{
    return itemId >= 23001 && itemId <= 23003;
}

void CMysteryStoreController::setPlacingMysteryItem(int itemId, int tradeId, const std::string& kind)
{
    // What hovers is put away before the trade is noted: that would forget it.
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    m_placingItemId = itemId;
    m_placingTradeId = tradeId;
    m_placingKind = kind;
    if (!GlobalData::instance()->getStoreData(itemId))
        return;
    // Stays up until the download reports back; both zipDownloadSuccess and zipDownloadFailure
    // dismiss it.
    CLoadingScreen::show();
    getDownloadManager()->startProcess(this, itemId);
}

void CMysteryStoreController::cancelPlaceMysterItem()
{
    // The item id may stay, since isPlacingMysteryItem looks only at the trade id and the kind.
    m_placingTradeId = -1;
    m_placingKind.clear();
}

CResourceDownloadManager* CMysteryStoreController::getDownloadManager()
{
    if (!m_downloadManager)
        m_downloadManager = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    return m_downloadManager;
}

void CMysteryStoreController::zipDownloadSuccess(CResourceDownloadManager*)
{
    CLoadingScreen::dismiss();
    GameMap* const map = mapOnScreen();
    // The placing may have been called off, or the map left, while the download ran.
    if (!isPlacingMysteryItem() || !map)
        return;
    // Selected before the state changes, so whoever hears the signal finds the item already set.
    map->setSelectedItemId(m_placingItemId, PaidBy::MysteryShop);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_place_mystery);
    GameScene::sharedInstance()->closeMysteryShopLayer();
}

void CMysteryStoreController::zipDownloadFailure(CResourceDownloadManager*)
{
    constexpr int alertTag = 123;
    CLoadingScreen::dismiss();
    QMAlertWindow::Show(alertTag, Zentik::localized("ALERT_RESOURCE_DOWNLOADING_ERROR"), nullptr,
                        Zentik::localized("OK"), Zentik::localized("cancel"));
    cancelPlaceMysterItem();
}

void CMysteryStoreController::onPlaceMysteryItem(int itemId, bool confirmed, int x, int y, int flip, int objectId)
{
    // Copies, so that the trade is still known below even if cancelPlaceMysterItem clears the
    // members meanwhile.
    const std::string kind = m_placingKind;
    const int tradeId = m_placingTradeId;
    const CMysteryStoreConfig* const offer = confirmed ? getMysteryConfig(kind, tradeId) : nullptr;
    constexpr int lastPayingCurrency = -2;
    // The item must be the one the noted trade offers. Currencies below -2 stop here because pay
    // would take nothing for them: an offer in -4 would be placed for free.
    if (!offer || offer->getItemToBuy() != itemId || offer->getTokenId() < lastPayingCurrency)
        return;
    const int tokenId = offer->getTokenId();
    const int cost = offer->getTokenNeedCost();
    // The price is taken and the trade counted only after it was accepted; one already done today
    // costs nothing.
    if (!requestMysteryStoreTradeItem(tradeId, tokenId, kind, x, y, flip, objectId))
        return;
    pay(tokenId, cost);
    addItemTradeCount(itemId, 1);
}
