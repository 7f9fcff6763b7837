/*
 * Carries out a press of Use for gifts with a way of their own: objects and garden goods for the
 * farm, boxes, rain, books, skins, tokens and materials. Many handlers first ask the farm, a
 * building or a Lua script whether the gift is accepted, and leave it in the box if not. Some act
 * on m_pendingId and m_pendingMode, which have to be set beforehand. Materials take the longest
 * path: to m_target if there is one, else to a sprinkler, a script or a picker.
 */
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftBoxFreeGiftLayer.h"
#include "Game/Goods/GiftBox/CGiftBoxLayerImp.h"
#include "Game/Goods/GiftBox/CGiftBoxStoveBookAdapter.h"
#include "Game/Goods/GiftBox/CGiftUseToGearLayer.h"
#include "Game/Goods/GiftBox/GiftEffects.h"
#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxLayer.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/GearTokenDataManager.h"
#include "Game/Objects/OuterMap/CGarden.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"

#include <algorithm>

using Zentik::localized;

namespace
{
constexpr int stove = 650007;

const char* fill(const char* key, const std::string& name)
{
    return getApp()->getLocalizationManager()->getStringWithString(key, name.c_str());
}

/// The number of an item that the catalogue lacks.
std::string getName(int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    return item ? item->getName() : std::to_string(itemId);
}

void showTopTip(const char* key, const std::string& name)
{
    CGameMapHelper::showTopTipMessage(fill(key, name));
}
}

bool CGiftBoxLayerImp::isUsingSceneMatch(StoreData* gift)
{
    const SceneType farm = currentScene();
    if (gifts().getGiftUseScene(gift) == farm)
        return true;
    // Gets the farm the player is on, not the one the gift needs, so the tip names the other: on
    // SceneTypeDefault it says that only scene 2 will do.
    showSwitchSceneTip(farm);
    return false;
}

void CGiftBoxLayerImp::showSwitchSceneTip(SceneType scene)
{
    tell(localized(scene == SceneTypeDefault ? "gift_useing_only_scene2_available"
                                             : "gift_useing_only_scene1_available"));
}

// What finds its place on the farm

void CGiftBoxLayerImp::onUseMapObject(StoreData* gift, int addOn)
{
    if (!isUsingSceneMatch(gift))
        return;
    const int itemId = gift->getId();
    // addOn is the item that the gift goes into, 0 for none. If none on the map can take it, the
    // window stays open and the tip names what is needed.
    if (addOn > 0 && CGameMapHelper::itemCountCanAddOn(itemId) < 1)
        return showTopTip("giftbox_animal_no_parent", getName(addOn));
    if (addOn > 0)
        showTopTip("popup_addto_coop", getName(addOn));
    CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
    // The id was read beforehand, and nothing after close() touches the gift or a member of this
    // object.
    m_owner->close();
    gifts().useToGrandById(itemId);
}

void CGiftBoxLayerImp::onUseGardenObject(StoreData* gift)
{
    if (!isUsingSceneMatch(gift))
        return;
    CGarden* const garden = CGarden::sharedInstance();
    const int itemId = gift->getId();
    // The garden may want more than the box holds, or less: 5 wanted and 3 held use 3. They are
    // taken from the box only after the garden has accepted them.
    const int count = std::min(garden->getGiftItemUseNum(itemId), gifts().getGiftItemCountById(itemId, false));
    if (count < 1 || !garden->useGiftToGarden(itemId, count))
        return;
    gifts().deductGift(itemId, count, "gift_box_deduct_gift");
    CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
    m_owner->willClose();
}

// Boxes and events

void CGiftBoxLayerImp::onUseLuckybox(StoreData* gift)
{
    constexpr int zOrder = 100;
    if (gift->canUseCCBLuckyBox())
        return gifts().useLuckyBox(gift);
    if (MysteryBoxLayer* const panel = MysteryBoxLayer::create(gift->getId()))
        m_owner->addChild(panel, zOrder);
    CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
}

void CGiftBoxLayerImp::onUseSpecialEvents(StoreData* gift)
{
    constexpr int rains[] = {30023, 30024, 7};
    // Other events do nothing here but close the box. It closes after a refused rain too, and it
    // does so last, as this object may go with it.
    if (std::ranges::find(rains, gift->getId()) != std::end(rains))
        onUseRain(gift);
    CGiftBoxFreeGiftLayer::resetReopenKitchenOrBeautyShop();
    GameScene::sharedInstance()->closeGiftBoxLayer();
}

void CGiftBoxLayerImp::onUseRain(StoreData* gift)
{
    GameMap* const map = mapOnScreen();
    if (!map)
        return;
    // Despite its name, canPerformRain() gives 0 when it can rain: 1 means that it can't, anything
    // else that it has to wait for the rain to end.
    if (const int obstacle = map->canPerformRain())
        return showHudTip(localized(obstacle == 1 ? "tip_unable_rain" : "tip_wait_rain_over"));
    const std::string id = std::to_string(gift->getId());
    map->applyRainforGift(gift);
    gifts().reduceGift(id, 1, "giftbox_use_rain");
    getApp()->getEventCenter()->sigGameEvent(QMEvent("fertilize", id, 1));
}

bool CGiftBoxLayerImp::canUseLevelActivityPackage(int itemId, std::string& message)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction("new_hand_gift/controller.lua", "canUseLevelPackage", {itemId}, answers, 2);
    // The message stays as the caller had it when the script gives only one answer. No answer at
    // all counts as a no.
    if (answers.size() >= 2)
        message = CLuaHelper::getStringValue(answers[1]);
    return !answers.empty() && CLuaHelper::getBoolValue(answers[0]);
}

void CGiftBoxLayerImp::onUseNewHandGift(StoreData* gift)
{
    std::string reason;
    if (!canUseLevelActivityPackage(gift->getId(), reason))
        return showGiftTip(reason.c_str());
    if (!CLuaHelper::askBool("new_hand_gift/controller.lua", "useLevelPackageGift", {gift->getId()}))
        return;
    // A used gift must not stay the selected one, or the next restoring reload would go to the top
    // for it.
    if (m_pendingId == m_selected)
        m_selected.clear();
    reloadGiftTable(false);
}

// What belongs to one building

void CGiftBoxLayerImp::onUseStoveBook(StoreData* gift)
{
    const int book = gift->getId();
    const bool hasStove = CGameMapHelper::findMapObjectByItemId(stove);
    const auto offerStove = [](int bookId)
    { engine::Ref<CGiftBoxStoveBookAdapter>::adopt(new CGiftBoxStoveBookAdapter(bookId))->showAlertWindow(); };
    if (!hasStove)
        return offerStove(0);
    // A known book goes on to onUseTradeCountConfirmed() as well, after the tip, but skips the
    // offer at the end.
    if (CLuaHelper::askBool("stove/controller.lua", "isBookUnlocked", {book}))
    {
        showGiftTip(localized("stove_learn_recipe_error1"));
        return onUseTradeCountConfirmed(m_pendingId, 1, m_pendingMode);
    }
    if (!CLuaHelper::askBool("stove/controller.lua", "unlockBook", {book}))
        return;
    // Comes after the unlocking, so a book that the script refuses is kept. The offer below uses
    // the copied number, not the gift, which may be gone by then.
    onUseTradeCountConfirmed(m_pendingId, 1, m_pendingMode);
    offerStove(book);
}

void CGiftBoxLayerImp::onUseBuildingSkin(StoreData* gift)
{
    if (CLuaHelper::askBool("painter/controller.lua", "PainterController_useGift", {gift->getId()}))
        useAllOf(*gift);
}

void CGiftBoxLayerImp::onUsePetHouseEquip(StoreData* gift)
{
    if (CLuaHelper::askBool("pet_system/controller.lua", "PetSystem_usePetHouseComponent",
                            {gift->getId(), gifts().getGiftItemCountById(gift->getId(), false)}))
        useAllOf(*gift);
}

void CGiftBoxLayerImp::onUseGearToken(StoreData* gift)
{
    if (!isUsingSceneMatch(gift))
        return;
    const int machineId = gift->getIntValue("base_gear");
    const engine::Ref<AreaBase> machine(CGameMapHelper::getArea(machineId));
    if (machine && machine->m_areaData->isUnderConstruction())
        return tell(fill("gear_not_complete_notice", getName(machineId)));
    // A machine that isn't on the map may still be in the warehouse. Without either, the token
    // would have nothing to serve.
    if (!machine && controllers()->getWarehouseController()->getStorageNum(machineId, WarehouseTypeMain) < 1)
        return tell(fill("popup_no_coop", getName(machineId)));
    if (GearTokenDataManager::getInstance()->isTokenUsed(gift->getId()))
        return tell(localized("item_own_notice"));

    // From here on the token is spent. A machine on the map applies it after the window has
    // closed, held by the local Ref; for one in the warehouse there is only a message.
    useAllOf(*gift);
    if (machine)
    {
        m_owner->close();
        return machine->useAdditionToken();
    }
    const StoreData* const base = GlobalData::instance()->getStoreData(machineId);
    const StoreData* const product = GlobalData::instance()->getStoreData(gift->getIntValue("product_id"));
    if (base && product)
        tell(Zentik::getFilledText("gear_new_product_notice", {base->getName(), product->getName()}));
}

// Materials

void CGiftBoxLayerImp::onUseMaterials(StoreData* gift)
{
    if (!isUsingSceneMatch(gift))
        return;
    const int itemId = gift->getId();
    if (m_target)
    {
        if (m_target->canUseMaterial(itemId) > 0)
            return onUseToGearORFriendTreeConfirmed(std::to_string(itemId), m_target);
        return showTopTip("material_cannot_use_more", gift->getName());
    }
    if (gift->isSprinkler())
        return useSprinkler(*gift);

    // No object on the map wants the material, so a script is asked how many it takes. An answer
    // of 0 or none leads to the explanation, 3 uses up three, and -1 ends without a word.
    if (CGameMapHelper::itemCountCanUseMaterial(itemId) <= 0)
    {
        CLuaHelper::Values answers;
        CLuaHelper::executeGlobalFunction("resort_plane/controller.lua", "ResortPlaneController_canItemBeUsedForupdate",
                                          {itemId, gifts().getGiftItemCountById(itemId, false)}, answers, 1);
        if (answers.empty() || !answers[0].as<double>())
            return explainUnneeded(*gift);
        const int used = CLuaHelper::getIntValue(answers[0]);
        if (used < 1)
            return;
        gifts().reduceGift(std::to_string(itemId), used, "");
        return reloadGiftTable(false);
    }

    CGiftUseToGearLayer* const picker = CGiftUseToGearLayer::create();
    // Tested before the window is switched off, which would otherwise stay off with no picker on
    // it. The window takes presses again only after setUserInteractionEnabled(true).
    if (!picker)
        return;
    picker->setGiftId(itemId);
    picker->setIsGiftBox(true);
    if (gift->getKind() == "friend_tree_exp")
        picker->setTitle(localized("choose_target_add_exp_friend_tree"));
    setUserInteractionEnabled(false);
    m_owner->addChild(picker);
}

// Goes from the most special reason to the general one: the station is absent, the gift has a
// parent item, or nothing takes more. The plane material falls through to the other two once its
// station stands.
void CGiftBoxLayerImp::explainUnneeded(const StoreData& gift) const
{
    constexpr int planeMaterial = 9665;
    constexpr int planeStation = 650000;
    const int parent = gift.getIntValue("parent_id");
    if (gift.getId() == planeMaterial && !CGameMapHelper::findMapObjectByItemId(planeStation))
    {
        const StoreData* const station = GlobalData::instance()->getStoreData(planeStation);
        showTopTip("giftbox_materail_no_parent", station ? station->getName() : "");
    }
    else if (parent)
        showTopTip("giftbox_materail_no_parent", getName(parent));
    else
        showTopTip("material_cannot_use_more", gift.getName());
}

// A sprinkler needs a finished well first, then a count on this farm below the total: with 4 of 5
// it goes to the map, with 5 of 5 the player is told that there are enough.
void CGiftBoxLayerImp::useSprinkler(StoreData& gift)
{
    const PlayerData& player = *GlobalData::instance()->getPlayerData();
    const int farm = currentScene();
    if (CGameMapHelper::waterwellIsNotExistOrUnderContruction())
        showTopTip("giftbox_materail_no_parent", getName(gift.getIntValue("parent_id")));
    else if (player.getsprinklersCount(farm) < player.gettotalSprinklersCount())
        gifts().useToGrandById(gift.getId());
    else
        CGameMapHelper::showTopTipMessage(localized("sprinklers_enough"));
}

void CGiftBoxLayerImp::onUseToGearORFriendTreeConfirmed(const std::string& id, AreaBase* target)
{
    const StoreData* const gift = gifts().getGift(id);
    if (!gift)
        return;
    // The kind decides who gets the gift. On false only the pressed cell is refreshed and the list
    // isn't reloaded. On true the cells may have changed, and closeWhenEmpty() comes last because
    // it can close the window.
    const bool isUsedUp = gift->getKind() == "friend_tree_exp" ? gifts().useGiftToFriendTree(id, target, m_owner)
                                                               : gifts().useGiftToMachine(id, target, m_owner);
    if (!isUsedUp)
        return refreshPendingCell();
    reloadGiftTable(false);
    closeWhenEmpty();
}
