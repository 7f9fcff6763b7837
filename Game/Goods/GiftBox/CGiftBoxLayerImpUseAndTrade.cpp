/*
 * Takes a gift from the press of its use or trade button to the finished use or trade. The press
 * stores id, mode and cell as pending members, then useInOwnWay deals with gifts that need special
 * treatment and askForCount settles the number for the rest. Panels and alerts answer later
 * through onOkButton and clickedButtonAtIndex, which read the pending members again, so these must
 * stay set until then. An agreed count ends in onUseTradeCountConfirmed, which checks it, changes
 * the stock and refreshes the table.
 */
#include "Engine/Base/Values.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Barn/StorePanelLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxCell.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/GiftEffects.h"
#include "Game/Goods/GiftBox/GiftUtils.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Library/Util/NearestInt.h"
#include "engine-additions/CustomColumnTableView.h"

#include <algorithm>

using Zentik::localized;

namespace
{
constexpr int mysticalGift = 29999;
constexpr int fertilizerBag = 10000;

// Set as the child tag of an alert, by which clickedButtonAtIndex picks its action, so each
// question needs its own value. AlertDevelopPoints has no case there, because that alert only
// informs.
enum AlertTag
{
    AlertDevelopPoints = 1,
    AlertSpecialEvent = 30,
    AlertUseAll = 31,
    AlertStoveBook = 32,
    AlertTradeOne = 125,
    AlertLuckyPackages = 665
};

const char* withName(const char* key, const StoreData& gift)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, gift.getName().c_str());
}

/// Scripts of other features take these gifts.
bool useByScript(const StoreData& gift)
{
    static constexpr struct
    {
        const char* type; ///< null for any
        const char* kind;
        const char* script;
        const char* function;
    } users[] = {
        {"teamtc", "envelope", "family/familyBonusController.lua", "familyBonusController_onUseBonusGift"},
        {nullptr, "order_refresh_token", "sheeporders/launcher.lua", "onUseOrderRefreshToken"},
        {nullptr, "lab_change", "skill_system/controller.lua", "SkillController_onUseProfessionTicket"},
    };
    // The first matching row wins, and the true it returns keeps the gift away from the native
    // handlers. A row with a null type matches on kind alone.
    for (const auto& user : users)
        if ((!user.type || gift.getType() == user.type) && gift.getKind() == user.kind)
        {
            CLuaHelper::executeGlobalFunction(user.script, user.function, {gift.getId(), gift.getName()});
            return true;
        }
    return false;
}
}

// A button of a gift

void CGiftBoxLayerImp::onUseTradeButtonClicked(const std::string& id, GiftUseTradeMode mode, CGiftBoxCell* cell)
{
    // Some uses close the window.
    const engine::Ref<CGiftBoxFreeGiftLayer> window(m_owner);
    m_pendingId = id;
    m_pendingMode = mode;
    m_pendingCell = cell;
    if (m_pendingId == m_selected)
        m_selected.clear();
    const engine::Ref<StoreData> gift(gifts().getGift(m_pendingId));
    if (!gift)
        return;
    if (mode == GiftModeUse)
    {
        m_pendingEvent = nullptr;
        if (useInOwnWay(*gift))
            return;
    }
    askForCount(*gift, mode);
}

// True means that the press has been dealt with, which includes a refusal by tip or alert; false
// sends the gift on to askForCount. The order of the tests matters, since an earlier match hides
// the later ones: a gift taken by a script is not tested as a map object.
bool CGiftBoxLayerImp::useInOwnWay(StoreData& gift)
{
    const std::string type = gift.getType();
    const std::string kind = gift.getKind();
    if (currentScene() == SceneTypeSecondFarm &&
        gift.getUnlockDevelopPoints() > GlobalData::instance()->getPlayerData()->getDevelopPoints())
    {
        m_pendingCell = nullptr;
        ask(getApp()->getLocalizationManager()->getStringWithInt("giftbox_dev_unenough", gift.getUnlockDevelopPoints()),
            AlertDevelopPoints, &gift);
        return true;
    }
    if (useByScript(gift))
        return true;
    // These gifts go on to the count step, so farm aids must leave here before the next test
    // catches the other special_events.
    if (gift.getId() == mysticalGift || (type == "special_events" && GiftUtils::isFarmAid(kind)))
        return false;
    if (type == "special_events")
    {
        m_pendingEvent = &gift;
        ask(withName("giftbox_use_rain_alert_text", gift), AlertSpecialEvent, &gift);
        return true;
    }
    // rare_seeds are excepted even when they have an add-on or are map objects, because findLimit
    // works out how many of them may be used.
    if ((gift.getAddOn() > 0 || gift.isMapObject()) && kind != "rare_seeds")
    {
        GameMap* const map = mapOnScreen();
        if (map && map->canPutItem(gift.getId()))
            onUseMapObject(&gift, gift.getAddOn());
        else
            showGiftTip(withName("tip_buy_limit", gift));
        return true;
    }
    if (type == "luckybox")
        return onUseLuckybox(&gift), true;

    // Rows are tried in order. A null kind lets the type decide alone, while a pet gift reaches
    // its handler only if its kind is component.
    static constexpr struct
    {
        const char* type;
        const char* kind; ///< null for any
        void (CGiftBoxLayerImp::*use)(StoreData* gift);
    } uses[] = {
        {"materials", nullptr, &CGiftBoxLayerImp::onUseMaterials},
        {"multi_luckybox", nullptr, &CGiftBoxLayerImp::onUseMultiLuckyBox},
        {"flower", nullptr, &CGiftBoxLayerImp::onUseGardenObject},
        {"stovebook", nullptr, &CGiftBoxLayerImp::onUseStoveBook},
        {"building_skin", nullptr, &CGiftBoxLayerImp::onUseBuildingSkin},
        {"pet", "component", &CGiftBoxLayerImp::onUsePetHouseEquip},
        {"level_activity_package", nullptr, &CGiftBoxLayerImp::onUseNewHandGift},
    };
    for (const auto& use : uses)
        if (type == use.type && (!use.kind || kind == use.kind))
            return (this->*use.use)(&gift), true;
    if (kind != "gear_token")
        return false;
    onUseGearToken(&gift);
    return true;
}

// How many

void CGiftBoxLayerImp::askForCount(StoreData& gift, GiftUseTradeMode mode)
{
    const std::string id = std::to_string(gift.getId());
    const int count = gifts().getShownCount(id);
    const std::string type = gift.getType();
    if (count == 1 && mode == GiftModeTrade)
        return ask(
            Zentik::getFilledText("giftbox_trade_single_item", {gift.getStringValue("trade_for"), gift.getName()}),
            AlertTradeOne, &gift);
    if (count == 1 || gift.getKind() == "aquarium_fish")
        return onUseTradeCountConfirmed(id, 1, mode);
    if (gift.getId() == fertilizerBag || type == "avatar" || type == "avatar_bolder")
        return onUseTradeCountConfirmed(id, count, mode);

    int limit = 0;
    if (!findLimit(gift, limit))
        return;
    constexpr int zOrder = 101;
    // onOkButton chooses its branch by this member, so it is set only once a panel exists. With 8
    // gifts shown, the slider goes up to 8 and starts there, except for the power kind, which
    // starts at 1.
    if (openCountPanel(gift, count, gift.getKind() == "power" ? 1 : count, limit, mode, zOrder))
        m_countFor = CountFor::UseOrTrade;
}

// False means that the gift is refused and a tip has given the reason. On true, limit holds the
// free room, or stays as the caller set it where no capacity applies.
bool CGiftBoxLayerImp::findLimit(StoreData& gift, int& limit) const
{
    const auto refuse = [](const char* reason)
    {
        showGiftTip(reason);
        return false;
    };
    if (gift.getKind() == "rare_seeds")
    {
        constexpr int treeSkill = 11;
        constexpr int cropSkill = 5;
        const std::string group = gift.getClass();
        // Class 3 needs the tree skill, and class 2 or an empty class the crop skill, each above
        // level 0. Other classes are refused with the crop text.
        const bool isTree = group == "3";
        const bool isCrop = group == "2" || group.empty();
        if (!(isTree || isCrop) || !SkillManager::sharedInstance()->getSkillLevel(isTree ? treeSkill : cropSkill))
            return refuse(localized(isTree ? "giftbox_select_skill_tree" : "giftbox_select_skill_crop"));
        limit = getRareSeedsCapacity(gift.getId());
        return limit > 0 || refuse(withName("Giftbox_rare_seed_reach_limit", gift));
    }
    if (!gift.isInLabBarn() || gift.isSkillBook())
        return true;
    // With a volume of 50 and 47 used, limit becomes 3; with 50 used it is 0 and the gift is
    // refused.
    limit = LabBarnController::instance()->getBarnVolume() - LabBarnController::instance()->getCurrentUsed();
    return limit > 0 || refuse(localized("sterileBox_no_space_tips"));
}

StorePanelLayer* CGiftBoxLayerImp::openCountPanel(StoreData& gift, int max, int value, int limit, GiftUseTradeMode mode,
                                                  int zOrder)
{
    StorePanelLayer* const panel = engine::make<StorePanelLayer>();
    if (!panel)
        return nullptr;
    panel->setProduceData(engine::Ref<ProduceData>::adopt(new ProduceData(&gift)));
    panel->setSelectLimitValue(limit);
    panel->setSlideMax(max);
    panel->setSlideValue(value);
    if (mode == GiftModeUse)
    {
        panel->setNeedUpdateBtnText(false);
        panel->setButtonScheme(MenuBtnStroke1);
        panel->setButtonText(localized("giftbox_use_button"));
    }
    else
        panel->setTradePrice(gift.getIntValue("trade_for"));
    panel->setTitle(localized(mode == GiftModeUse ? "giftbox_use_content" : "giftbox_trade_content"));
    panel->setDelegate(this);
    m_owner->addChild(panel, zOrder);
    return panel;
}

// A use or trade takes its gift from m_pendingId and not from itemId. The local reference to the
// window is needed because the use, or closeWhenEmpty after it, may close the window while this
// method still runs.
void CGiftBoxLayerImp::onOkButton(int itemId, int count)
{
    const engine::Ref<CGiftBoxFreeGiftLayer> window(m_owner);
    m_packageId = itemId;
    m_packageCount = count;
    if (m_countFor == CountFor::UseOrTrade)
    {
        onUseTradeCountConfirmed(m_pendingId, count, m_pendingMode);
        closeWhenEmpty();
    }
    else if (m_countFor == CountFor::LuckyPackages && checkRoomForPackages())
        requestLuckyPackages();
}

// The count is checked against the whole stock, not the number shown in the tab. An unknown id or
// a count below 1 ends the call with nothing changed.
void CGiftBoxLayerImp::onUseTradeCountConfirmed(const std::string& id, int count, GiftUseTradeMode mode)
{
    const engine::Ref<StoreData> gift(gifts().getGift(id));
    if (!gift || count < 1 || count > gifts().getGiftItemCountById(id, false))
        return;
    bool isUsedUp = false;
    if (mode != GiftModeUse)
    {
        isUsedUp = gifts().tradeGift(id, count, true);
        getApp()->getAudioService()->playEffect("panel_sell.mp3");
        // The product is formed in 64 bits before nearestInt narrows it, so a large trade does not
        // overflow on the way. 3 gifts at 250 each give 750.
        CGameMapHelper::showTopTipMessage(getApp()->getLocalizationManager()->getStringWithInt(
            "add_coins_finished", nearestInt(int64_t{count} * gift->getIntValue("trade_for"))));
    }
    else if (gift->getId() == mysticalGift)
        isUsedUp = true; // scripts open it
    else
    {
        if (m_pendingCell)
        {
            // Tested before the animation and useGift, so that a refused gift neither plays as
            // used nor leaves the stock.
            if (isGiftRefused(*gift, count))
                return;
            m_pendingCell->playUsedAnimation(count);
        }
        isUsedUp = gifts().useGift(gift, count, m_owner);
    }
    // While some of the gift are left, redrawing its cell is enough. Once it is used up the
    // selection is dropped and the whole table reloaded.
    if (!isUsedUp)
        return refreshPendingCell();
    if (id == m_selected)
        m_selected.clear();
    reloadGiftTable(false);
}

void CGiftBoxLayerImp::refreshPendingCell()
{
    if (m_pendingCell && m_table)
        m_table->updateCellAtIndex(m_pendingCell->getIndex());
    m_pendingCell = nullptr;
}

void CGiftBoxLayerImp::useAllOf(const StoreData& gift)
{
    const std::string id = std::to_string(gift.getId());
    onUseTradeCountConfirmed(id, gifts().getGiftItemCountById(id, false), GiftModeUse);
}

// Another open alert keeps the window, since its answer may still need it. The alert just answered
// is passed in because it may still be among the children, where it would otherwise prevent the
// closing.
void CGiftBoxLayerImp::closeWhenEmpty(const QMAlertWindow* answered)
{
    for (const engine::Object* const child : *m_owner->getChildren())
        if (const auto* const alert = dynamic_cast<const QMAlertWindow*>(child); alert && alert != answered)
            return;
    if (gifts().getGiftCount(GIFT_TYPE_ALL) == 0)
        m_owner->waitClose();
}

// Everything for the barn

void CGiftBoxLayerImp::useAll(GIFT_TYPE type)
{
    // The answer brings back only the button and the alert, so the tab is remembered here for
    // clickedButtonAtIndex.
    m_pendingUseAll = type;
    ask(localized("giftbox_use_all_tips"), AlertUseAll);
}

void CGiftBoxLayerImp::playUseAllAnimation(GIFT_TYPE type)
{
    constexpr unsigned mostFlights = 9;
    if (!m_table || type != gifts().getCurrentGiftType())
        return;
    // The extra cell allows for one that holds no gift, such as the use-all cell, which the
    // dynamic_cast passes over. 4 gifts give 5 cells to visit, and 20 give 9.
    const unsigned cells = std::min(mostFlights, static_cast<unsigned>(gifts().getGiftCount()) + 1);
    for (unsigned i = 0; i < cells; ++i)
        if (auto* const cell = dynamic_cast<CGiftBoxCell*>(m_table->cellAtIndex(i));
            cell && gifts().isGiftItemUsable(cell->getStrId()))
            cell->playFlyToBarnAnimation();
    gifts().useAllUsableItems(GIFT_TYPE_BARN_STORED);
    reloadGiftTable(false);
}

// Questions

void CGiftBoxLayerImp::ask(const char* question, int tag, const StoreData* gift)
{
    constexpr int zOrder = 20;
    QMAlertWindow* const alert = QMAlertWindow::create(question, this, localized("OK"), localized("cancel"));
    if (gift)
        alert->showIcon(IconType_Item, gift->getId());
    m_owner->addChild(alert, zOrder, tag);
}

void CGiftBoxLayerImp::tell(const char* message)
{
    m_owner->addChild(QMAlertWindow::create(message, nullptr, localized("OK")));
}

void CGiftBoxLayerImp::clickedButtonAtIndex(int index, QMAlertWindow* alert)
{
    const engine::Ref<CGiftBoxFreeGiftLayer> window(m_owner);
    const bool isAgreed = index == AlertButtonOk;
    const GIFT_TYPE useAll = m_pendingUseAll;
    // Cleared on cancel too, so that no tab stays pending; the copy above serves the agreed case.
    if (alert->getTag() == AlertUseAll)
        m_pendingUseAll = GIFT_TYPE_NONE;
    if (!isAgreed)
        return;
    switch (alert->getTag())
    {
    case AlertSpecialEvent:
        if (const engine::Ref<StoreData> gift = m_pendingEvent)
            onUseSpecialEvents(gift);
        return;
    case AlertUseAll:
        playUseAllAnimation(useAll);
        return closeWhenEmpty(alert);
    case AlertStoveBook:
        // The book id travels on the alert as an Integer. Without one no stove is opened, but the
        // window still closes.
        if (const auto* const book = dynamic_cast<engine::Integer*>(alert->getUserObject()))
            CLuaHelper::executeGlobalFunction("stove/controller.lua", "showStoveLayerWithBookId", {book->getValue()});
        return m_owner->close();
    case AlertTradeOne:
        onUseTradeCountConfirmed(m_pendingId, 1, GiftModeTrade);
        return closeWhenEmpty(alert);
    case AlertLuckyPackages:
        return requestLuckyPackages();
    default:
        return;
    }
}
