/*
 * Works on all suitable plants of the shown map at once, and reports to tasks what a slide over
 * the map has done. A use of the harvester begins with setDuzovazerePoint, which turns on the
 * harvester mode; then plants are gathered, changed, saved as one farm action and told to the
 * tasks, and performOperationsAfterSuccess ends the mode and takes the gas. Sowing is split in
 * two, because the player picks a seed between sowAllSeeds and performSowForAllSeeds. The batch
 * methods stand apart from this: they neither save nor take gas, but split the objects into runs
 * of the same item and signal each run once.
 */
#include "Game/Objects/CropHarvester/CDuzovazereController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Framework/Graphics/CGraphicsContext.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Farm/Map/GameMap.h"
#include "Game/Farm/Scene/CSceneManager.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Shop/Supplies.h"
#include "Game/HUD/HUDLayer.h"
#include "Game/Objects/AreaBase.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CropHarvester/Duzovazere.h"
#include "Game/Objects/CropHarvester/TaskProgressInfo.h"
#include "Game/Objects/Plants/GreenHouse.h"
#include "Game/Objects/Plants/Seed.h"
#include "Game/Objects/Plants/WoodTree.h"
#include "Game/Objects/RareSeeds/RareSeedsController.h"
#include "Game/Progress/Stories/CTaskListener.h"
#include "Game/Progress/Stories/CTaskService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/UI/Alert/QMAlertWindow.h"
#include "Game/UI/Animation/QMAnimation.h"

#include <algorithm>
#include <functional>
#include <numeric>
#include <string_view>

namespace
{
void tell(const char* action, const std::string& item, int count, const std::string& properties = "")
{
    CTaskService::instance()->signalTaskEvent(action, item.c_str(), count, properties.c_str());
}

/// Calls the function for each run of objects that are the same item.
void forEachKind(const std::vector<AreaBase*>& objects, const std::function<void(const std::vector<AreaBase*>&)>& use)
{
    // Only neighbours in the list are joined: the ids 5, 5, 7, 5 give three calls, with two, one
    // and one objects. Each run is copied and its end found before the function is called, so the
    // function may change the ids of the objects it gets, as batchHarvestSeeds does. Objects and
    // their records must not be null.
    for (auto first = objects.begin(); first != objects.end();)
    {
        const int item = (*first)->m_areaData->getId();
        const auto end = std::find_if(first, objects.end(),
                                      [item](const AreaBase* object) { return object->m_areaData->getId() != item; });
        use({first, end});
        first = end;
    }
}

// A plant counts as ripe once remainingProcessingTimeInPercentage() reaches this value, so the
// percentage is read here as the part done, not the part left.
constexpr int complete = 100;

/// The objects of one class that the harvester may work on.
template <class T, class Test> std::vector<T*> findPlants(Test isWanted)
{
    // The caller's test comes last, after the checks for class, record and water, so it can use
    // the record without a check of its own. Derived classes pass the cast too. Without a map the
    // list is empty.
    std::vector<T*> found;
    if (const GameMap* const map = mapOnScreen())
        for (AreaBase* const object : map->getObjects())
            if (auto* const plant = dynamic_cast<T*>(object);
                plant && plant->m_areaData && !isInWaterFarm(plant->m_areaData) && isWanted(plant))
                found.push_back(plant);
    return found;
}

bool isEmptyPlot(const Seed* plot)
{
    return plot->m_areaData->getType() == "soil";
}

std::string firstProduct(const AreaBase* plant)
{
    // The cast also covers a first product that isn't a string object; the answer is then an empty
    // text.
    const auto* const product = dynamic_cast<engine::String*>(plant->m_areaData->get_all_products()->first());
    return product ? product->c_str() : "";
}

std::string producer(int itemId)
{
    return "producerId:" + std::to_string(itemId);
}

void save(const char* method, engine::Dictionary* parameters)
{
    // Adds the current scene to every action saved here, so callers leave it out of their
    // parameters.
    const int scene = currentScene();
    parameters->setObject(engine::String::create(std::to_string(scene)), "scene");
    saveFarmAction(method, parameters);
}

void tellThatBarnIsFull()
{
    constexpr int alertTag = 20160217;
    constexpr int alertOrder = 20;
    GameScene* const scene = GameScene::sharedInstance();
    // The tag keeps a single alert on the scene, even if several plots of one harvest find the
    // storage full.
    if (scene->childByTag(alertTag))
        return;
    QMAlertWindow* const alert = QMAlertWindow::create(Zentik::localized("rare_seed_over_limit2"), nullptr,
                                                       Zentik::localized("OK"), Zentik::localized("cancel"));
    scene->addChild(alert, alertOrder, alertTag);
}

/// A rare seed can lie on a plot with frugal powder. Only what fits into the storage is kept.
void lookForRareSeed(Seed* plot, engine::Dictionary* entry)
{
    int seed = -1;
    int count = 0;
    int skill = 0;
    plot->harvestRareSeed(seed, count, skill);
    // Without a skill neither the plot nor the entry is touched.
    if (skill < 1)
        return;
    const int room = getRareSeedsCapacity(seed);
    const bool isFound = seed > 0 && count > 0;
    // With room for 5, a find of 4 is kept silently, a find of 5 is kept but raises the alert
    // because the storage is now full, and a find of 6 raises the alert and is dropped whole. With
    // room for 0 there is no alert.
    if (isFound && room != 0 && count >= room)
        tellThatBarnIsFull();
    const bool isKept = isFound && count <= room;
    // Runs even if nothing is kept, and then writes -1 and 0, so that the plot doesn't hold on to
    // a seed that was dropped.
    plot->setRareSeedIdAndNum(isKept ? seed : -1, isKept ? count : 0);
    if (isKept)
        addRareSeeds(seed, count);
    // With no room the plot has been updated, but the saved entry says nothing about a rare seed.
    if (room < 1)
        return;
    // "0" stands both for nothing found and for a find too big for the room.
    entry->setObject(engine::String::create(isKept ? "1" : "0"), "has_rare_seed");
    entry->setObject(engine::String::create(std::to_string(skill)), "rare_seed_skill_id");
}

bool isThere(const AreaBase* object)
{
    return object && object->m_areaData;
}
}

bool isInWaterFarm(const AreaData* record)
{
    // The position is looked at only in the second farm; in other scenes the answer is false at
    // once.
    return currentScene() == SceneTypeSecondFarm && MapPosition(record->getPosX(), record->getPosY()).isOnWater();
}

// One use of the crop harvester

void CDuzovazereController::setCurrentDuzovazere(Duzovazere* building)
{
    // Must be set before performSowForAllSeeds, which does nothing without a building.
    m_pCurrentDuzovazere = building;
}

void CDuzovazereController::setDuzovazerePoint(const engine::Point& world)
{
    // Both the point and the mode have to be in place before any work: the result text rises from
    // this point, and the mode stays on until performOperationsAfterSuccess or the panel turns it
    // off.
    m_duzovazerePoint = world;
    m_bInDuzovazereMode = true;
    if (HUDLayer* const hud = hudOnScreen())
        hud->setSeedObj(nullptr);
}

bool CDuzovazereController::sowAllSeeds()
{
    // Sows nothing and takes no gas yet. It only makes sure that there is an empty plot and moves
    // the HUD menu; the work follows in performSowForAllSeeds.
    HUDLayer* const hud = hudOnScreen();
    if (!hud || findPlants<Seed>(isEmptyPlot).empty())
        return false;
    hud->moveMenu(false, false, true);
    return true;
}

void CDuzovazereController::performSowForAllSeeds(int seedId)
{
    constexpr int touchBlockerTag = 26;
    CShopController* const shop = controllers()->getShopController();
    if (!m_pCurrentDuzovazere || !GlobalData::instance()->getStoreData(seedId))
        return;
    // Kept as the reference for the whole run: each plot's cost is derived from it, and the loop
    // compares the shop's present price with it.
    const PayMethod price = shop->getItemPrice(seedId);
    PayMethod total(price.currency, 0);
    std::vector<Seed*> sown;
    for (Seed* const plot : findPlants<Seed>(isEmptyPlot))
    {
        // The price is multiplied by this value, so it is the share to pay. A share of 0.5 and a
        // price of 25 give 12.5, which the cast cuts to 12; three such plots add up to 36.
        const float part = plot->m_areaData->getPriceSavePercent();
        const PayMethod cost(price.currency, static_cast<int>(part * static_cast<float>(price.price)));
        if (shop->getItemPrice(seedId) != price)
            break; // an offer has ended with the last one
        // A failed payment skips this plot alone, since another plot may have a smaller share to
        // pay. Paying comes before sowing, so no plot is sown unpaid.
        if (!shop->payForItem(seedId, cost))
            continue;
        plot->applySeed(seedId, false);
        sown.push_back(plot);
        total.price += cost.price;
    }
    // The shortage names the full price of one seed, not the reduced cost of a plot.
    if (sown.empty())
        GameScene::sharedInstance()->showShortage(price.price, price.currency);
    else
    {
        // One point of experience for each plot sown, while the gas is the same for one plot or
        // fifty. Three plots end the text with "-10 Gasoline, +3 XP".
        const int count = static_cast<int>(sown.size());
        m_pCurrentDuzovazere->animateDuzovazere();
        sowDuzovazereSeeds(sown, seedId, true);
        GlobalData::instance()->addExperience(count);
        performOperationsAfterSuccess(getSpentText(total) + ", -" + std::to_string(gasForOneUse) + " Gasoline, +" +
                                      std::to_string(count) + " XP");
    }
    // Reached after success and after a shortage alike, so that the HUD takes touches again in
    // both cases.
    if (HUDLayer* const hud = hudOnScreen())
        hud->removeChildByTag(touchBlockerTag);
}

void CDuzovazereController::sowDuzovazereSeeds(const std::vector<Seed*>& plots, int seedId, bool isAll)
{
    // One action carries all plots, each with its object id; a plot in a greenhouse also names the
    // greenhouse.
    engine::Array* const soils = engine::Array::create();
    for (const Seed* const plot : plots)
    {
        engine::Dictionary* const soil = actionParameters({{"oid", std::to_string(plot->getObjectId())}});
        if (plot->m_pGreenHouse)
            soil->setObject(engine::String::create(std::to_string(plot->m_pGreenHouse->getObjectId())),
                            "greenHouseOid");
        soils->addObject(soil);
    }
    engine::Dictionary* const parameters = actionParameters({{"seed", std::to_string(seedId)}});
    if (isAll)
        parameters->setObject(engine::String::create("1"), "is_all");
    parameters->setObject(soils, "soils");
    save("plant_seeds", parameters);
    tell("add_plant", std::to_string(seedId), static_cast<int>(plots.size()));
    // Counts one use of the harvester, not the amount of gas, and only when all plots were sown at
    // once.
    if (isAll)
        tell("plant_seeds", "gas", 1);
}

bool CDuzovazereController::harvestAllSeeds()
{
    // Plots already queued for harvest are left out, so that they aren't harvested a second time
    // here.
    const std::vector<Seed*> ripe = findPlants<Seed>(
        [](Seed* plot) {
            return plot->isSeeded() && !plot->isHarvestQueued() &&
                   plot->remainingProcessingTimeInPercentage() >= complete;
        });
    if (ripe.empty())
        return false;
    // The harvest has to come first, because performOperationsAfterSuccess turns the harvester
    // mode off, and plants would then save actions of their own beside the joint one.
    harvestDuzovazereSeeds(ripe);
    performOperationsAfterSuccess("-" + std::to_string(gasForOneUse) + " Gasoline");
    return true;
}

void CDuzovazereController::harvestDuzovazereSeeds(const std::vector<Seed*>& plots)
{
    std::vector<EventInfoSS> collected;
    engine::Array* const plants = engine::Array::create();
    for (Seed* const plot : plots)
    {
        engine::Dictionary* const entry = actionParameters({{"oid", std::to_string(plot->getObjectId())}});
        // Has to come before harvestCrop, since it decides which rare seed, if any, the plot still
        // holds.
        lookForRareSeed(plot, entry);
        // Product and producer are read before harvestCrop works on the plot; the count stays 0
        // until afterwards.
        EventInfoSS info{std::atoi(firstProduct(plot).c_str()), 0, producer(plot->getId())};
        plot->harvestCrop();
        info.count = plot->getActualNum(); // known only now
        entry->setObject(engine::String::create(info.count > 1 ? "1" : "0"), "randhit");
        plants->addObject(entry);
        // Equality ignores the count, so yields of the same product and crop are added up: three
        // plots with 1, 2 and 1 become one signal of 4. The saved action still lists each plot on
        // its own.
        const auto known = std::find(collected.begin(), collected.end(), info);
        if (known == collected.end())
            collected.push_back(info);
        else
            known->count += info.count;
    }
    engine::Dictionary* const parameters = actionParameters({{"is_all", "1"}, {"op_type", "harvest crop"}});
    parameters->setObject(plants, "plants");
    save("harvest_plants", parameters);
    for (const EventInfoSS& info : collected)
        tell("collect_product", std::to_string(info.itemId), info.count, info.properties);
    tell("harvest_plants", "gas", 1);
}

bool CDuzovazereController::pickAllTrees()
{
    // WoodTree has to be ruled out by hand, because findPlants accepts classes derived from Tree.
    const std::vector<Tree*> ripe = findPlants<Tree>(
        [](Tree* tree)
        {
            return !dynamic_cast<WoodTree*>(tree) && !tree->isHarvested() &&
                   tree->remainingProcessingTimeInPercentage() >= complete;
        });
    if (ripe.empty())
        return false;
    harvestDuzovazereTrees(ripe);
    performOperationsAfterSuccess("-" + std::to_string(gasForOneUse) + " Gasoline");
    return true;
}

void CDuzovazereController::harvestDuzovazereTrees(const std::vector<Tree*>& trees)
{
    std::vector<TaskProgressInfo> collected;
    engine::Array* const plants = engine::Array::create();
    // Holds back the task progress while the trees are signalled one by one; updateCollectTasks
    // gets the whole list at the end. A way out of the loop that skips the matching call with
    // false would leave the progress held back.
    CTaskListener::setUpdateProgressLater(true);
    for (Tree* const tree : trees)
    {
        // The pick comes before the count is read, as the yield is asked for after the harvest for
        // crops as well.
        tree->performDuzovazerePick();
        const TaskProgressInfo info{firstProduct(tree), tree->getActualNum(), producer(tree->getId())};
        tell("collect_product", info.itemId, info.count, info.properties);
        collected.push_back(info);
        plants->addObject(
            actionParameters({{"oid", std::to_string(tree->getObjectId())}, {"randhit", info.count > 1 ? "1" : "0"}}));
    }
    CTaskListener::setUpdateProgressLater(false);
    engine::Dictionary* const parameters = actionParameters({{"is_all", "1"}, {"op_type", "harvest tree"}});
    parameters->setObject(plants, "plants");
    save("harvest_plants", parameters);
    tell("harvest_plants", "gas", 1);
    // Comes after the progress is switched back on. Without a listener the single signals above
    // are all that tasks get.
    if (CTaskListener* const listener = CTaskService::instance()->getListener())
        listener->updateCollectTasks(collected);
}

void CDuzovazereController::performOperationsAfterSuccess(const std::string& text)
{
    // Closes a successful use. The gas isn't checked here: DuzovazereUI asks isGasolineAvailable
    // before it starts the work.
    m_bInDuzovazereMode = false;
    GlobalData::instance()->deductGas(gasForOneUse);
    showAnimationAfterSuccessfulAction(text);
}

void CDuzovazereController::showAnimationAfterSuccessfulAction(const std::string& text)
{
    showTextAnimation(text, true);
}

void CDuzovazereController::showTextAnimation(const std::string& text, bool listForm)
{
    // The label starts 15 units, scaled to the screen, above the point set by setDuzovazerePoint.
    constexpr float above = 15;
    const engine::Point rise{0, getApp()->getGraphicsContext()->adjustedScale(above)};
    QMAnimation::showAnimatedLabel(text, m_duzovazerePoint + rise, {255, 255, 255}, hudOnScreen(), listForm, false, 0);
}

bool CDuzovazereController::isGasolineAvailable()
{
    // Exactly enough counts as available: with a need of 10, a stock of 10 passes and 9 doesn't.
    return GlobalData::instance()->getPlayerData()->getGasCount() >= gasForOneUse;
}

void CDuzovazereController::openGasolineStore()
{
    showSupplies("gasoline");
}

/// Alerts without a choice.
void CDuzovazereController::clickedButtonAtIndex(int, QMAlertWindow*) {}

// What a slide did, told to stories and achievements once it is over

void CDuzovazereController::batchPerformSeeds(int seedId, const std::vector<AreaBase*>& plots)
{
    tell("add_plant", std::to_string(seedId), static_cast<int>(plots.size()));
}

void CDuzovazereController::batchFertilize(const std::vector<AreaBase*>& objects, bool)
{
    // Removing empty soil first also joins runs that it had parted: crop 5, empty soil, crop 5
    // becomes one run of two.
    std::vector<AreaBase*> plants;
    std::copy_if(objects.begin(), objects.end(), std::back_inserter(plants),
                 [](const AreaBase* object)
                 { return isThere(object) && object->m_areaData->getId() != Plant::emptySoil; });
    forEachKind(plants, [this](const std::vector<AreaBase*>& kind) { batchUpdateTaskLister(kind, "fertilize"); });
}

void CDuzovazereController::batchHarvestAreaBases(const std::vector<AreaBase*>& objects)
{
    // Sorts by type and keeps the order within each list, so two plots of one crop with a tree
    // between them still form one run. Rare seed plants and objects of other types are dropped.
    std::vector<AreaBase*> plots;
    std::vector<AreaBase*> trees;
    for (AreaBase* const object : objects)
    {
        if (!isThere(object) || isRareSeedsPlant(object->m_areaData))
            continue;
        const std::string type = object->m_areaData->getType();
        if (type == "seeds" || type == "soil")
            plots.push_back(object);
        else if (type == "trees")
            trees.push_back(object);
    }
    batchHarvestSeeds(plots);
    batchHarvestTrees(trees);
}

void CDuzovazereController::batchHarvestSeeds(const std::vector<AreaBase*>& plots)
{
    forEachKind(plots,
                [this](const std::vector<AreaBase*>& kind)
                {
                    batchUpdateTaskLister(kind, "collect_product"); // the records still know the crop
                    batchMakeSeedToSoil(kind, Plant::emptySoil);
                });
}

void CDuzovazereController::batchHarvestTrees(const std::vector<AreaBase*>& trees)
{
    // Trees keep their records, while plots are turned into soil after their signal.
    forEachKind(trees, [this](const std::vector<AreaBase*>& kind) { batchUpdateTaskLister(kind, "collect_product"); });
}

void CDuzovazereController::batchHarvestRareSeeds(int producerId, const std::string& productId, int count)
{
    tell("rareSeedsCollect", productId, count, producer(producerId));
}

void CDuzovazereController::batchMakeSeedToSoil(const std::vector<AreaBase*>& objects, int itemId)
{
    // Without this item in the store data the records stay as they are, rather than being changed
    // in part.
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return;
    for (AreaBase* const object : objects)
    {
        AreaData* const record = object->m_areaData;
        record->setType(item->getType());
        record->setIntValue("sell_price", item->getSellPrice());
        record->setName(item->getName());
        record->changeID(itemId);
    }
}

void CDuzovazereController::batchUpdateTaskLister(const std::vector<AreaBase*>& objects, const char* actionName)
{
    // The null test has to precede the string_view, which can't be built from a null pointer.
    if (!actionName || objects.empty())
        return;
    // Compares the text; comparing the bare pointers would compare addresses.
    const std::string_view action = actionName;
    int count = static_cast<int>(objects.size());
    // Harvests count what was yielded, other actions count the objects. Three plots that yield 1,
    // 2 and 1 give 4 for "collect_product" but 3 for "fertilize".
    if (action == "collect_product" || action == "rareSeedsCollect")
        count = std::accumulate(objects.begin(), objects.end(), 0,
                                [](int sum, AreaBase* object) { return sum + object->getActualNum(); });
    // The first object speaks for the whole list, so the list must hold a single kind, as
    // forEachKind delivers it.
    const AreaBase* const first = objects.front();
    tell(actionName, firstProduct(first), count, producer(first->getId()));
}
