/*
 * Sees a resource download through to placing the item. Success starts the placing and closes the
 * shop; failure puts up an alert, whose retry button starts the download again with this object as
 * its delegate. That circle goes on until a download succeeds or the player cancels.
 */
#include "Game/Goods/Shop/shopResourceDelegate.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scene.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CBuyingItem.h"
#include "Game/Goods/Shop/ShopHelpers.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <utility>

shopResourceDelegate::shopResourceDelegate(engine::Node* parent, StoreData* item, CResourceDownloadManager* manager)
    : m_parent(parent), m_item(item), m_manager(manager)
{
}

shopResourceDelegate::~shopResourceDelegate() = default;

void shopResourceDelegate::zipDownloadSuccess(CResourceDownloadManager*)
{
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_normal);
    hideBuyLoadingScreen();
    // A repeated success still resets the map state and hides the loading screen, but the item is
    // placed and the shop closed just once.
    if (std::exchange(m_isDone, true))
        return;
    updateGameMapState();
    GameScene::sharedInstance()->closeShopLayer();
}

void shopResourceDelegate::updateGameMapState()
{
    GameMap* const map = mapOnScreen();
    // Without a map on screen or an item nothing is placed, though the caller closes the shop all
    // the same.
    if (map && m_item)
        startPlacing(*map, *m_item);
}

void shopResourceDelegate::zipDownloadFailure(CResourceDownloadManager*)
{
    hideBuyLoadingScreen();
    // The parent is held weakly and may be gone by the time the download fails; then there is
    // nowhere to put the alert. A failure that comes after a success is ignored too.
    if (m_isDone || !m_parent)
        return;
    m_parent->addChild(QMAlertWindow::create(Zentik::localized("ALERT_RESOURCE_DOWNLOADING_ERROR"), this,
                                             Zentik::localized("RETRY"), Zentik::localized("cancel")));
}

void shopResourceDelegate::clickedButtonAtIndex(int index, QMAlertWindow*)
{
    constexpr int overlay = 1;
    if (index != AlertButtonOk)
    {
        if (engine::Scene* const scene = engine::Director::instance()->getRunningScene())
            scene->removeChildByTag(overlay);
        return;
    }
    // Made on the first retry if the constructor got no manager, then kept, so later retries use
    // the same one.
    if (!m_manager)
        m_manager = engine::Ref<CResourceDownloadManager>::adopt(new CResourceDownloadManager);
    m_manager->startProcess(this, m_item.get());
}
