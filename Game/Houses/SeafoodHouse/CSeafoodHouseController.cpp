/*
 * Runs the seafood house: a queue in which fish from the barn turn into products. Recipes, prices
 * and running fish are loaded through the add methods. tryStartProcessingSeafood checks a request,
 * then startProcessingSeafood takes the fish, draws its products and reports them. Once the time
 * is over or has been paid for, collect removes the fish from the queue, credits the drawn
 * products and reports again. The scripts' panel works on the same queue through the functions at
 * the end, which name a fish by its key.
 */
#include "Game/Houses/SeafoodHouse/CSeafoodHouseController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/Random.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Houses/SeafoodHouse/SeafoodHouse.h"
#include "Game/Objects/AreaData.h"
#include "Game/Progress/Awards/CAchievementController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Debugging/Logging.h"
#include "Library/Util/Md5.h"

#include <algorithm>
#include <cstdlib>
#include <tuple>

namespace
{
// Memory set aside at the start, not a limit; the slot numbers decide how many fish fit.
constexpr size_t queueRoom = 6;
constexpr const char* script = "seafood/controller.lua";

// gotoSeafoodHouse returns these to the scripts as plain numbers from 0 to 3, so their order must
// stay.
enum Availability
{
    HouseReady,
    HouseUnknown,
    HouseMissing,
    HouseUnderConstruction
};

// Reaches the scripts as a number from 0 to 5 through tryStartProcessingSeafood, so the order must
// stay here too.
enum StartResult
{
    Started,
    NoSeafood,
    NoFish,
    FullWithFinished,
    FullUntilUpgrade,
    Full
};

BarnController* barn()
{
    return controllers()->getBarnController();
}

bool isDrawn(int percent)
{
    // The remainder lies between 0 and 99: 30 percent wins with 0 to 29. A chance of 0 never wins,
    // one of 100 always does.
    return static_cast<int>(engine::Random::next() % 100) < percent;
}

/// How many of a product the fish gives. A product that is both usual and rare counts as the usual one.
int countOf(const CSeafoodConfig& config, int productId, bool& isRare)
{
    if (productId == config.getBasicProductId())
        return config.getBasicProductNum();
    if (productId != config.getRareProduct1Id() && productId != config.getRareProduct2Id())
        return 0;
    // Set but never cleared here, so that one flag can gather the answer over several products.
    isRare = true;
    return productId == config.getRareProduct1Id() ? config.getRareProduct1Num() : config.getRareProduct2Num();
}

// Pays out the products drawn at the start, with the quantities that the recipe has now.
void creditProducts(const CSeafoodConfig& config, const std::vector<int>& products)
{
    bool isRare = false;
    for (const int id : products)
    {
        const StoreData* const item = GlobalData::instance()->getStoreData(id);
        // A product that the store doesn't know is left out, and the others are still credited.
        if (!item)
            continue;
        const int count = countOf(config, id, isRare);
        const std::string type = item->getType();
        // The barn takes goods of these two types; everything else becomes a gift.
        if (type == "products" || type == "fishing")
            barn()->addProductToStore(id, count);
        else
            CGiftService::instance()->addGift(id, count, false, "seafood_house_reward");
    }
    // Once for a fish, even if both rare products came.
    if (isRare)
        controllers()->getAchievementController()->onAchievementUpdate({"seaFoodGet", "bonus_reward_times", 1});
}

// Tells the server of the new fish, including the products already drawn, as the draw takes place
// here.
void saveStart(CSeafoodProcessingState& state)
{
    std::string products;
    for (const int id : state.getProducts())
        products += (products.empty() ? "" : ",") + std::to_string(id);
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(engine::String::create(std::to_string(state.getProcessedSeafoodId())), "fish_id");
    // The same key is sent on collection and ties the two reports together.
    parameters->setObject(state.getProcessingStateId(), "unique_key");
    parameters->setObject(engine::String::create(products), "products");
    saveFarmAction("seaFoodProduce", parameters, state.getProcessedSeafoodId());
}

// Reports a collected fish; rc is what was paid to finish it early, 0 if nothing was.
void saveCollection(CSeafoodProcessingState& state, int rc)
{
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(state.getProcessingStateId(), "unique_key");
    parameters->setObject(engine::String::create(std::to_string(rc)), "rc_cost");
    saveFarmAction("seaFoodGet", parameters);

    controllers()->getAchievementController()->onAchievementUpdate(
        {"seaFoodGetFromMaterial", std::to_string(state.getProcessedSeafoodId()), 1});
    // One event for each product drawn, however many pieces it brought.
    for (const int id : state.getProducts())
        getApp()->getEventCenter()->sigGameEvent({"seaFoodGet", std::to_string(id), 1});
}
}

CSeafoodHouseController::CSeafoodHouseController()
{
    m_states.reserve(queueRoom);
}

CSeafoodHouseController::~CSeafoodHouseController() = default;

engine::String* CSeafoodHouseController::getSelectedStateId() const
{
    return m_selectedStateId;
}

void CSeafoodHouseController::setSelectedStateId(engine::String* value)
{
    m_selectedStateId = value;
}

// What the server says

void CSeafoodHouseController::clearSeafoodData()
{
    m_fastProcessCosts.clear();
    m_configs.clear();
    m_states.clear();
    m_selectedSeafoodId = 0;
    m_selectedStateId = nullptr;
    m_designatedSeafoodProduct = 0;
}

void CSeafoodHouseController::addFastProcessCost(int threshold, int cost)
{
    // Negative thresholds and costs below 1 are ignored. A threshold that comes twice keeps the
    // later cost.
    if (threshold >= 0 && cost > 0)
        m_fastProcessCosts[threshold] = cost;
}

void CSeafoodHouseController::addSeafoodConfig(int id, const CSeafoodConfig& config)
{
    m_configs[id] = config;
}

void CSeafoodHouseController::addProcessingState(const CSeafoodProcessingState& state)
{
    // What exceeds the largest possible queue is dropped, so the maximum has to be set before the
    // states are added.
    if (static_cast<int>(m_states.size()) < m_seafoodQueueMaxSlotNum)
        m_states.push_back(state);
}

CSeafoodConfig* CSeafoodHouseController::getSeafoodConfig(int fishId)
{
    // Null for an id without a recipe, which is also how the code tells fish from other goods.
    const auto found = m_configs.find(fishId);
    return found == m_configs.end() ? nullptr : &found->second;
}

int CSeafoodHouseController::getFastProducePrice(int value)
{
    // Finds the largest threshold not above the value. With costs 1 from 0, 5 from 600 and 20 from
    // 3600, a value of 700 has 3600 above it and so takes the 5. Below the smallest threshold, or
    // without any, the price is 0.
    const auto above = m_fastProcessCosts.upper_bound(value);
    return above == m_fastProcessCosts.begin() ? 0 : getGemsToPay(std::prev(above)->second);
}

// The queue

std::vector<CSeafoodProcessingState>& CSeafoodHouseController::getProcessingStateVec()
{
    // Sorts the queue itself, not a copy. Pointers and references to states taken earlier may name
    // another fish afterwards; the key still finds the right one.
    std::sort(m_states.begin(), m_states.end(), SeafoodStateCmp());
    return m_states;
}

void CSeafoodHouseController::removeProcessingState(engine::String* id)
{
    if (!id)
        return;
    const auto found = std::find_if(m_states.begin(), m_states.end(),
                                    [&](const CSeafoodProcessingState& state)
                                    {
                                        const engine::String* const other = state.getProcessingStateId();
                                        // Compares the text, since the same key may come in
                                        // another String object. States without a key are never
                                        // matched.
                                        return other && other->text() == id->text();
                                    });
    if (found != m_states.end())
        m_states.erase(found);
}

int CSeafoodHouseController::getFinishedProcessingStateNum()
{
    // Finished fish count here for as long as they are not collected, and they hold their slots
    // that long.
    return static_cast<int>(std::count_if(m_states.begin(), m_states.end(),
                                          [](const CSeafoodProcessingState& state) { return state.hasFinished(); }));
}

engine::String* CSeafoodHouseController::generateProcessingid(int fishId)
{
    // Fish that start in the same millisecond differ by the counter.
    ++m_lastProcessingId;
    // Fish 12 at millisecond count 345678 with counter 7 gives the MD5 of "12_345678_7".
    return engine::String::create(Zentik::md5Hex(std::to_string(fishId) + "_" +
                                                 std::to_string(QMUtils::getMilliCount()) + "_" +
                                                 std::to_string(m_lastProcessingId)));
}

void CSeafoodHouseController::getAvailableSeafoodVector(std::vector<int>& fishIds)
{
    const engine::Dictionary* const goods = barn()->getProductDict();
    if (!goods)
        return;
    // What the caller already had in the vector stays in front and unsorted.
    const auto known = static_cast<std::ptrdiff_t>(fishIds.size());
    // The barn's keys are item numbers as text. Goods without a recipe are no fish for this house
    // and are passed over.
    for (const auto& [key, good] : *goods)
        if (const int id = std::atoi(key.c_str()); getSeafoodConfig(id))
            fishIds.push_back(id);
    // The recipes can be used without a null check, as just ids with one were added. Fish of equal
    // position keep their order from the barn.
    std::stable_sort(fishIds.begin() + known, fishIds.end(),
                     [&](int a, int b) { return getSeafoodConfig(a)->getPos() > getSeafoodConfig(b)->getPos(); });
}

// Checks in a fixed order and returns the first obstacle; nothing has changed unless the answer is
// Started.
int CSeafoodHouseController::tryStartProcessingSeafood(int fishId)
{
    if (!getSeafoodConfig(fishId))
        return NoSeafood;
    if (barn()->getProductCount(fishId) < 1)
        return NoFish;
    // Compared with the slots open now, not with the maximum that addProcessingState goes by.
    if (static_cast<int>(m_states.size()) >= m_seafoodQueueSlotNum)
    {
        // Collecting would free a slot at once, so this is reported ahead of a possible upgrade.
        if (getFinishedProcessingStateNum() > 0)
            return FullWithFinished;
        // With 4 slots of at most 6 an upgrade would help; with 6 of 6 it wouldn't.
        return m_seafoodQueueSlotNum < m_seafoodQueueMaxSlotNum ? FullUntilUpgrade : Full;
    }
    startProcessingSeafood(fishId);
    return Started;
}

// Doesn't look at the stock or at free slots itself: tryStartProcessingSeafood has done so.
void CSeafoodHouseController::startProcessingSeafood(int fishId)
{
    const CSeafoodConfig* const config = getSeafoodConfig(fishId);
    if (!config)
        return;
    // Follows the check for a recipe, so that no fish is taken for nothing.
    barn()->deductProductFromStore(fishId, 1);

    CSeafoodProcessingState state;
    state.setProcessedSeafoodId(fishId);
    // At server time 1000.5 and 60 seconds the stored end is 1060, as the fraction is cut off.
    state.setProcessingEndTime(
        static_cast<int64_t>(QMGameStateController::getServerTime() + config->getProcessingTime()));
    state.setProcessingStateId(generateProcessingid(fishId));
    // The basic product is certain and goes first; describe shows the first one.
    state.addProduct(config->getBasicProductId());
    // Drawn now and kept with the state, so the outcome stands before the fish is done. The draws
    // are independent: with 20 and 5 percent, both come in 1 of 100 cases.
    if (isDrawn(config->getRareProduct1Probability()))
        state.addProduct(config->getRareProduct1Id());
    if (isDrawn(config->getRareProduct2Probability()))
        state.addProduct(config->getRareProduct2Id());
    // The queue takes its own copy; the local state is then used for the report.
    addProcessingState(state);
    saveStart(state);
}

// Collects without payment. The clock isn't consulted here, so the caller has to know that the
// fish is done, as collectFinished does.
void CSeafoodHouseController::getSeafoodProducts(CSeafoodProcessingState* state)
{
    collect(state, 0);
}

void CSeafoodHouseController::quickFinishProcessingSeafood(CSeafoodProcessingState* state, int rc)
{
    // The order matters: money is taken only for a fish that collect will accept, and collect runs
    // only if the money was there.
    if (isCollectable(state) && GlobalData::instance()->deductMoney(rc, true))
        collect(state, rc);
}

/// What has no recipe any more stays in the queue, or its products would be lost.
bool CSeafoodHouseController::isCollectable(const CSeafoodProcessingState* state)
{
    return state && getSeafoodConfig(state->getProcessedSeafoodId());
}

void CSeafoodHouseController::collect(CSeafoodProcessingState* state, int rc)
{
    if (!isCollectable(state))
        return;
    // Whoever hears of the products may change the queue, in which the state lies.
    CSeafoodProcessingState collected = *state;
    // This erases the element that state points to, so from here on just the copy may be used.
    // Being out of the queue before anything is credited, the fish can't be found and collected
    // again by a listener.
    removeProcessingState(collected.getProcessingStateId());
    // The recipe is there, as isCollectable has just asked for it.
    creditProducts(*getSeafoodConfig(collected.getProcessedSeafoodId()), collected.getProducts());
    saveCollection(collected, rc);
}

// The way to the house

int CSeafoodHouseController::checkSeafoodHouseAvailability()
{
    // Goes from the general to the particular: known to the store, standing on the map, finished
    // building. Each test makes sense only after the one before.
    if (!GlobalData::instance()->getStoreData(SeafoodHouse::itemId))
        return HouseUnknown;
    const AreaBase* const house = CGameMapHelper::getArea(SeafoodHouse::itemId);
    if (!house)
        return HouseMissing;
    return house->m_areaData->isUnderConstruction() ? HouseUnderConstruction : HouseReady;
}

// Opens the house, or shows what stands in the way. The id is a product's if forProduct is set and
// otherwise goes to the house's layer as it is.
int CSeafoodHouseController::gotoSeafoodHouse(int id, bool forProduct)
{
    const int availability = checkSeafoodHouseAvailability();
    if (availability == HouseReady)
    {
        if (forProduct)
            gotoSeafoodHouseForProduct(id);
        else
            GameScene::sharedInstance()->showSeafoodHouseLayer(id);
    }
    else if (availability == HouseUnknown)
        getApp()->getDefaultLogger()->writeFormatLog(Zentik::LogError, LogCategory::SeefoodHouse,
                                                     "Seafood house not found in store!");
    else if (availability == HouseMissing)
    {
        getApp()->getTextureManager()->loadTextureSheet("Guide.plist");
        // Without a HUD on screen there is no hint, but the caller still learns the reason from
        // the result.
        if (HUDLayer* const hud = hudOnScreen())
            hud->delayShowHint(0.5f, SeafoodHouse::itemId, Zentik::localized("Seafood_house_tips_buy"),
                               Zentik::localized("task_go_to_shop"));
    }
    else if (auto* const house = dynamic_cast<SeafoodHouse*>(CGameMapHelper::getArea(SeafoodHouse::itemId)))
        house->openIncompleteUI();
    return availability;
}

void CSeafoodHouseController::gotoSeafoodHouseForProduct(int productId)
{
    if (productId < 1)
        return;
    // The scripts have to know this before the panel opens.
    setSeafoodHouseReopen(true);
    GameScene::sharedInstance()->showSeafoodHouseByProduct(productId);
}

// Opens the panel at a fish of this kind that lies in the queue, the first one if there are
// several. It need not be finished.
void CSeafoodHouseController::gotoSeafoodHouseHarvest(int fishId)
{
    const auto found =
        std::find_if(m_states.begin(), m_states.end(),
                     [&](const CSeafoodProcessingState& state) { return state.getProcessedSeafoodId() == fishId; });
    // The panel is led to the fish by its key, so a state without one can't be shown.
    if (fishId < 1 || found == m_states.end() || !found->getProcessingStateId())
        return;
    setSeafoodHouseReopen(true);
    // The choice is made through the state, so a fish chosen earlier is cleared.
    setSelectedSeafoodId(0);
    setSelectedStateId(found->getProcessingStateId());
    // The selection above stays set even when the map isn't on screen and no panel opens.
    if (mapOnScreen())
        SeafoodHouse::showPanel();
}

void CSeafoodHouseController::setSeafoodHouseReopen(bool reopen)
{
    // The flag lives in the scripts, and getSeafoodHouseReopen asks them for it; no copy is kept
    // here.
    CLuaHelper::executeGlobalFunction(script, "setSeafoodHouseReopen", {reopen});
}

bool CSeafoodHouseController::getSeafoodHouseReopen()
{
    return CLuaHelper::askBool(script, "getSeafoodHouseReopen");
}

// Which fish yields a product

int CSeafoodHouseController::getProducerByProduct(int productId)
{
    // The scripts choose the fish; the recipes here are not consulted.
    return CLuaHelper::askInt(script, "getFishIdFromProduct", {productId});
}

bool CSeafoodHouseController::canGetProductFromSeafood(int productId, int fishId)
{
    const CSeafoodConfig* const config = getSeafoodConfig(fishId);
    return config && config->canProduce(productId);
}

// Whether some fish in the queue, running or finished, could give the product. What was really
// drawn for it isn't considered.
bool CSeafoodHouseController::getPossibleProducerState(int productId)
{
    return std::any_of(m_states.begin(), m_states.end(),
                       [&](const CSeafoodProcessingState& state)
                       { return canGetProductFromSeafood(productId, state.getProcessedSeafoodId()); });
}

bool CSeafoodHouseController::getPossibleProducerSeafood(int productId, std::vector<int>* fishIds)
{
    std::vector<int> available;
    getAvailableSeafoodVector(available);
    // Keeps the order by position that getAvailableSeafoodVector made.
    std::erase_if(available, [&](int fishId) { return !canGetProductFromSeafood(productId, fishId); });
    // The list is optional and is added to, not replaced; a caller with null just learns whether
    // there is such a fish.
    if (fishIds)
        fishIds->insert(fishIds->end(), available.begin(), available.end());
    return !available.empty();
}

int CSeafoodHouseController::getMinDelaySecs4ProcessingStateCells(int& seconds)
{
    CLuaHelper::Values answers;
    CLuaHelper::executeGlobalFunction(script, "getMinLeftTimeProcess", answers, 2);
    // The answer comes through seconds and m_minDelayCellSeafoodId, not through the return value.
    // With fewer than two answers both stay as they were.
    if (answers.size() >= 2)
    {
        m_minDelayCellSeafoodId = CLuaHelper::getIntValue(answers[0], -1);
        seconds = CLuaHelper::getIntValue(answers[1]);
    }
    return -1;
}

// Names the fish noted by the last getMinDelaySecs4ProcessingStateCells, which has to be called
// before. Null if the store doesn't know it.
const char* CSeafoodHouseController::getMinDelayCellSeafoodName()
{
    const StoreData* const fish = GlobalData::instance()->getStoreData(m_minDelayCellSeafoodId);
    if (!fish)
        return nullptr;
    // Kept in a field so that the returned pointer stays valid after the call, until the next call
    // changes the name.
    m_minDelayCellSeafoodName = fish->getName();
    return m_minDelayCellSeafoodName.c_str();
}

// For the scripts' panel, which names the fish of the queue by their keys.

namespace
{
// The result points into the queue and holds until that is sorted, added to or erased from. Look
// it up anew for each action instead of keeping it.
CSeafoodProcessingState* findState(CSeafoodHouseController& house, const std::string& key)
{
    for (CSeafoodProcessingState& state : house.getProcessingStateVec())
        if (state.getProcessingStateId() && state.getProcessingStateId()->text() == key)
            return &state;
    return nullptr;
}

std::vector<std::string> getKeys(CSeafoodHouseController& house)
{
    std::vector<std::string> keys;
    // In the queue's sorted order. A state without a key is left out, as the scripts would have no
    // way to name it.
    for (const CSeafoodProcessingState& state : house.getProcessingStateVec())
        if (state.getProcessingStateId())
            keys.push_back(state.getProcessingStateId()->text());
    return keys;
}

/// The fish, its first product, and the server time at which it is done.
std::tuple<int, int, int64_t> describe(CSeafoodHouseController& house, const std::string& key)
{
    CSeafoodProcessingState* const state = findState(house, key);
    // An unknown key, such as that of a fish collected meanwhile, gives 0, 0 and 0.
    if (!state)
        return {};
    const std::vector<int>& products = state->getProducts();
    return {state->getProcessedSeafoodId(), products.empty() ? 0 : products.front(), state->getProcessingEndTime()};
}

// Returns the list that the method would add to a caller's vector, so that the scripts get it as a
// result.
std::vector<int> getAvailable(CSeafoodHouseController& house)
{
    std::vector<int> fish;
    house.getAvailableSeafoodVector(fish);
    return fish;
}

/// What isn't done yet stays.
void collectFinished(CSeafoodHouseController& house, const std::string& key)
{
    // The key may be out of date by the time the scripts use it, so both its existence and the
    // clock are checked at this moment.
    if (CSeafoodProcessingState* const state = findState(house, key); state && state->hasFinished())
        house.getSeafoodProducts(state);
}

void finishNow(CSeafoodHouseController& house, const std::string& key, int rc)
{
    // An unknown key passes null on, which quickFinishProcessingSeafood refuses before any money
    // is taken.
    house.quickFinishProcessingSeafood(findState(house, key), rc);
}

// The names are what the scripts call. Where a method wants a pointer into the queue, a function
// above stands in that takes the key, so under the name getSeafoodProducts the scripts reach
// collectFinished with its check of the time.
const auto binding = engine::ScriptClass<CSeafoodHouseController>("Game", "CSeafoodHouseController")
                         .method("gotoSeafoodHouse", &CSeafoodHouseController::gotoSeafoodHouse)
                         .method("getSeafoodQueueSlotNum", &CSeafoodHouseController::getSeafoodQueueSlotNum)
                         .method("getFastProducePrice", &CSeafoodHouseController::getFastProducePrice)
                         .method("tryStartProcessingSeafood", &CSeafoodHouseController::tryStartProcessingSeafood)
                         .method("canGetProductFromSeafood", &CSeafoodHouseController::canGetProductFromSeafood)
                         .method("getAvailableSeafood", &getAvailable)
                         .method("getProcessingStateIds", &getKeys)
                         .method("getProcessingState", &describe)
                         .method("getSeafoodProducts", &collectFinished)
                         .method("quickFinishProcessingSeafood", &finishNow);
}
