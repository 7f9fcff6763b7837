/*
 * Handles the buttons of the token store window and the answers to its alerts. A purchase begins
 * in askToBuy(), which remembers the cell and blocks the list; the answer arrives in
 * clickedButtonAtIndex(), and an OK leads on to buyConfirmed(). An avatar may then bring up a
 * second question, answered through the check window's overload. m_cellToBuy carries the cell
 * across both questions and is taken out when its answer is used.
 */
#include "Framework/Localization/Localized.h"
#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Island/CSecondFarmController.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/TokenStore/CMysteryShopCell.h"
#include "Game/Goods/Shop/TokenStore/CMysteryStoreController.h"
#include "Game/Goods/Shop/TokenStore/MysteryShopLayer.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <utility>

namespace
{
std::string getAvatarQuestionKey()
{
    // The id makes the choice one per player, not one per device.
    return "check_new_purchased_avatar_" + GlobalData::instance()->getPlayerData()->getDisplayId();
}
}

void MysteryShopLayer::menuCallback(engine::Object* sender)
{
    enum Button
    {
        ButtonRefresh = 17,
        ButtonFilter = 35,
        ButtonTips = 41
    };
    const auto* const button = dynamic_cast<engine::Node*>(sender);
    const int tag = button ? button->getTag() : 0;
    // Other buttons, and senders that aren't nodes and so get tag 0, belong to the base class.
    if (tag != ButtonRefresh && tag != ButtonFilter && tag != ButtonTips)
        return ShopLayer::menuCallback(sender);
    playClick();
    if (tag == ButtonRefresh)
        popRefreshAlert();
    else if (tag == ButtonFilter)
        toggleKindFilter();
    else
        onBtnMysteryTips();
}

// Alerts

void MysteryShopLayer::showAlert(AlertTag tag, const std::string& text, bool asks, int itemId)
{
    // Without a question there is no cancel caption, just the one to confirm.
    QMAlertWindow* const alert =
        QMAlertWindow::Show(tag, text.c_str(), this, Zentik::localized(tag == AlertVip ? "yes_button" : "OK"),
                            asks ? Zentik::localized("cancel") : nullptr);
    if (itemId > 0)
        alert->showIcon(IconType_Item, itemId);
}

void MysteryShopLayer::askToBuy(CMysteryShopCell* cell, const std::string& question)
{
    m_cellToBuy = cell;
    // Blocked while the alert is open, so that no other cell can be chosen. Any answer lifts this
    // again.
    setShopListTouchEnabled(false);
    setBuyingItem(true);
    const CMysteryStoreConfig* const offer = cell->getShopData();
    showAlert(AlertBuy, question, true, offer ? offer->getItemToBuy() : 0);
}

void MysteryShopLayer::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Some of the answers below close the window, which may drop its last other reference while
    // this method is still running.
    const engine::Ref<MysteryShopLayer> keep(this);
    setShopListTouchEnabled(true);
    setBuyingItem(false);
    const int tag = window ? window->getTag() : 0;
    // Anything but OK forgets the cell, so a later confirmation can't buy it.
    if (index != AlertButtonOk)
    {
        m_cellToBuy = nullptr;
        return;
    }
    switch (tag)
    {
    case AlertFewTokens:
        return showGuideLayer(0.2f, false);
    case AlertBuy:
        return buyConfirmed();
    case AlertFreeRefresh:
    case AlertPaidRefresh:
        return doRefresh(tag == AlertFreeRefresh);
    case AlertGarden:
    case AlertCantRefresh:
        return updateRefreshTimes();
    case AlertSwitchFarm:
        return switchFarm();
    case AlertVip:
        return onOpenVipButton(nullptr);
    default:
        return;
    }
}

/// The player's goods come after the trade: it may still be refused.
void MysteryShopLayer::buyConfirmed()
{
    // Taken out at once: a second confirmation finds null and doesn't buy again, while the local
    // reference keeps the cell and its offer usable.
    const engine::Ref<CMysteryShopCell> cell = std::exchange(m_cellToBuy, nullptr);
    const CMysteryStoreConfig* const offer = cell ? cell->getShopData() : nullptr;
    if (!offer)
        return;
    CMysteryStoreController* const store = CMysteryStoreController::getInstance();
    const int itemId = offer->getItemToBuy();
    // The trade goes on when the item is placed, so nothing is bought or counted here.
    if (CMysteryStoreController::shouldPlaceToMap(itemId))
        return store->setPlacingMysteryItem(itemId, cell->getTradeId(), cell->getKind());

    if (cell->isFlowerCell())
    {
        if (!cell->buyFlowerItem())
            return;
        // The window makes room for the planting, and the trade isn't counted here.
        if (cell->isFlowerNeedPutToGround())
            return close();
        CGarden::sharedInstance()->decreaseCost();
        cell->setHasTradedLabel();
    }
    else
    {
        if (!cell->buyConfirmedItem())
            return;
        cell->addItemData(itemId);
        cell->updateUI(); // the player owns more of it now
        cell->playBuyingAnim();
    }
    // Reached only after a successful trade, so refused ones don't use up the player's count.
    if (itemId > 0)
        store->addItemTradeCount(itemId, 1);
    if (cell->isAvatarItem())
        askToWearAvatar(*cell);
}

void MysteryShopLayer::switchFarm()
{
    // Ignores further confirmations while a switch is under way.
    if (std::exchange(m_isSwitchingFarm, true))
        return;
    CSceneManager* const scenes = controllers()->getSceneManager();
    // Fetched before the switch, after which sharedInstance() may give another scene. The window
    // has to be closed on the old one.
    const engine::Ref<GameScene> farm(GameScene::sharedInstance());
    // A farm that only hides would keep the window, which would go on taking the back key.
    if (scenes->switchScene())
        return farm->closeMysteryShopLayer();
    // The switch failed, so the player may try again, and the label names the level needed.
    m_isSwitchingFarm = false;
    const int level = controllers()->getSecondFarmController()->getContext()->getUnlockLevel();
    QMAnimation::showAnimatedLabel(
        getApp()->getLocalizationManager()->getStringWithInt("sf_unlock_exception_lv", level),
        {getContentSize().width / 2, getContentSize().height / 2}, {255, 255, 255}, this);
}

// A new portrait can be put on at once

void MysteryShopLayer::askToWearAvatar(CMysteryShopCell& cell)
{
    // True by default, so the question comes up until the player ticks it away.
    if (!ServerStoredData::instance()->getBoolAndCheckLocal(getAvatarQuestionKey().c_str(), true))
        return;
    m_cellToBuy = &cell;
    QMCheckWindow::Show(0, Zentik::localized("avatar_buy_success"), this, Zentik::localized("avatar_buy_confirm_title"),
                        Zentik::localized("avatar_buy_confirm_ask"), Zentik::localized("OK"));
}

void MysteryShopLayer::clickedButtonAtIndex(int index, QMCheckWindow*, bool ticked)
{
    constexpr int avatarCategory = 11;
    const engine::Ref<CMysteryShopCell> cell = std::exchange(m_cellToBuy, nullptr);
    if (index != AlertButtonOk)
        return;
    // The tick counts only together with OK, as any other answer has returned by now.
    if (ticked)
        ServerStoredData::instance()->setBoolForKey(getAvatarQuestionKey().c_str(), false);
    if (!cell || !cell->getShopData())
        return;
    // The local reference keeps the cell's offer readable after the window has let go of its
    // cells.
    close();
    AvatarUtil::setCurrentAvatarCategory(avatarCategory, cell->getShopData()->getItemToBuy());
    GameScene::sharedInstance()->showAvatarLayer();
}
