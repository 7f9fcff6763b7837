/*
 * Connects the construction panels with the stocks, the map and the shop. Nothing is kept here:
 * stock counts come from the controllers, and what an object has obtained is in its AreaData. A
 * caller finds a source, asks, and uses the material once the answer is yes; for a purchase it
 * checks the piece, asks if it must, and addMaterial raises the count. When a construction has
 * everything, finishConstruction opens the object and saves the level. goToProducer is the way to
 * an item that has to be made first.
 */
#include "Game/Objects/Construction/MaterialSupply.h"

#include "Engine/Base/Values.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/UIFactory.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Alert/RCConsumeReminder.h"
#include "Game/UI/Panel/CBaseLayer.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

using Zentik::getFilledText;
using Zentik::localized;

namespace
{
constexpr int useQuestionLevel = 100;
constexpr int buyQuestionLevel = 20;

int countIn(MaterialSource source, int itemId)
{
    switch (source)
    {
    case MaterialSource::GiftBox:
        return CGiftService::instance()->getGiftItemCountById(itemId, false);
    case MaterialSource::Barn:
        return controllers()->getBarnController()->getProductCount(itemId);
    case MaterialSource::LabBarn:
        return controllers()->getLabBarnController()->getItemCount(itemId);
    default:
        return 0;
    }
}

const char* questionKey(MaterialSource source)
{
    switch (source)
    {
    case MaterialSource::GiftBox:
        return "construction_use_material_giftbox";
    case MaterialSource::LabBarn:
        return "construction_use_material_lab_store";
    default:
        return "construction_use_material_barn";
    }
}

QMAlertWindow* ask(const char* question, int itemId, QMAlertWindowDelegate* delegate, engine::Node* panel, int level,
                   int tag)
{
    QMAlertWindow* const window = QMAlertWindow::create(question, delegate, localized("OK"), localized("cancel"));
    window->showIcon(IconType_Item, itemId);
    panel->addChild(window, level, tag);
    return window;
}
}

MaterialSource findMaterialSource(int itemId, bool alsoInLab)
{
    // Gift box first, then lab, then barn, which isn't the enum's order: an item in both gift box
    // and barn is taken from the gift box. Without alsoInLab the lab isn't counted.
    for (const MaterialSource source : {MaterialSource::GiftBox, MaterialSource::LabBarn, MaterialSource::Barn})
        if ((alsoInLab || source != MaterialSource::LabBarn) && countIn(source, itemId) > 0)
            return source;
    return MaterialSource::None;
}

const char* getButtonFrame(MaterialSource source)
{
    switch (source)
    {
    case MaterialSource::GiftBox:
        return "button_giftbox.png";
    case MaterialSource::LabBarn:
        return "button_sterile_box.png";
    default:
        return "button_giftbox_barn.png";
    }
}

void askToUseMaterial(MaterialSource source, int itemId, AreaBase* object, QMAlertWindowDelegate* delegate,
                      engine::Node* panel, int tag)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item || !object || !panel)
        return;
    const int available = countIn(source, itemId);
    // With 5 in the barn and an object that takes 3, the question names 3 and 5. The number is
    // only for the text: useMaterial isn't given it.
    const int used = std::min(available, object->canUseMaterial(itemId));
    const char* const question =
        getFilledText(questionKey(source), {std::to_string(used), item->getName(), std::to_string(available)});
    // The item's number travels with the window, since the delegate's call brings just an index
    // and the window.
    ask(question, itemId, delegate, panel, useQuestionLevel, tag)->setUserObject(engine::Integer::create(itemId));
}

// None matches no branch, so nothing happens.
void useMaterial(MaterialSource source, int itemId, AreaBase* object, engine::Node* panel)
{
    if (source == MaterialSource::GiftBox)
        CGiftService::instance()->useGiftToMachine(std::to_string(itemId), object, panel);
    else if (source == MaterialSource::LabBarn)
        controllers()->getLabBarnController()->useStoreItemToMachine(itemId, object, panel);
    else if (source == MaterialSource::Barn)
        controllers()->getBarnController()->useBarnItemToMachine(itemId, object, panel);
}

PieceCheck checkPiece(const PayMethod& cost)
{
    // Comes before any question, so the player isn't asked to confirm what they can't pay.
    if (!checkFunds(cost))
        return PieceCheck::TooExpensive;
    const auto [price, currency] = cost;
    const bool mustAsk = currency == kPropertyTradeCurrency ||
                         (currency == kPropertyRc && RCConsumeReminder::instance()->checkIfNeedRemind(price));
    return mustAsk ? PieceCheck::MustAsk : PieceCheck::CanBuy;
}

const char* getBuyCaption(const PayMethod& price)
{
    return getApp()->getLocalizationManager()->getStringWithString("BUY_MATERIAL_PRICE", getPriceText(price).c_str());
}

void askToBuyPiece(const StoreData& item, const PayMethod& price, QMAlertWindowDelegate* delegate, engine::Node* panel,
                   int tag)
{
    const std::string amount = std::to_string(price.price);
    // The two texts take their parts in opposite order: amount and name for trade currency, name
    // and amount otherwise.
    const char* const question = price.currency == kPropertyTradeCurrency
                                     ? getFilledText("tc_spend_tips_item", {amount, item.getName()})
                                     : getFilledText("RC_buying_store_item", {item.getName(), amount});
    // No user object here, unlike in askToUseMaterial: the delegate has to know the item itself.
    ask(question, item.getId(), delegate, panel, buyQuestionLevel, tag);
}

void startPlacingSprinklers(int itemId, CBaseLayer* panel)
{
    // Selected before the state changes, so that whatever reacts to the new state finds the item.
    if (GameMap* const map = mapOnScreen())
        map->setSelectedItemId(itemId);
    getApp()->getEventCenter()->sigMapStateChanged(GameMapState_sprinkle);
    panel->close();
    showHudTip(localized("sprinkler_tool_tip"));
}

PriceType getPriceTypeOf(USER_PROPERTY_TYPE currency)
{
    // As bits, the types of several pieces can be joined: premium and trade currency give 1 | 2 =
    // 3, which isOneCurrency refuses, as it does 4 for coins.
    return currency == kPropertyRc ? PriceTypeRc : currency == kPropertyTradeCurrency ? PriceTypeTc : PriceTypeOther;
}

void deliverAll(AreaData& record)
{
    // Sets the full amount instead of adding: with 2 of 5 there the count becomes 5, and a
    // repeated call asks for 5 again. Conditions of other types are passed over.
    for (const UpgradeCond& condition : record.getCurrRequiredMaterials()->getConditions())
        if (condition.type == kRequireConsumeItem)
            record.setCurrObtainedMaterialCount(condition.item_id, condition.qty);
}

void showMaterialPanel(AreaBase* object)
{
    GameScene::sharedInstance()->showIncompleteBuildLayer(object, {});
}

void addMaterial(AreaData& record, int itemId, int count)
{
    // Nothing here limits the sum to what the level asks for; MaterialCard::writeCount caps only
    // what is shown.
    record.setCurrObtainedMaterialCount(itemId, record.getCurrObtainedMaterialCount(itemId) + count);
}

bool finishConstruction(AreaBase* object)
{
    constexpr int levelReached = 1;
    // The qualified call takes AreaBase's own check even where a derived class has another. The
    // steps below wait for it, so this can be tried after each piece.
    if (!object->AreaBase::checkIfComplete())
        return false;
    UIFactory::assembleAreaBase(object);
    object->setUnderConstruction(false);
    object->performCustomActions(levelReached);
    saveFinishedLevel(object->m_areaData);
    return true;
}

void saveFinishedLevel(AreaData* record)
{
    QMGameStateController::instance()->saveAction(record, "inviteObject", "finish_invite_object", nullptr, 0, 1, true);
    CTaskService::instance()->onMachineFinishBuilding(std::to_string(record->getId()));
}

// Tries the farm, then the warehouse, then the shop. leavePanels must hold a function: it runs
// just before a warehouse or shop window opens, and not at all when the producer is found on the
// farm or nowhere.
bool goToProducer(int itemId, const std::function<void()>& leavePanels)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    const int producer = item ? item->getProducer() : 0;
    if (producer < 1)
        return false;
    if (AreaBase* const object = CGameMapHelper::getIdleArea(producer))
    {
        GameScene::sharedInstance()->showFocusAreaBaseLayer(object, itemId);
        return true;
    }
    BuildingUI* const warehouse = BuildingUI::sharedInstanceVariable(0);
    if (warehouse && warehouse->isWareHouseContain(producer))
    {
        leavePanels();
        GameScene::sharedInstance()->showWarehouseLayer(producer);
        return true;
    }
    // Checked before the panels are left, so a false result leaves the player where they were.
    if (!controllers()->getShopController()->isShopItemForScene(producer, currentScene()))
        return false;
    leavePanels();
    showInShop(producer);
    return true;
}
