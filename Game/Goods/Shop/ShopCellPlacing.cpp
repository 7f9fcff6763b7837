/*
 * Finishes a purchase that had to wait for an item's resources to download. On success the cell
 * either redraws itself, for a discount decoration, or brings the player to the item's map, hands
 * the item to startPlacing and closes the open layers. On failure it offers a retry in an alert
 * over the shop window. Both paths clear the buying flag and the loading screen before any early
 * return, so the cell never stays locked.
 */
#include "Game/Goods/Shop/ShopCell.h"

#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/ShopConfigImp.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Goods/Shop/ShopLayer.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

namespace
{
constexpr int downloadFailedTag = 97;
constexpr int aboveWindow = 20;
}

void ShopCell::zipDownloadSuccess(CResourceDownloadManager* downloader)
{
    // Switching maps and closing the layers can tear down the shop, so the cell and its item are
    // held until the call ends.
    const engine::Ref<ShopCell> keep(this);
    const engine::Ref<ShopData> item(m_shopData);
    setBuying(false);
    hideBuyLoadingScreen();
    // The cell may show another item by now, so a download for a different real id ends here.
    if (!item || !downloader || downloader->getItemId() != item->getRealId())
        return;
    if (ShopConfigImp::sharedConfigImp()->isDiscountDeco(item->getId()))
        return setModel();
    GameScene* const farm = GameScene::sharedInstance();
    GameMap* const map = farm ? farm->getGameMapLayer() : nullptr;
    if (!isRunning() || !map)
        return;

    CQMEventCenter* const events = getApp()->getEventCenter();
    events->sigMapStateChanged(GameMapState_normal);
    CSceneManager* const scenes = controllers()->getSceneManager();
    const MapType wanted = item->isInWaterMap() ? WaterMap : MainMap;
    if (wanted != scenes->getCurrentMap())
        scenes->switchToMap(wanted);

    startPlacing(*map, *item);
    farm->closeAllLayers(); // the shop may lie over another panel
}

void ShopCell::zipDownloadFailure(CResourceDownloadManager*)
{
    setBuying(false);
    hideBuyLoadingScreen();
    ShopLayer* const window = getShopLayer();
    if (!isRunning() || !window)
        return;
    QMAlertWindow* const alert = QMAlertWindow::create(Zentik::localized("ALERT_RESOURCE_DOWNLOADING_ERROR"), this,
                                                       Zentik::localized("RETRY"), Zentik::localized("cancel"));
    window->addChild(alert, aboveWindow, downloadFailedTag);
}
