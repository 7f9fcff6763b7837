/*
 * Keeps the short-lived offers of the current player in two containers that have to agree: a map
 * with the terms of each offer, keyed by store id, and an array of marked ShopData for the shelf.
 * An activation fills both, hasPromotion drops ended and sold-out offers from both, and clear
 * empties both. Prices, pieces left and times are answered from the map alone. A purchase is sent
 * to the server by one call and counted here by another, so neither does the other's work. Spent
 * resources are passed on to a Lua script, and the binding at the end lets scripts drive most of
 * this.
 */
#include "Game/Offers/Promotion/LimitPromotionController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Barn/ShopData.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/Lasting.h"

#include <algorithm>
#include <limits>

namespace
{
// Set on the ShopData made for an offer and read back by isOfferItself, so both have to use the
// same key.
constexpr const char* offerMark = "limit_promotion";
constexpr const char* lastLookKey = "limit_store_last_trigger_red_point_time";

// The terms and bought counts belong to one player and mustn't reach the next one.
const OnPlayerChange forgetOffers([] { LimitPromotionController::getInstance()->clear(); });
}

LimitPromotionController::LimitPromotionController() : m_items(engine::Array::create())
{
    // The signal's amount is received but not used; see onPowerDeducted.
    getApp()->getEventCenter()->sigKitchenPowerDeducted.connect(this, &LimitPromotionController::onPowerDeducted);
}

// Defaulted here rather than in the header, which only forward-declares engine::Array, the type
// m_items refers to.
LimitPromotionController::~LimitPromotionController() = default;

LimitPromotionController* LimitPromotionController::getInstance()
{
    static Zentik::Lasting<LimitPromotionController> one;
    return one.get();
}

// Offers

void LimitPromotionController::onItemActived(int storeId, int triggerTime, int endTime, const char* currencyKey,
                                             int price, int boughtCount, int purchaseLimit)
{
    // An unknown store id is ignored, and so is one that is already held: a second activation
    // changes neither the times, the price nor the bought count. Only clear or hasPromotion makes
    // room for new terms.
    StoreData* const item = GlobalData::instance()->getStoreData(storeId);
    if (!item || hasItem(storeId))
        return;
    // The mark goes on this new object and not on the StoreData it is made from, which is how
    // isOfferItself tells the offer's own shelf entry from the item elsewhere.
    const auto offered = engine::Ref<ShopData>::adopt(new ShopData(item));
    offered->setBoolValue(offerMark, true);
    m_items->addObject(offered);
    // A std::string can't be made from a null pointer, so a missing key is kept as an empty one.
    m_offers[storeId] = {triggerTime, endTime, currencyKey ? currencyKey : "", price, boughtCount, purchaseLimit};
    // Offers can arrive while there is no farm or HUD. They are stored all the same, and only the
    // refresh of the shop is left out.
    GameScene* const farm = GameScene::sharedInstance();
    if (HUDLayer* const hud = farm ? farm->getHUDLayer2() : nullptr)
        hud->onFreshInMysteryShop("", false);
}

void LimitPromotionController::clear()
{
    m_offers.clear();
    // The array is emptied, not replaced, so a pointer from getPromtotion still refers to the
    // array in use.
    m_items->removeAll();
}

bool LimitPromotionController::hasPromotion()
{
    // Runs backwards because removing an element shifts those after it. With three items, removing
    // index 1 moves the last one to 1, and that one was looked at already.
    for (int i = m_items->count() - 1; i >= 0; --i)
    {
        const auto found = m_offers.find(static_cast<ShopData*>(m_items->objectAtIndex(i))->getId());
        if (found == m_offers.end())
            continue;
        // Either reason is enough to drop an offer: its time has ended or its limit is reached.
        if (!isOver(found->first) && !found->second.isSoldOut())
            continue;
        // The map entry and the shelf item go together, otherwise hasItem and the shelf would
        // disagree.
        m_offers.erase(found);
        m_items->removeAt(i);
    }
    return m_items->count() > 0;
}

bool LimitPromotionController::isOver(int storeId) const
{
    const auto found = m_offers.find(storeId);
    // The end time itself is already over: with an end of 1000 the offer runs at 999 and has ended
    // at 1000. An unknown id gives false, so false alone doesn't prove that there is an offer.
    return found != m_offers.end() && getServerSeconds() >= found->second.endTime;
}

int LimitPromotionController::getPiecesLeft(int storeId) const
{
    const auto found = m_offers.find(storeId);
    if (found == m_offers.end() || isOver(storeId))
        return 0;
    const DeductStatus& offer = found->second;
    // With a limit of 5 and 3 bought, 2 are left; with 7 bought it is 0, not -2. Without a limit
    // the largest int stands for "as many as you like", which lets boughtPieces take its minimum
    // without a special case.
    return offer.purchaseLimit > 0 ? std::max(0, offer.purchaseLimit - offer.boughtCount)
                                   : std::numeric_limits<int>::max();
}

bool LimitPromotionController::isOfferItself(const StoreData& item)
{
    return item.getBoolValue(offerMark);
}

bool LimitPromotionController::getItemGotAndLimit(int storeId, int& bought, int& limit)
{
    // Ended and sold-out offers still answer until they are dropped. When false is returned, both
    // outputs keep their old values.
    const auto found = m_offers.find(storeId);
    if (found == m_offers.end())
        return false;
    bought = found->second.boughtCount;
    limit = found->second.purchaseLimit;
    return true;
}

bool LimitPromotionController::getItemPriceAndType(int storeId, int& price, USER_PROPERTY_TYPE& type)
{
    // Covers unknown, ended and sold-out offers at once, so the at() below always finds its entry.
    if (getPiecesLeft(storeId) == 0)
        return false;
    const DeductStatus& offer = m_offers.at(storeId);
    price = offer.price;
    type = getUserPropertyTypeByKey(offer.currencyKey.c_str());
    return true;
}

bool LimitPromotionController::getItemTimeLeft(int& seconds)
{
    if (m_offers.empty())
        return false;
    // The map is sorted by store id, so this is the time of the offer with the lowest id. It is
    // zero or negative for one that has ended but hasn't been dropped yet.
    seconds = static_cast<int>(m_offers.begin()->second.endTime - getServerSeconds());
    return true;
}

// Buying

void LimitPromotionController::requestbuyItem(int storeId)
{
    // Only sends the request, with the id as text. The bought count stays as it is until bought or
    // boughtPieces is called.
    const auto parameters = engine::Ref<engine::Dictionary>::adopt(new engine::Dictionary);
    parameters->setObject(engine::String::create(std::to_string(storeId)), "giftId");
    saveFarmAction("buyLimitGift", parameters);
}

// Counts only the pieces that the offer still covered: 3 bought with 2 left adds 2. For an unknown
// or ended offer the minimum is 0 and the body is skipped, so operator[] never creates an empty
// entry.
void LimitPromotionController::boughtPieces(int storeId, int pieces)
{
    // The others were bought at the usual price.
    if (const int offered = std::min(pieces, getPiecesLeft(storeId)))
        m_offers[storeId].boughtCount += offered;
}

// What the player hasn't looked at yet

bool LimitPromotionController::ifNeedRedPoint()
{
    int latest = 0;
    for (const auto& [id, offer] : m_offers)
        latest = std::max(latest, offer.triggerTime);
    // The comparison includes equality, so an offer triggered in the very second of the last look
    // still counts as new.
    return latest >= ServerStoredData::instance()->getIntegerForKey(lastLookKey, 0);
}

void LimitPromotionController::releaseRedPoint()
{
    // Moves the mark to now, so offers with an earlier trigger time no longer raise the red point.
    ServerStoredData::instance()->setIntegerForKey(lastLookKey, static_cast<int>(getServerSeconds()));
}

// What the player runs short of

void LimitPromotionController::onResourceDeducted(const char* resource, int amount)
{
    // Scripts reach this through the binding, and kitchen power comes in through onPowerDeducted.
    // What follows from it is up to the script.
    CLuaHelper::executeGlobalFunction("discountdata/limitPromotionController.lua",
                                      "LimitPromotionController_onResourceDeducted", {resource, amount});
}

void LimitPromotionController::onPowerDeducted(int)
{
    // Passes the power the kitchen has now, not the amount that was taken.
    onResourceDeducted("power", GlobalData::instance()->getKitchenData()->getPower());
}

// Runs during static initialization. The quoted names are what scripts call, so their spelling has
// to stay even if a C++ method is renamed.
static const auto binding = engine::ScriptClass<LimitPromotionController>("Game", "LimitPromotionController")
                                .function("getInstance", &LimitPromotionController::getInstance)
                                .method("onItemActived", &LimitPromotionController::onItemActived)
                                .method("hasPromotion", &LimitPromotionController::hasPromotion)
                                .method("hasItem", &LimitPromotionController::hasItem)
                                .method("requestbuyItem", &LimitPromotionController::requestbuyItem)
                                .method("bought", &LimitPromotionController::bought)
                                .method("ifNeedRedPoint", &LimitPromotionController::ifNeedRedPoint)
                                .method("releaseRedPoint", &LimitPromotionController::releaseRedPoint)
                                .method("reigsterDeductHandler", &LimitPromotionController::reigsterDeductHandler)
                                .method("onResourceDeducted", &LimitPromotionController::onResourceDeducted);
