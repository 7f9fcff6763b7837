/*
 * Reports bulk work on plots and trees to the task service and changes harvested plots into soil.
 * batchHarvestAreaBases sorts the objects into plots and trees, forEachKind cuts each list into
 * runs of the same item, and batchUpdateTaskLister sends one event for a run through tell.
 * batchFertilize and batchHarvestAreaBases drop null objects and objects without a record; the
 * functions they pass lists to rely on that. The sow, harvest and pick functions in the first part
 * go through NOT_BUILT_YET and report false where they return something.
 */
#include "Game/MapObject/CropHarvester/CDuzovazereController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Common/GlobalData.h"
#include "Game/MapObject/AreaBase.h"
#include "Game/MapObject/AreaData.h"
#include "Game/Task/CTaskService.h"

#include <algorithm>
#include <functional>
#include <numeric>
#include <string_view>

void CDuzovazereController::setCurrentDuzovazere(Duzovazere*)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::setDuzovazerePoint(const engine::Point&)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::sowAllSeeds()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::performSowForAllSeeds(int)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::sowDuzovazereSeeds(const std::vector<Seed*>&, int, bool)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::harvestAllSeeds()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::harvestDuzovazereSeeds(const std::vector<Seed*>&)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::pickAllTrees()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::harvestDuzovazereTrees(const std::vector<Tree*>&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::performOperationsAfterSuccess(const std::string&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::showAnimationAfterSuccessfulAction(const std::string&)
{
    NOT_BUILT_YET;
}

void CDuzovazereController::showTextAnimation(const std::string&, bool)
{
    NOT_BUILT_YET;
}

bool CDuzovazereController::isGasolineAvailable()
{
    NOT_BUILT_YET;
    return false;
}

void CDuzovazereController::openGasolineStore()
{
    NOT_BUILT_YET;
}

// What a slide did, told to stories and achievements once it is over

namespace
{
void tell(const char* action, const std::string& item, int count, const std::string& properties = "")
{
    // The service receives pointers into the two strings, which are sure to stay valid only until
    // this call returns.
    CTaskService::instance()->signalTaskEvent(action, item.c_str(), count, properties.c_str());
}

/// Calls the function for each run of objects that are the same item.
void forEachKind(const std::vector<AreaBase*>& objects, const std::function<void(const std::vector<AreaBase*>&)>& use)
{
    // Only neighbours are grouped: item ids 5, 5, 7, 5 lead to three calls, with two, one and one
    // objects. An empty list leads to none.
    for (auto first = objects.begin(); first != objects.end();)
    {
        const int item = (*first)->m_areaData->getId();
        // The search starts at the object whose id was just read, so the end lies at least one
        // further on and the loop always advances.
        const auto end = std::find_if(first, objects.end(),
                                      [item](const AreaBase* object) { return object->m_areaData->getId() != item; });
        // The run is copied and its end is already known, so the callback may change the ids of
        // the records without upsetting the loop.
        use({first, end});
        first = end;
    }
}

bool isThere(const AreaBase* object)
{
    return object && object->m_areaData;
}
}

void CDuzovazereController::batchPerformSeeds(int seedId, const std::vector<AreaBase*>& plots)
{
    // One event covers the whole batch: 12 plots sown with seed 30 send "add_plant" with item "30"
    // and count 12. Only the size of the list is used, so null entries count too.
    tell("add_plant", std::to_string(seedId), static_cast<int>(plots.size()));
}

void CDuzovazereController::batchFertilize(const std::vector<AreaBase*>& objects, bool)
{
    // The same id that batchHarvestSeeds puts on harvested plots; if one constant changes, the
    // other must follow.
    constexpr int emptySoil = 1;
    std::vector<AreaBase*> plants;
    // isThere has to come first, because the id is read through the record.
    std::copy_if(objects.begin(), objects.end(), std::back_inserter(plants),
                 [](const AreaBase* object) { return isThere(object) && object->m_areaData->getId() != emptySoil; });
    forEachKind(plants, [this](const std::vector<AreaBase*>& kind) { batchUpdateTaskLister(kind, "fertilize"); });
}

void CDuzovazereController::batchHarvestAreaBases(const std::vector<AreaBase*>& objects)
{
    std::vector<AreaBase*> plots;
    std::vector<AreaBase*> trees;
    for (AreaBase* const object : objects)
    {
        // Plants that isRareSeedsPlant picks out are skipped, since they have their own report in
        // batchHarvestRareSeeds.
        if (!isThere(object) || isRareSeedsPlant(object->m_areaData))
            continue;
        const std::string type = object->m_areaData->getType();
        // Objects of other types, such as buildings, end up in neither list and are left alone.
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
    constexpr int emptySoil = 1;
    forEachKind(plots,
                [this](const std::vector<AreaBase*>& kind)
                {
                    batchUpdateTaskLister(kind, "collect_product"); // the records still know the crop
                    batchMakeSeedToSoil(kind, emptySoil);
                });
}

void CDuzovazereController::batchHarvestTrees(const std::vector<AreaBase*>& trees)
{
    // Unlike plots, trees keep their records after the harvest and are only reported.
    forEachKind(trees, [this](const std::vector<AreaBase*>& kind) { batchUpdateTaskLister(kind, "collect_product"); });
}

void CDuzovazereController::batchHarvestRareSeeds(int producerId, const std::string& productId, int count)
{
    // The caller supplies the total, so nothing is summed here. Producer 12 with 3 pieces sends
    // count 3 and "producerId:12".
    tell("rareSeedsCollect", productId, count, "producerId:" + std::to_string(producerId));
}

void CDuzovazereController::batchMakeSeedToSoil(const std::vector<AreaBase*>& objects, int itemId)
{
    const StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // Checked before the loop, so an unknown item leaves all the records untouched instead of
    // changing some of them.
    if (!item)
        return;
    for (AreaBase* const object : objects)
    {
        AreaData* const record = object->m_areaData;
        // This goes through AreaData::setType, so the record's category changes along with the
        // string.
        record->setType(item->getType());
        record->setIntValue("sell_price", item->getSellPrice());
        record->setName(item->getName());
        record->changeID(itemId);
    }
}

void CDuzovazereController::batchUpdateTaskLister(const std::vector<AreaBase*>& objects, const char* actionName)
{
    // Both tests are needed below: a string_view can't be made from null, and front() requires at
    // least one object.
    if (!actionName || objects.empty())
        return;
    const std::string_view action = actionName;
    int count = static_cast<int>(objects.size());
    // Harvest events count pieces and the others count objects. Three plants that yield 2, 2 and 3
    // report 7 for "collect_product" but 3 for "fertilize".
    if (action == "collect_product" || action == "rareSeedsCollect")
        count = std::accumulate(objects.begin(), objects.end(), 0,
                                [](int sum, AreaBase* object) { return sum + object->getActualNum(); });
    // The first object speaks for the whole list, which is right only if all of them are the same
    // item, as forEachKind ensures.
    AreaData* const first = objects.front()->m_areaData;
    // Only the first product is named in the event. The cast also covers an entry that is null or
    // of another class, so c_str is not called on a null pointer.
    const auto* const product = dynamic_cast<engine::String*>(first->get_all_products()->first());
    tell(actionName, product ? product->c_str() : "", count, "producerId:" + std::to_string(first->getId()));
}

void CDuzovazereController::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

bool isInWaterFarm(const AreaData*)
{
    NOT_BUILT_YET;
    // The record is not looked at, so the answer is the same for each one.
    return false;
}
