/*
 * Applies what the machine's base and its plug-ins do to it: working time, capacity, recipes and
 * by-products. updatePlugIn sends a change to the code of its slot, where attached tells whether
 * to apply the effect or to undo it. Undoing takes more care, since materials, queues, products
 * and the chosen recipe then have to fit a smaller machine. What the base shows of this goes
 * through the CombineController, by the object ids of base and machine.
 */
#include "Game/Objects/NewMachines/NewMachineModel.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/CombinedBases/CombineController.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>

namespace
{
constexpr int byproductRoom = 3; ///< in the plug-in

/// The slots of a base.
enum Slot : int
{
    SlotCapacity = 2,
    SlotRecipe = 3,
    SlotByproduct = 5
};

CombineController* bases()
{
    return controllers()->getCombineController();
}
}

void NewMachineModel::setMachineBaseAreaData(AreaData* base, bool keepProgress)
{
    // This and the percentage are read before the base is replaced, since the new base may change
    // what the getters give.
    const bool keeps = keepProgress && getIsReadyForWork();
    const int passed = static_cast<int>(getRemainingPercentage());
    m_baseRecord = base;
    if (keeps)
    {
        const auto now = static_cast<int64_t>(QMGameStateController::getServerTime());
        const bool isIdle = m_record->getStartTime() < 1;
        // The share done is kept, not the seconds: at 40 percent and a new duration of 200
        // seconds, the start becomes now minus 80. An idle machine has no start yet and gets now.
        m_record->setStartTime(isIdle ? now : now - passed * static_cast<int64_t>(getCollectInSeconds()) / 100);
    }
    notifyObservers(NewMachineEvent::WorkTimeChanged);
}

void NewMachineModel::addProductToBase(int productId, int count)
{
    if (m_baseRecord)
        m_baseRecord->addProduceCount(productId, count);
}

void NewMachineModel::updatePlugIn(int slot, int plugInItemId, int plugInObjectId, bool attached, bool mapLoaded)
{
    if (slot == SlotCapacity)
        updateCapacityPlugIn(plugInItemId, attached);
    else if (slot == SlotRecipe)
        updateRecipePlugIn(plugInItemId, attached, mapLoaded);
    else if (slot == SlotByproduct)
        m_byproductRecord = attached ? GlobalData::instance()->getAreaData(plugInObjectId) : nullptr;
}

// More places

void NewMachineModel::updateCapacityPlugIn(int plugInItemId, bool attached)
{
    // Counted from originCapacity each time, so attaching twice doesn't add twice.
    m_capacity = originCapacity + (attached ? bases()->getIncreaseQueueCount(plugInItemId) : 0);
    if (attached)
    {
        if (getIsReadyForWork())
            startWorking();
        return;
    }
    const auto shorten = [](std::vector<int>& list, size_t size) { list.resize(std::min(list.size(), size)); };
    for (std::vector<int>& materials : m_currRawMaterials)
        shorten(materials, originCapacity);
    // These queues run parallel to the first input and are cut to its new length, so the inputs
    // have to be shortened first.
    for (std::vector<int>* const queue :
         {&m_record->queued_products, &m_record->queued_extra_products, &m_record->queued_extra_oids})
        shorten(*queue, getCurrRawMaterials(0).size());
    saveData();
    if (m_currProducts.size() > originCapacity && m_workingProductId > 0)
    {
        endWork();
        notifyObservers(NewMachineEvent::WorkFinished);
    }
    // The number of calls is fixed beforehand, so the loop ends even if collectProduct takes
    // nothing. Five products mean two calls.
    for (size_t surplus = m_currProducts.size(); surplus > originCapacity; --surplus)
        collectProduct(false);
}

void NewMachineModel::showExtraInput(bool needed)
{
    if (m_baseRecord && needed)
        bases()->updateAddQueuePlugInInput(m_baseRecord->getObjectId(), m_record->getObjectId());
}

void NewMachineModel::showExtraOutput(bool needed)
{
    if (m_baseRecord && needed)
        bases()->updateAddQueuePlugInOutput(m_baseRecord->getObjectId(), m_record->getObjectId());
}

// Another recipe

/// Machines get one more recipe, in front of the others. Animals give something else for their first one.
void NewMachineModel::updateRecipePlugIn(int plugInItemId, bool attached, bool mapLoaded)
{
    int material = 0;
    int product = 0;
    bases()->getPlugInExtraInputOutput(plugInItemId, material, product);
    if (material == 0 || product == 0 || m_allRawMaterials.empty())
        return;
    // Counted before the lists change, because the difference moves the chosen index. Index 1 of 3
    // recipes becomes 2 of 4, and 1 again when the front recipe leaves. Index 0, the plug-in's own
    // recipe, would then come to -1 and is clamped to 0.
    const int recipesBefore = getOptionNum();
    std::vector<int>& materials = m_allRawMaterials.front();
    // Keeps a second call for the same plug-in from inserting its recipe again.
    const bool isKnown = std::find(m_allProducts.begin(), m_allProducts.end(), product) != m_allProducts.end();
    const std::string type = m_record->getType();
    if (!attached)
        readCatalogue();
    else if (type == "gear" && !isKnown)
    {
        materials.insert(materials.begin(), material);
        m_allProducts.insert(m_allProducts.begin(), product);
    }
    else if (type == "animals" && !materials.empty() && !m_allProducts.empty())
    {
        materials.front() = material;
        m_allProducts.front() = product;
    }

    // The same recipe stays chosen, wherever it is now.
    const int option = std::clamp(m_optionIndex + getOptionNum() - recipesBefore, 0, std::max(0, getOptionNum() - 1));
    // With mapLoaded false the choice is made anew from the device and the record instead of being
    // moved. Later, attaching goes through changeOptionIndex, which also saves the choice, and
    // detaching through setOptionIndex, which doesn't.
    if (!mapLoaded)
    {
        chooseOption();
        setOptionIndex(m_optionIndex);
    }
    else if (attached)
        changeOptionIndex(option);
    else
        setOptionIndex(option);
}

// By-products

/// What the plug-in has made of the material, if it still is the same one and has room.
void NewMachineModel::addByproduct()
{
    if (!m_baseRecord || !m_byproductRecord || m_record->queued_extra_products.empty() ||
        m_record->queued_extra_oids.empty())
        return;
    const int byproduct = m_record->queued_extra_products.front();
    const int plugIn = m_record->queued_extra_oids.front();
    // An entry counts only for the plug-in it was queued with: after a swap the object ids differ
    // and nothing is added. The entry itself stays in the queue here.
    if (byproduct < 1 || plugIn != m_byproductRecord->getObjectId() ||
        m_byproductRecord->curr_products->count() >= byproductRoom)
        return;
    m_byproductRecord->curr_products->addObject(engine::String::create(std::to_string(byproduct)));
    bases()->updateByProductPlugInOutput(m_baseRecord->getObjectId(), m_record->getObjectId(), plugIn);
}
