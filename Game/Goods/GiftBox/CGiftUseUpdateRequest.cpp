/*
 * Asks the server to open a number of one lucky package, then hands the reply to the gift window
 * if that is open, or else shows the contents over the farm and deducts the packages itself.
 */
#include "Game/Goods/GiftBox/CGiftUseUpdateRequest.h"

#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/UI/Panel/CLoadingScreen.h"

CGiftUseUpdateRequest::CGiftUseUpdateRequest(const char* action, int packageId, int count)
    : m_packageId(packageId), m_count(count)
{
    initWithMobile();
    setRequestType(action);
    addActionParams(action, true);
    addInt32("luckypackage_id", packageId);
    addInt32("num", count);
}

void CGiftUseUpdateRequest::process(Zentik::IDataObject* reply)
{
    // Both endings dismiss the loading screen before anything else, so it goes away whichever way
    // the reply is handled.
    CLoadingScreen::dismiss();
    GameScene* const farm = GameScene::sharedInstance();
    // With the window open nothing is deducted here; without it, deduction waits until
    // showLuckyPackages reports success.
    if (auto* const window = farm->findPanel<CGiftBoxFreeGiftLayer>("CGiftBoxFreeGiftLayer"))
        window->getGiftListViewImp()->onRequestUpdateDone(getRequestType().c_str(), reply, m_packageId, m_count);
    else if (CGiftBoxLayerImp::showLuckyPackages(reply, m_packageId, m_count, farm))
        // The server has opened them, so the player gets what was in them without the window too.
        CGiftService::instance()->deductGift(m_packageId, m_count, "luckypackage_reduct");
}

void CGiftUseUpdateRequest::processError()
{
    CLoadingScreen::dismiss();
    CWebService::processError();
}
