/*
 * Asks or informs the player when an object with limited time comes to its end, and takes the
 * object off the map after the answer. The two check windows run through showWindow(), which skips
 * the question if the player has ticked it away before. The offer to buy again is an alert on the
 * HUD with its own answer method. Both answer methods tell the windows apart by tag and end in
 * doRemoveFromMap().
 */
#include "Game/Objects/Popups/AreaBaseLimitDurationDelegate.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"

#include <string>

namespace
{
constexpr int notEnoughTimeWindow = 101;
constexpr int expiredWindow = 102;
constexpr int buyNewOneAlert = 12321;

/// The player's wish not to see a window again.
const char* switchOf(int window)
{
    return window == notEnoughTimeWindow ? "disable_not_enough_time_produce_window"
                                         : "disable_collect_to_remove_after_expire_window";
}
}

AreaBaseLimitDurationDelegate* AreaBaseLimitDurationDelegate::create(AreaBase* object)
{
    auto* const watcher = engine::autoreleased(new AreaBaseLimitDurationDelegate);
    watcher->setAreaBase(object);
    return watcher;
}

AreaBaseLimitDurationDelegate::AreaBaseLimitDurationDelegate() = default;

AreaBaseLimitDurationDelegate::~AreaBaseLimitDurationDelegate() = default;

void AreaBaseLimitDurationDelegate::setAreaBase(AreaBase* object)
{
    m_pAreaBase = object;
}

// The windows keep the watcher alive until the player has answered.

void AreaBaseLimitDurationDelegate::showWindow(int tag, const std::string& texts)
{
    if (!m_pAreaBase)
        return;
    // With the wish stored, the object goes at once, as if the player had answered. The temporary
    // reference keeps it alive through its own removal, during which setAreaBase() may clear the
    // member.
    if (engine::UserDefaults::instance()->getBool(switchOf(tag)))
        return engine::Ref<AreaBase>(m_pAreaBase)->doRemoveFromMap();
    // The three texts share one stem: "not_enough_time_produce" leads to the keys that end in
    // _content, _title and _ask.
    const auto text = [&texts](const char* part) { return Zentik::localized((texts + part).c_str()); };
    QMCheckWindow::Show(tag, text("_content"), this, text("_title"), text("_ask"), Zentik::localized("ok"));
}

void AreaBaseLimitDurationDelegate::showNotEnoughTimeWindow()
{
    showWindow(notEnoughTimeWindow, "not_enough_time_produce");
}

void AreaBaseLimitDurationDelegate::showExpiredWindow()
{
    showWindow(expiredWindow, "item_removed_after_collect_as_expired");
}

void AreaBaseLimitDurationDelegate::showBuyNewOneWindow()
{
    HUDLayer* const hud =
        m_pAreaBase ? GameScene::getSceneByType(m_pAreaBase->getOwnerScene())->getHUDLayer2() : nullptr;
    if (!hud)
        return;
    const std::string price = getPriceText(controllers()->getShopController()->getItemPrice(m_pAreaBase->getId()));
    const char* const text =
        getApp()->getLocalizationManager()->getStringWithString("item_ask_if_buy_again", price.c_str());
    QMAlertWindow* const alert =
        QMAlertWindow::create(text, this, Zentik::localized("OK"), Zentik::localized("cancel"));
    alert->showIcon(IconType_Item, m_pAreaBase->getId());
    hud->addChild(alert, 10, buyNewOneAlert);
    // Copied now, because the object may be gone when the answer comes, and the shop must still
    // open at its item.
    m_offeredItem = m_pAreaBase->getId();
}

void AreaBaseLimitDurationDelegate::clickedButtonAtIndex(int index, QMCheckWindow* window, bool ticked)
{
    const int tag = window->getTag();
    // An index above 1 is no answer: neither the wish is stored nor the object removed.
    if (index > 1 || (tag != notEnoughTimeWindow && tag != expiredWindow))
        return;
    // The tick counts with either button, and is flushed at once so that it outlasts the session.
    if (ticked)
    {
        engine::UserDefaults::instance()->setBool(switchOf(tag), true);
        engine::UserDefaults::instance()->flush();
    }
    if (const engine::Ref<AreaBase> object = m_pAreaBase)
        object->doRemoveFromMap();
}

void AreaBaseLimitDurationDelegate::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    if (!window || window->getTag() != buyNewOneAlert)
        return;
    // OK only adds the way to the shop. The removal below follows any button.
    if (index == AlertButtonOk)
        showInShop(m_offeredItem);
    // Its time may have run out under the question.
    if (const engine::Ref<AreaBase> object = m_pAreaBase)
        object->doRemoveFromMap();
}
