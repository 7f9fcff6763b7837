/*
 * Runs the kitchen's rules on top of the shared config and data: regaining power, cooking, buying,
 * searching recipes, and a stack of recipes left behind for another. A scheduler tick regains
 * power from the server time that has passed, and the tick is stopped once the limit is reached.
 * Cooking is split into canCook, which only tests, and cook, which takes and gives without
 * testing, so callers have to ask first. Goods are handed over only after payment has succeeded.
 * The last part exposes all this to scripts.
 */
#include "Game/Houses/Kitchen/KitchenController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Player.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Houses/Kitchen/Cookbook.h"
#include "Game/Houses/Kitchen/KitchenConfig.h"
#include "Game/Houses/Kitchen/KitchenData.h"
#include "Game/Houses/Kitchen/KitchenPanels.h"
#include "Game/Houses/Kitchen/KitchenUtil.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Debugging/Logging.h"

#include <algorithm>
#include <map>
#include <tuple>

namespace
{
GlobalData& session()
{
    return *GlobalData::instance();
}

BarnController& barn()
{
    return *controllers()->getBarnController();
}

// Sends one action to the server with a single parameter, the cookbook's id as a string. The key
// is passed in because the actions use different ones: "cook_id" for cooking, "cookid" for
// favourites.
void save(const char* method, const char* key, int cookbookId, int countedItem)
{
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::String::create(std::to_string(cookbookId)), key);
    saveFarmAction(method, parameters, countedItem);
}
}

KitchenController::KitchenController()
{
    m_keyPrefix = "recentlySearchedCookbookKeywords_";
    // The tick runs from construction on, so the director and its scheduler have to exist by then.
    startUpdatePower();
}

// Power

void KitchenController::startUpdatePower()
{
    engine::Director::instance()->getScheduler()->schedule({this, &KitchenController::onPowerTick},
                                                           static_cast<float>(getPowerUpdatingInterval()));
}

void KitchenController::stopUpdatePower()
{
    // Object and method must be the same pair as in startUpdatePower, as they identify the tick to
    // remove.
    engine::Director::instance()->getScheduler()->unschedule({this, &KitchenController::onPowerTick});
}

// Works out the gain from the time that has passed and not from the number of ticks, so late or
// missed ticks lose nothing. Calling it more often than needed does no harm either, because
// nothing is granted before a full interval is over.
void KitchenController::updatePower(bool force)
{
    const KitchenData& data = kitchen::data();
    const int power = data.getPower();
    const int limit = kitchen::config().getPowerLimit();
    if (power < limit)
    {
        // VIP levels may shorten the wait to nothing.
        const int interval = std::max(1, kitchen::config().getPowerIncInterval());
        const int64_t start = data.getLastRecoverTime();
        // The cast drops the unfinished step: 150 seconds at an interval of 60 are 2.5, so 2
        // steps. A server time before the start gives no positive number of steps and thus no
        // gain.
        const auto steps =
            static_cast<int64_t>((QMGameStateController::getServerTime() - static_cast<double>(start)) / interval);
        // Never more than what is missing: 100 steps of 1 with power 5 and limit 10 give 5. The
        // product is 64 bits wide, so a long absence does not overflow before the cap applies.
        const int64_t gain = std::min<int64_t>(steps * kitchen::config().getPowerIncrement(), limit - power);
        if (gain >= 1)
        {
            // Moves on by whole steps only. With start 1000, time 1150 and interval 60 it becomes
            // 1120, and the 30 seconds already waited count towards the next step. Using the
            // present time instead would lose them.
            const int64_t recovered = start + steps * interval;
            session().addKitchenPower(static_cast<int>(gain), recovered, false);
            getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogInfo, LogCategory::Kitchen,
                                                         "Kitchen power updated. power=%d:last_recover_time=%ld", power,
                                                         static_cast<long>(recovered));
        }
    }
    // The value of power is from before the gain, so the update that reaches the limit is
    // announced too. Below the limit the signal goes out even without a gain; at the limit only
    // when forced.
    if (power < limit || force)
        getApp()->getEventCenter()->sigKitchenPowerUpdated();
    // Asks the data again, because the gain above may just have filled the power. At the limit
    // there is nothing left to regain.
    if (data.getPower() >= kitchen::config().getPowerLimit())
        stopUpdatePower();
}

// Cooking

KitchenErrorCode KitchenController::canCook(const Cookbook* cookbook)
{
    // Changes nothing. The first obstacle decides the answer, in the order level, tool, power,
    // materials: a player who lacks both the level and the power is told about the level.
    const KitchenData& data = kitchen::data();
    if (player().getLevel() < cookbook->getUnlockLevel())
        return kKitchenErrorFarmLevel;
    // One piece of the tool is enough, and cook does not use it up.
    if (cookbook->getUtensil() > 0 && !data.hasUtensil(cookbook->getUtensil(), 1))
        return kKitchenErrorNoUtensil;
    if (data.getPower() < cookbook->getPower())
        return kKitchenErrorInsufficientPower;
    return isMaterialAvailable(cookbook) ? kKitchenSuccess : kKitchenErrorNoMaterial;
}

bool KitchenController::isMaterialAvailable(const Cookbook* cookbook)
{
    // The same item may be needed twice.
    std::map<int, int> needed;
    // Adds up the quantities for each item first. A recipe with 2 and 3 of one item needs 5; with
    // 4 in the barn each entry alone would pass, but the sum rightly fails.
    for (const CookMaterial& material : cookbook->getMaterials())
        needed[material.itemId] += material.quantity;
    return std::ranges::all_of(needed, [this](const auto& each) { return getMaterialNum(each.first) >= each.second; });
}

int KitchenController::getMaterialNum(int itemId)
{
    const ProduceData* const goods = barn().getProductData(itemId);
    // An item without an entry in the barn counts as 0.
    return goods ? goods->getNum() : 0;
}

// Takes materials and power, puts one dish into the barn, saves the action and grants the
// experience. Nothing is tested here, so canCook has to have succeeded just before.
void KitchenController::cook(const Cookbook* cookbook)
{
    int used[Cookbook::kMaterialCount] = {};
    int left[Cookbook::kMaterialCount] = {};
    // Used and left amounts are gathered for the log line at the end. A recipe with fewer than two
    // materials leaves zeros in its place.
    for (int i = 0; i < Cookbook::kMaterialCount; ++i)
        if (const CookMaterial* const material = cookbook->getMaterialByIndex(i))
        {
            used[i] = material->quantity;
            left[i] = barn().deductProductFromStore(material->itemId, material->quantity);
        }
    const int power = cookbook->getPower();
    // A recipe without a power cost skips the deduction and just reads the present power for the
    // log.
    const int powerLeft = power ? session().deductKitchenPower(power) : kitchen::data().getPower();
    barn().addProductToStore(cookbook->getProduct(), 1);
    saveKitchenCookState(cookbook->getId());
    if (cookbook->getExp() >= 1)
        session().addExperience(cookbook->getExp());
    getApp()->getDefaultLogger()->writeFormatLog(
        Zentik::LogInfo, LogCategory::Kitchen,
        "Kitchen.Cook: cookbook=%d,item1_used=%d,item1_left=%d,item2_used=%d,item2_left=%d,power_used=%d,power_left=%d",
        cookbook->getId(), used[0], left[0], used[1], left[1], power, powerLeft);
}

void KitchenController::saveKitchenCookState(int cookbookId)
{
    // The id goes out twice, as the parameter and as the counted item. For recipes read from the
    // server data it is also the id of the dish.
    save("cook", "cook_id", cookbookId, cookbookId);
}

// Buying

PayMethod KitchenController::getPrice(int itemId, bool isUtensil)
{
    // Takes the shop's price but switches to the item's coin price when the shop asks for one
    // particular currency: trade currency for a tool, RC for a material. An item without store
    // data keeps the shop's price.
    const PayMethod price = controllers()->getShopController()->getItemPrice(itemId);
    const StoreData* const item = session().getStoreData(itemId);
    if (item && price.currency == (isUtensil ? kPropertyTradeCurrency : kPropertyRc))
        return getPriceToPay({kPropertyCoins, item->getPrice()});
    return price;
}

// Buys the given number of pieces and puts them where they belong: tools into the kitchen,
// materials into the barn. The cost is set before the payment, so the caller can read it after a
// failure as well.
KitchenErrorCode KitchenController::buyItemByRCorCoin(int itemId, int count, bool isUtensil, int& cost)
{
    PayMethod price = getPrice(itemId, isUtensil);
    // Turns the unit price into the total, for both the payment and the caller: 3 pieces at 20
    // give 60.
    cost = price.price *= count;
    // A total below 1 ends here with success, before anything is paid or added.
    if (cost < 1)
        return kKitchenSuccess;
    // When the payment fails, nothing has been handed over yet, so there is nothing to undo. The
    // currency that was asked for picks the error code.
    if (!controllers()->getShopController()->payForItem(itemId, price))
        return price.currency == kPropertyRc              ? kKitchenErrorInsufficientRC
               : price.currency == kPropertyTradeCurrency ? kKitchenErrorInsufficientTC
                                                          : kKitchenErrorInsufficientCoins;
    if (isUtensil)
        session().addUtensilToKitchen(itemId, count);
    else
        barn().addProductToStore(itemId, count);
    // Called for tools as well as materials; the flag is true for every currency but coins.
    barn().buyItemFromShopByRCorCoin(itemId, count, price.currency != kPropertyCoins, "Kitchen");
    return kKitchenSuccess;
}

// Asks for the price as a material, where an RC price has been replaced by coins. What passes is
// therefore a positive price in trade currency.
bool KitchenController::materialCanBuy(int itemId)
{
    const auto [price, currency] = getPrice(itemId, false);
    return currency == kPropertyTradeCurrency && price > 0;
}

bool KitchenController::canMakeCookbookByRC(const Cookbook* cookbook)
{
    // Looks at the prices alone, not at what the barn already holds; one material that cannot be
    // bought this way is enough for false.
    return std::ranges::all_of(cookbook->getMaterials(),
                               [this](const CookMaterial& material) { return materialCanBuy(material.itemId); });
}

// Cookbooks

void KitchenController::requestLikeCookbook(int cookbookId, bool like)
{
    // Only sends the request. The list of favourites in the config is not changed here.
    save(like ? "addKitchenFavorite" : "reomoveKitchenFavorite", "cookid", cookbookId, 0);
}

// True means that a search took place, not that it found something. Hits are appended to result
// without clearing it, so the caller should pass an empty vector.
bool KitchenController::searchCookBook(const std::string& key, std::vector<int>& result, bool favouritesOnly)
{
    const std::string word = GameUtil::preprocessKeyWord(key);
    // A key with nothing left after preprocessing ends the search; the current key and the recent
    // searches stay as they were.
    if (word.empty())
        return false;
    for (int i = 0; i < KitchenUtil::getCookbookCount(favouritesOnly); ++i)
    {
        const Cookbook* const cookbook = KitchenUtil::getcookbookByIndex(i, favouritesOnly);
        if (KitchenUtil::isMatchedCookBook(cookbook, word))
            result.push_back(cookbook->getId());
    }
    // A search through all recipes is remembered only if there are results, one among the
    // favourites in any case. The preprocessed word is stored, not what was typed.
    if (!result.empty() || favouritesOnly)
        addToRecentSearchList(word);
    setCurrSearchKey(word);
    return true;
}

// Recipes left behind

void KitchenController::pushCookStack(int cookbookId, int count)
{
    // The newest entry is at the back, and the methods below look at that one only.
    m_cookStack.push_back({cookbookId, count});
}

void KitchenController::popCookStack()
{
    if (!m_cookStack.empty())
        m_cookStack.pop_back();
}

int KitchenController::preCookbook()
{
    // -1 cannot be mistaken for a recipe, since ids read from the server data start at 1.
    return m_cookStack.empty() ? -1 : m_cookStack.back().m_nCookbookId;
}

// Counts one piece off the newest entry and tells whether it is done. An entry with 2 gives false,
// then true. It stays on the stack until popCookStack is called; an empty stack gives false.
bool KitchenController::decreaseInCookStack()
{
    return !m_cookStack.empty() && --m_cookStack.back().m_nNum <= 0;
}

namespace
{
const auto record = engine::ScriptClass<KitchenController::CraftRecord>("Game", "KitchenController::CraftRecord")
                        .field("m_nCookbookId", &KitchenController::CraftRecord::m_nCookbookId)
                        .field("m_nNum", &KitchenController::CraftRecord::m_nNum);

const auto results = engine::ScriptGlobals("Game")
                         .constant("kOpenKitchenCookingLayer", kOpenKitchenCookingLayer)
                         .constant("kOpenKitchenCookbookLayer", kOpenKitchenCookbookLayer)
                         .constant("kOpenKitchenWithoutKitchen", kOpenKitchenWithoutKitchen)
                         .constant("kOpenKitchenIncompleteKitchen", kOpenKitchenIncompleteKitchen)
                         .constant("kOpenKitchenLowLevelHaveKitchen", kOpenKitchenLowLevelHaveKitchen)
                         .constant("kOpenKitchenFatalError", kOpenKitchenFatalError);

/// Scripts get the cost as the second result.
std::tuple<int, int> buyForScript(KitchenController& kitchen, int itemId, int count, bool isUtensil, int)
{
    // A script cannot pass the cost by reference, so it travels back beside the code. The last
    // parameter is not used.
    int cost = 0;
    const KitchenErrorCode code = kitchen.buyItemByRCorCoin(itemId, count, isUtensil, cost);
    return {code, cost};
}

/// For scripts, which may have asked for an unknown cookbook: nil is their error.
template <auto function> auto withCookbook(KitchenController& kitchen, const Cookbook& cookbook)
{
    // The methods wrapped here read through the pointer without a null check, and taking a
    // reference keeps null away from them.
    return (kitchen.*function)(&cookbook);
}

// Methods that take a cookbook are bound through withCookbook, and buying through buyForScript.
// getCookStack hands out a copy, so scripts change the real stack only through the push, pop,
// decrease and clear methods.
const auto binding = engine::ScriptClass<KitchenController, engine::Object>("Game", "KitchenController")
                         .method("getPowerUpdatingInterval", &KitchenController::getPowerUpdatingInterval)
                         .method("updatePower", &KitchenController::updatePower)
                         .method("canCook", &withCookbook<&KitchenController::canCook>)
                         .method("cook", &withCookbook<&KitchenController::cook>)
                         .method("buyItemByRCorCoin", &buyForScript, 0)
                         .method("materialCanBuy", &KitchenController::materialCanBuy)
                         .method("canMakeCookbookByRC", &withCookbook<&KitchenController::canMakeCookbookByRC>)
                         .method("getMaterialNum", &KitchenController::getMaterialNum)
                         .method("isMaterialAvailable", &withCookbook<&KitchenController::isMaterialAvailable>)
                         .method("needReopenKitchen", &KitchenController::needReopenKitchen)
                         .method("setKitchenReopen", &KitchenController::setKitchenReopen)
                         .method("setCloseReturnLayer", &KitchenController::setCloseReturnLayer)
                         .method("getCloseReturnLayer", &KitchenController::getCloseReturnLayer)
                         .method("setCloseReturnHandler", &KitchenController::setCloseReturnHandler)
                         .method("lastCookbook", &KitchenController::lastCookbook)
                         .method("setLastCookbook", &KitchenController::setLastCookbook)
                         .method("setCurCookBookPage", &KitchenController::setCurCookBookPage)
                         .method("getCurCookBookPage", &KitchenController::getCurCookBookPage)
                         .method("kitchenCraftPressed", &KitchenController::kitchenCraftPressed)
                         .method("checkIfNeedOpenKitchen", &KitchenController::checkIfNeedOpenKitchen)
                         .method("openKitchen", &KitchenController::openKitchen)
                         .method("clearCookStack", &KitchenController::clearCookStack)
                         .method("pushCookStack", &KitchenController::pushCookStack)
                         .method("popCookStack", &KitchenController::popCookStack)
                         .method("preCookbook", &KitchenController::preCookbook)
                         .method("decreaseInCookStack", &KitchenController::decreaseInCookStack)
                         .method("getCookStack", [](KitchenController& kitchen)
                                 { return std::vector<KitchenController::CraftRecord>(kitchen.getCookStack()); })
                         .method("isKitchenComplete", &KitchenController::isKitchenComplete)
                         .method("saveKitchenCookState", &KitchenController::saveKitchenCookState);
}
