/*
 * Takes the player from choosing an object to having it registered in the gallery. An object can
 * be picked on the map or given by its id; either way it passes the checks, which name a text when
 * they refuse, and ends in an alert. The item waits in m_waitingItem until clickedButtonAtIndex
 * gets the answer and passes it to tryRegister. Which items exist, what state they are in and
 * whether registering succeeds is decided by the gallery script, which the small queries at the
 * end ask directly.
 */
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMapState.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CRegisterPartSelectPanel.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Progress/Gallery/CCollectionHouse.h"
#include "Game/Progress/Gallery/GalleryScript.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <utility>

using Zentik::localized;

namespace
{
// Both alerts report to the same clickedButtonAtIndex, which tells them apart by these tags, so
// the two must differ.
enum Alert
{
    ConfirmAlert = 20,
    ConflictAlert = 21
};

/// "02h:01m:05s"
std::string getDurationText(int seconds)
{
    // 7265 seconds give 7265 / 3600 = 2 hours, 121 % 60 = 1 minute and 5 seconds. Hours aren't
    // turned into days, so 90000 seconds start with 25.
    const std::pair<int, const char*> parts[] = {{seconds / 3600, "limited_item_count_hour"},
                                                 {seconds / 60 % 60, "limited_item_count_minute"},
                                                 {seconds % 60, "limited_item_count_second"}};
    std::string text;
    for (const auto& [number, unit] : parts)
        text +=
            (text.empty() ? "" : ":") + std::string(number < 10 ? "0" : "") + std::to_string(number) + localized(unit);
    return text;
}
}

// The player looks for an object to register.

bool CCollectionHouse::tryEnterRegisterMode()
{
    m_itemId = getCurrentProcessItemID();
    // Only one item can be registered at a time. OK on this alert opens the gallery, where the
    // running one is.
    if (m_itemId > 0)
    {
        QMAlertWindow::Show(ConflictAlert, localized("gallery_message_conflict"), this, localized("OK"),
                            localized("cancel"));
        return false;
    }
    enterRegisterMode();
    return true;
}

void CCollectionHouse::enterRegisterMode()
{
    CGameMapHelper::showTopTipMessage(localized("gallery_message_start_tip"));
    // In this state the building takes no taps, as ccTouchBegan wants a normal map. tryRegister
    // sets the state back on success.
    GameUtil::changeMapStatus(GameMapState_register);
}

void CCollectionHouse::checkAndConfirmRegister(AreaBase* object)
{
    if (!object)
        return;
    // An object that can be taken apart isn't checked as a whole; the panel lets the player choose
    // one of its parts.
    if (object->canBeDecomposed())
        return GameScene::sharedInstance()->showPanel(
            CRegisterPartSelectPanel::create(
                controllers()->getCombineController()->getCombineData(object->getObjectId())),
            "CRegisterPartSelectPanel");
    const int itemId = object->getId();
    // The order decides which reason is shown. An object still being built is told to finish
    // first, even if its kind is already registered, because getRefusal is asked last.
    const char* const refusal = !canItemBeRegistered(itemId)                ? "gallery_message_invalid"
                                : object->m_areaData->isUnderConstruction() ? "gallery_message_finish"
                                                                            : getRefusal(itemId);
    if (refusal)
        object->showTextAnimation(localized(refusal), false, false);
    else
        showRegisterAlert(itemId);
}

void CCollectionHouse::checkAndConfirmRegisterID(int itemId, const engine::Point& position)
{
    constexpr engine::Color3B white{255, 255, 255};
    if (itemId < 0)
        return;
    // There is only an id here and no object on the map, so the text appears in the scene at the
    // given position, and construction plays no part.
    if (const char* const refusal = getRefusal(itemId))
        QMAnimation::showAnimatedLabel(localized(refusal), position, white, GameScene::sharedInstance());
    else
        showRegisterAlert(itemId);
}

const char* CCollectionHouse::getRefusal(int itemId)
{
    // An item the gallery doesn't know is refused as invalid whatever its state, because that test
    // comes first.
    return !canItemBeRegistered(itemId)  ? "gallery_message_invalid"
           : !isItemUnRegistered(itemId) ? "gallery_message_repeat"
                                         : nullptr;
}

void CCollectionHouse::showRegisterAlert(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return;
    const Zentik::CLocalizationManager* const texts = getApp()->getLocalizationManager();
    // Set before the alert is shown, so the answer finds the item.
    m_waitingItem = itemId;
    QMAlertWindow* const window =
        QMAlertWindow::Show(ConfirmAlert, texts->getStringWithString("gallery_message_start", item->getName().c_str()),
                            this, localized("OK"), localized("cancel"));
    if (!window)
        return;
    window->showIcon(IconType_Item, itemId);
    window->setCanCloseByTouchingEmptyArea(true);
    const std::string duration = getDurationText(getGalleryItemData(itemId, "registerDuration"));
    window->addExtraMsg(texts->getStringWithString("gallery_panel_time", duration.c_str()), true);
}

void CCollectionHouse::clickedButtonAtIndex(int index, QMAlertWindow* window)
{
    // Without a window the tag is -1, which fits neither alert, and the click is ignored.
    const int tag = window ? window->getTag() : -1;
    if (tag == ConflictAlert && index == AlertButtonOk)
        return openUI();
    if (tag != ConfirmAlert)
        return;
    // The item is taken out whichever button was pressed, so after a cancel it can't be registered
    // by a later answer.
    const int itemId = std::exchange(m_waitingItem, 0);
    if (index == AlertButtonOk)
        tryRegister(itemId);
}

void CCollectionHouse::tryRegister(int itemId)
{
    // If the script says no, the map stays in its current state and the player can pick another
    // object.
    if (!CLuaHelper::getBoolValue(askGallery("tryRegister", {itemId})))
        return;
    openUI();
    GameUtil::changeMapStatus(GameMapState_normal);
}

// Where an item comes from

void CCollectionHouse::startRegisterItem(int itemId, int way)
{
    enum Way
    {
        FromFarm = 0,
        FromGiftBox = 2,
        FromShop = 3,
        FromShopToo = 4
    };
    GameScene* const farm = GameScene::sharedInstance();
    if (way == FromFarm)
    {
        AreaBase* object = CGameMapHelper::getCompletedArea(itemId);
        // The object is looked for first, so register mode isn't entered when the farm has no
        // completed one. It isn't entered either while another item is in progress.
        if (!object || !tryEnterRegisterMode())
            return;
        // An attached object is shown through the base it's attached to. If that base isn't found,
        // the focus stays on the object itself.
        if (object->isObjectAttached())
            if (AreaBase* const base = CGameMapHelper::getAreaByObjId(
                    controllers()->getCombineController()->getBaseItemOid(object->getObjectId())))
                object = base;
        return farm->showFocusAreaBaseLayer(object, 0);
    }
    if (way == FromGiftBox)
        farm->showGiftBoxLayer(itemId, nullptr);
    else if (way == FromShop || way == FromShopToo)
        showInShop(itemId);
    else
        return;
    // Only the gift box and the shop get this far; the farm's branch has returned, and an unknown
    // way leaves the waiting item untouched.
    m_waitingItem = itemId;
}

// What stories and the map ask

bool CCollectionHouse::canItemBeRegistered(int itemId)
{
    // The script gives a positive itemId only for items the gallery takes.
    return getGalleryItemData(itemId, "itemId") > 0;
}

bool CCollectionHouse::isItemUnRegistered(int itemId)
{
    return getGalleryItemData(itemId, "state") == GalleryItemNew;
}

bool CCollectionHouse::isItemRegisteredAndRewarded(int itemId)
{
    // An item that is registered but whose reward hasn't been taken yet doesn't count.
    return getGalleryItemData(itemId, "state") == GalleryItemRewarded;
}

bool CCollectionHouse::isSetRegistered(int setId)
{
    // Asks for the group as a whole, and the script's answer rests on rewards, as in the check for
    // single items above.
    return CLuaHelper::getBoolValue(askGallery("isItemGroupRewarded", {setId}));
}

int CCollectionHouse::getCurrentPoints()
{
    return CLuaHelper::getIntValue(askGallery("getSelfGalleryExp"));
}
