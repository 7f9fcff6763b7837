/*
 * Gives the player what a used gift brings and reports the result as a GiftOutcome.
 * applyGiftEffect() packs the gift, count and panel into a Use, deals with farm aids, and then
 * lets the first fitting row of the effects table act. The rows add to GlobalData, call other
 * controllers or run Lua functions, and many show a tip. Power, rare seeds and clean tickets ask
 * isGiftRefused() before they change anything, and callers can ask it beforehand too.
 */
#include "Game/Goods/GiftBox/GiftEffects.h"

#include "Framework/Engine/CEngine.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/FilledText.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/AvatarUtil.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/GiftBox/GiftUtils.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Houses/Kitchen/KitchenController.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Objects/Machines/GearTokenDataManager.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Tip/TipUiUtils.h"
#include "Library/Util/NearestInt.h"

namespace
{
constexpr const char* petScript = "pet_system/controller.lua";

// Everything an effect may need in one parameter, so that all rows of the table share one
// signature. It refers to the caller's gift and lasts for one call only.
struct Use
{
    StoreData& gift;
    // getTotal() multiplies it in 64 bits: 100000 gifts of 50000 make 5000000000, more than a
    // 32-bit int holds, before nearestInt turns the product into an int.
    int count;
    engine::Node* panel;

    int getId() const { return gift.getId(); }
    /// The amount that all of them bring.
    int getTotal(const char* property) const { return nearestInt(int64_t{count} * gift.getIntValue(property)); }
};

GlobalData& data()
{
    return *GlobalData::instance();
}

void showNumberTip(const char* key, int number)
{
    showGiftTip(Zentik::getEngine()->getLocalizationManager()->getStringWithInt(key, number));
}

void showNameTip(const char* key, const StoreData& gift)
{
    showGiftTip(Zentik::getEngine()->getLocalizationManager()->getStringWithString(key, gift.getName().c_str()));
}

GiftOutcome useCurrency(Use& use)
{
    // What one gift holds times the count: 3 gifts with a quantity of 50 add 150. A kind that fits
    // none of the branches adds nothing and gives Local.
    const int amount = use.getTotal("quantity");
    const std::string kind = use.gift.getKind();
    if (kind == "rc")
    {
        data().addMoney(amount);
        showNumberTip("Giftbox_RC_got", amount);
    }
    else if (kind == "coins")
    {
        data().addGold(amount);
        showNumberTip("Giftbox_coins_got", amount);
    }
    else if (kind == "tc")
    {
        data().addTradeCurrency(amount);
        showNumberTip("Giftbox_tc_got", amount);
    }
    else
        return GiftOutcome::Local;
    return GiftOutcome::Saved;
}

GiftOutcome usePower(Use& use)
{
    // Also makes sure that there is kitchen data, which is used below without another check.
    if (isGiftRefused(use.gift, use.count))
        return GiftOutcome::Refused;
    const int power = use.getTotal("powerNum");
    showNumberTip("get_power_finished", power);
    data().getKitchenData()->addPower(power);
    return GiftOutcome::Saved;
}

GiftOutcome useTicket(Use& use)
{
    const int ticket = use.gift.getTicketId();
    const int tokens = use.getTotal("ticket_quantity");
    // The key is built from the token's name, so "abc" would look up "Giftbox_abc_got". A token
    // without a name gets no tip, but is still added.
    if (const std::string name = GlobalData::getTokenTypeStr(ticket); !name.empty())
        showNumberTip(("Giftbox_" + name + "_got").c_str(), tokens);
    data().changeTokenData(ticket, tokens);
    CGiftService::instance()->onUseTicket(use.panel, ticket);
    return GiftOutcome::Saved;
}

GiftOutcome useRareSeeds(Use& use)
{
    // Must come before the seeds are added, since the capacity is compared with the whole count:
    // either all of them are used or none.
    if (isGiftRefused(use.gift, use.count))
        return GiftOutcome::Refused;
    addRareSeeds(use.getId(), use.count);
    showGiftTip(Zentik::getFilledText("Giftbox_rare_seed_got", {std::to_string(use.count), use.gift.getName()}));
    return GiftOutcome::Saved;
}

GiftOutcome useCleanTickets(Use& use)
{
    if (isGiftRefused(use.gift, use.count))
        return GiftOutcome::Refused;
    // Here the count itself is the amount; no property of the gift multiplies it.
    data().addCleanTicket(use.count);
    return GiftOutcome::Saved;
}

GiftOutcome usePetFood(Use& use)
{
    CLuaHelper::Values answers;
    // The food's own id and the total amount go to the script along with the gift's id.
    CLuaHelper::executeGlobalFunction(petScript, "PetSystem_AddFood",
                                      {use.gift.getIntValue("foodID"), use.getTotal("foodNum"), use.getId()}, answers,
                                      1);
    showNameTip("super_pet_food_use", use.gift);
    return GiftOutcome::Saved;
}

GiftOutcome usePetEquipment(Use& use)
{
    // The script has to run first, because the object id it returns is part of the action saved
    // below.
    const int objectId = CLuaHelper::askInt(petScript, "PetSystem_AddPetEquip", {use.getId(), use.count, true});
    showNameTip("giftbox_use_pet_equips", use.gift);
    saveFarmAction(
        "use_gift",
        {{"id", std::to_string(use.getId())}, {"num", std::to_string(use.count)}, {"oid", std::to_string(objectId)}},
        use.getId());
    // Local, although the use was saved: this function has done that itself with the object id.
    return GiftOutcome::Local;
}

GiftOutcome useGearToken(Use& use)
{
    // Saved here under an action of its own, so the result is Local as with pet equipment.
    saveFarmAction("useGearToken", {{"id", std::to_string(use.getId())}}, use.getId());
    GearTokenDataManager::getInstance()->addToken(use.getId());
    return GiftOutcome::Local;
}

// The script both decides and acts. Its refusal is known only from this call, as isGiftRefused()
// doesn't cover fish.
GiftOutcome useAquariumFish(Use& use)
{
    return CLuaHelper::askBool("aquarium/controller.lua", "aquarium_tryToUseGiftFish", {use.getId(), use.count})
               ? GiftOutcome::Saved
               : GiftOutcome::Refused;
}

/// A null stands for any text. The first that fits decides.
struct Effect
{
    const char* type;
    const char* kind;
    // A plain function pointer, so the lambdas in the table can't capture anything and get all
    // they need from the Use.
    GiftOutcome (*apply)(Use&);
};

// For gifts that need nothing added here but still report Saved.
constexpr auto saveOnly = [](Use&) { return GiftOutcome::Saved; };
// For the rest of a type whose special kinds have rows of their own; nothing is added and the
// result is Local.
constexpr auto takeOnly = [](Use&) { return GiftOutcome::Local; };

// The order matters, as narrow rows must stand before wide ones. A gift of type "pet" and kind
// "ticket" stops at the pet ticket row and never reaches useTicket; with the two swapped it would
// be taken for a common ticket. Likewise the rows for "automation", "pet" and "resort" without a
// kind have to follow those with one, or they would catch everything of their type.
constexpr Effect effects[] = {
    {"giftcoin", nullptr,
     [](Use& use)
     {
         data().addGold(use.getTotal("coinNum"));
         showNumberTip("add_coins_finished", use.getTotal("coinNum"));
         return GiftOutcome::Saved;
     }},
    {"currency", nullptr, useCurrency},
    {"aquarium", nullptr, useAquariumFish},
    {nullptr, "operations",
     [](Use& use)
     {
         data().addOP(use.getTotal("op"));
         showNumberTip("buy_op_finished", use.getTotal("op"));
         return GiftOutcome::Saved;
     }},
    {nullptr, "gasoline",
     [](Use& use)
     {
         data().addGas(use.getTotal("gasNum"));
         showNumberTip("buy_gas_finished", use.getTotal("gasNum"));
         return GiftOutcome::Saved;
     }},
    {nullptr, "power", usePower},
    {"pet", "ticket",
     [](Use& use)
     {
         CLuaHelper::Values answers;
         CLuaHelper::executeGlobalFunction(petScript, "PetSystem_UseTicket", {use.getId(), use.count}, answers, 1);
         return GiftOutcome::Saved;
     }},
    {nullptr, "ticket", useTicket},
    {nullptr, "rare_seeds", useRareSeeds},
    {"avatar", nullptr,
     [](Use& use)
     {
         // Only the id is passed on; the count plays no part, and the same goes for avatar frames
         // below.
         AvatarUtil::getNewAvatar(use.getId());
         showGiftTip(Zentik::localized("avatar_get_from_giftbox"));
         return GiftOutcome::Saved;
     }},
    {"avatar_bolder", nullptr,
     [](Use& use)
     {
         AvatarUtil::getNewAvatarFrame(use.getId());
         showGiftTip(Zentik::localized("avatar_bolder_get_from_giftbox"));
         return GiftOutcome::Saved;
     }},
    {"stovebook", nullptr, saveOnly},
    {nullptr, "skill_book",
     [](Use& use)
     {
         LabBarnController::instance()->addItems(use.getId(), use.count, true);
         return GiftOutcome::Saved;
     }},
    {nullptr, "clean_ticket", useCleanTickets},
    {"automation", "super_pet_food", usePetFood},
    {"automation", "pet_food", usePetFood},
    {"automation", "fluid",
     [](Use& use)
     {
         data().addFluid(use.getTotal("fluid_num"));
         return GiftOutcome::Saved;
     }},
    {"automation", "tc",
     [](Use& use)
     {
         data().addTradeCurrency(use.getTotal("tc_num"));
         return GiftOutcome::Saved;
     }},
    {"automation", nullptr, takeOnly},
    {"pet", "component",
     [](Use& use)
     {
         // Nothing but the tip happens here; the outcome leaves the rest to the caller.
         showNameTip("giftbox_use_pethouse_components", use.gift);
         return GiftOutcome::Saved;
     }},
    {"pet", "equip", usePetEquipment},
    {"pet", nullptr, takeOnly},
    {"resort", "resort_skin",
     [](Use& use)
     {
         CLuaHelper::executeGlobalFunction("resort/controller.lua", "Resort_addGiftSkin", {use.getId(), use.count});
         showGiftTip(Zentik::localized("giftbox_use_resort_skin"));
         return GiftOutcome::Saved;
     }},
    {"resort", nullptr, takeOnly},
    {"building_skin", nullptr, saveOnly},
    {nullptr, "gear_token", useGearToken},
};
}

GiftOutcome applyGiftEffect(StoreData& gift, int count, engine::Node* panel)
{
    Use use{gift, count, panel};
    const std::string type = gift.getType();
    const std::string kind = gift.getKind();
    // Checked ahead of the table, because it needs a test that a row's plain text comparison can't
    // express. A special event gift that is no farm aid goes on to the table.
    if (type == "special_events" && GiftUtils::isFarmAid(kind))
        return data().addFarmAides(gift.getId(), count), GiftOutcome::Saved;
    for (const Effect& effect : effects)
        if ((!effect.type || type == effect.type) && (!effect.kind || kind == effect.kind))
            return effect.apply(use);
    // No row fits, so nothing has been changed or shown.
    return GiftOutcome::Local;
}

// Changes no amounts, but may show the player the reason, so each call that refuses can bring up
// another tip. Kinds other than power, rare seeds and clean tickets are never refused here.
bool isGiftRefused(const StoreData& gift, int count)
{
    if (gift.getKind() == "power")
    {
        // The unfinished kitchen counts only on the home farm. Elsewhere just the missing kitchen
        // data refuses the gift, and that without a message.
        if (isOnHomeFarm() && !controllers()->getKitchenController()->isKitchenComplete())
        {
            CGameMapHelper::showTopTipMessage(Zentik::localized("build_kitchen_first"));
            return true;
        }
        return !data().getKitchenData();
    }
    if (gift.getKind() == "rare_seeds")
    {
        // Reaching the limit exactly is allowed: a capacity of 5 accepts 5 seeds and refuses 6.
        if (getRareSeedsCapacity(gift.getId()) >= count)
            return false;
        showNameTip("Giftbox_rare_seed_reach_limit", gift);
        return true;
    }
    // Added in 64 bits so that a large count can't overflow. With 95 tickets and a maximum of 100,
    // 5 more pass and 6 are refused.
    if (gift.getKind() != "clean_ticket" || int64_t{data().getCleanTicket()} + count <= data().getMaxCleanTicketNum())
        return false;
    CGameMapHelper::showTopTipMessage(Zentik::localized("clean_ticket_max"));
    return true;
}

void showGiftTip(const char* text)
{
    // If no tip can be made, nothing is shown. The tip is added to the farm scene and not to the
    // gift panel, so it doesn't depend on that panel staying open.
    if (TipUiUtils* const tip = TipUiUtils::getTip(text))
        GameScene::sharedInstance()->addChild(tip, BIGGER_ZORDER);
}
