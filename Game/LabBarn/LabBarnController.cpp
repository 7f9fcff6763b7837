/*
 * Routes item requests to the store that holds the item. addItemsToAllBarn(),
 * removeItemsFromAllBarn() and getItemCountInAllBarn() look up the item's StoreData through
 * GlobalData, then choose between the lab barn, the ordinary barn and, when adding, the rare
 * seeds. The routing keeps no state of its own. The lab's addItems(), removeItems() and
 * getItemCount() answer 0, so a request routed to them yields 0.
 */
#include "Game/LabBarn/LabBarnController.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Barn/BarnController.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/MapObject/RareSeeds/RareSeedsController.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

// The static is built on the first call and kept, so each caller gets the same object; since C++11
// two threads cannot both build it.
LabBarnController* LabBarnController::instance()
{
    static Zentik::Lasting<LabBarnController> one;
    return one.get();
}

LabBarnController::LabBarnController()
{
    NOT_BUILT_YET;
}

LabBarnController::~LabBarnController() = default;

void LabBarnController::parseData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void LabBarnController::parseLabSetting(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void LabBarnController::parseLabData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void LabBarnController::clearData()
{
    NOT_BUILT_YET;
}

int LabBarnController::addItems(int, int, bool)
{
    NOT_BUILT_YET;
    return 0;
}

// The first match wins, so the order of the tests matters: an item that is both a rare-seed plant
// and a lab barn item goes to the rare seeds. animate reaches only the lab barn. An id without
// StoreData adds nothing and gives 0.
int LabBarnController::addItemsToAllBarn(int itemId, int count, bool animate)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return 0;
    if (isRareSeedsPlant(item))
        return addRareSeeds(itemId, count);
    if (item->isInLabBarn())
        return addItems(itemId, count, animate);
    return controllers()->getBarnController()->addProductToStore(itemId, count);
}

int LabBarnController::removeItems(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

// Returns how many items were really taken, which can be fewer than count.
int LabBarnController::removeItemsFromAllBarn(int itemId, int count)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return 0;
    if (item->isInLabBarn())
        return removeItems(itemId, count);
    BarnController* const barn = controllers()->getBarnController();
    // Caps the request at the stock: asked for 5 with 3 held, it takes and returns 3. With none
    // held, or a count below 1, it leaves before the deduction and returns 0.
    const int taken = std::min(count, barn->getProductCount(itemId));
    if (taken < 1)
        return 0;
    barn->deductProductFromStore(itemId, taken);
    return taken;
}

int LabBarnController::getItemCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Asks only the one store the item belongs to and adds nothing up across stores. 0 covers both an
// unknown id and an empty stock.
int LabBarnController::getItemCountInAllBarn(int itemId)
{
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    if (!item)
        return 0;
    return item->isInLabBarn() ? getItemCount(itemId) : controllers()->getBarnController()->getProductCount(itemId);
}

ProduceData* LabBarnController::getProductDataFromAllBarn(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int LabBarnController::getProductCountFromAllBarn(int)
{
    NOT_BUILT_YET;
    return 0;
}

bool LabBarnController::sellItems(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool LabBarnController::sellItemsFromAllBarn(int, int)
{
    NOT_BUILT_YET;
    return false;
}

int LabBarnController::getCurrentUsed()
{
    NOT_BUILT_YET;
    return 0;
}

int LabBarnController::getBarnVolume()
{
    NOT_BUILT_YET;
    return 0;
}

int LabBarnController::getAvailableCapacity()
{
    NOT_BUILT_YET;
    return 0;
}

void LabBarnController::getProductLists(engine::Array*, const char*)
{
    NOT_BUILT_YET;
}

void LabBarnController::getBooksLists(engine::Array*, const char*)
{
    NOT_BUILT_YET;
}

void LabBarnController::getProductListsByKind(engine::Array*, const char*, int)
{
    NOT_BUILT_YET;
}

std::string LabBarnController::getWhiteList()
{
    NOT_BUILT_YET;
    return {};
}

void LabBarnController::flyToBarnLayer(int, int, int, int, float)
{
    NOT_BUILT_YET;
}

engine::Point LabBarnController::getLabBarnAnimPos(bool, bool)
{
    NOT_BUILT_YET;
    return {};
}

void LabBarnController::setOpenFromMap(bool)
{
    NOT_BUILT_YET;
}

bool LabBarnController::getOpenFromMap()
{
    NOT_BUILT_YET;
    return false;
}

int LabBarnController::removeItemFromArray(StoreData*, int, engine::Array*)
{
    NOT_BUILT_YET;
    return 0;
}
