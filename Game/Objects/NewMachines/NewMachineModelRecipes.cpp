/*
 * Answers which recipes the machine has, which one is chosen and which products the player's
 * mastery has opened. chooseOption finds the index from the device's memory and the record;
 * setOptionIndex changes it and writes the material to the record, where chooseOption looks for
 * it. The selector has its own order of products, so its indexes pass through the two convert
 * methods. The recipe lists and the mastery tables have to be filled before chooseOption runs, as
 * it tests against both.
 */
#include "Game/Objects/NewMachines/NewMachineModel.h"

#include "Engine/Base/Array.h"
#include "Engine/Files/UserDefaults.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Daily/Activities/ActivityUtil.h"
#include "Game/Farm/Map/MapPosition.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/GearTokenDataManager.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Objects/Machines/MachineGoods.h"

#include <algorithm>

using engine::Array;

namespace
{
constexpr int masteryLevels = 4;
}

int NewMachineModel::getRawMaterialID(int index) const
{
    return numberAt(index, getAllRawMaterials(0));
}

int NewMachineModel::getProductID(int index) const
{
    return numberAt(index, m_allProducts);
}

int NewMachineModel::getOptionNum() const
{
    // No inputs give -1; a first input with an empty list gives 0.
    return m_allRawMaterials.empty() ? -1 : static_cast<int>(m_allRawMaterials.front().size());
}

/// What the server says the machine works on wins over what the device remembers of the place.
void NewMachineModel::chooseOption()
{
    const MapPosition tile(m_record->getPosX(), m_record->getPosY());
    const int chosen = engine::UserDefaults::instance()->getInt(tile.optionKey().c_str(), 0);
    // Another player on this device may have chosen what this one hasn't unlocked.
    const bool isOpen = chosen >= 0 && chosen < getOptionNum() && !isProductLocked(getProductID(chosen));
    m_optionIndex = isOpen ? chosen : 0;
    // A limited item that is no longer active puts the choice back to 0, even if the device
    // remembers another. Otherwise a material that belongs to a recipe wins, without a test for
    // locks.
    const int present = m_record->getIntValue("current_raw_materials");
    LimitedProducts::isReady();
    if (LimitedProducts::isLimitedItem(present) && !LimitedProducts::isActiveLimitedItem(present))
        m_optionIndex = 0;
    else if (const int recipe = findRecipe(present); recipe >= 0)
        m_optionIndex = recipe;
}

void NewMachineModel::setOptionIndex(int index)
{
    m_optionIndex = index;
    m_record->setIntValue("current_raw_materials", getRawMaterialID(index));
    notifyObservers(NewMachineEvent::OptionChanged);
}

bool NewMachineModel::changeOptionIndex(int index)
{
    if (refuses() || index == m_optionIndex)
        return false;
    MachineGoods::saveChoice(m_record, index, std::to_string(getRawMaterialID(index)));
    setOptionIndex(index);
    return true;
}

// The order of the selector

std::vector<int> NewMachineModel::getActiveProducts() const
{
    LimitedProducts::isReady();
    return LimitedProducts::sortForOffer(m_allProducts,
                                         [this](int product)
                                         {
                                             return isProductLocked(product) ||
                                                    GearTokenDataManager::getInstance()->isAdditionProductButNotUsed(
                                                        getID(), product);
                                         });
}

int NewMachineModel::convertAllToActive(int index) const
{
    const int product = getProductID(index);
    // With a catalogue of 10, 20, 30 offered as 20, 30, 10, index 0 becomes 2, and
    // convertActiveToAll turns 2 back into 0.
    return product > 0 ? std::max(0, placeOf(product, getActiveProducts())) : 0;
}

int NewMachineModel::convertActiveToAll(int index) const
{
    const int product = numberAt(index, getActiveProducts());
    return product > 0 ? std::max(0, placeOf(product, m_allProducts)) : 0;
}

// Mastery

void NewMachineModel::readMastery()
{
    StoreData* const item = GlobalData::instance()->getStoreData(getID());
    // The record's own table goes before that of the store item, and a table counts only with
    // exactly four entries. Levels and products are looked up apart, so they may come from
    // different sources.
    const auto find = [this, item](Array* (StoreData::*list)()) -> const Array*
    {
        for (StoreData* const source : {static_cast<StoreData*>(m_record), item})
            if (const Array* const entries = source ? (source->*list)() : nullptr;
                entries && entries->count() == masteryLevels)
                return entries;
        return nullptr;
    };
    if (const Array* const levels = find(&StoreData::getMachineMasteryLevels))
        for (engine::Object* const points : *levels)
            m_masteryOfLevels.push_back(numberOf(points));
    if (const Array* const products = find(&StoreData::getMachineMasteryProducts))
        for (engine::Object* const entry : *products)
        {
            // A row is added even when the entry is no array, to keep the row numbers in step with
            // the levels.
            std::vector<int>& unlocked = m_productsOfLevels.emplace_back();
            const auto* const ids = dynamic_cast<const Array*>(entry);
            for (int i = 0; ids && i < ids->count(); ++i)
            {
                unlocked.push_back(numberOf(ids->objectAtIndex(i)));
                m_unlockLevelOfProducts[unlocked.back()] = static_cast<int>(m_productsOfLevels.size()) - 1;
            }
        }
}

bool NewMachineModel::isProductLocked(int productId) const
{
    // Without a table nothing is locked; with one, a product missing from it is. Given thresholds
    // of 0, 100, 300 and 600, a product of level 2 is locked at 299 points and open at 300.
    if (m_unlockLevelOfProducts.empty())
        return false;
    const auto level = m_unlockLevelOfProducts.find(productId);
    const int points = GlobalData::instance()->getPlayerData()->getMachineMastery(getID());
    return level == m_unlockLevelOfProducts.end() || points < numberAt(level->second, m_masteryOfLevels);
}

int NewMachineModel::getCustActMasteryFactor(bool refresh)
{
    StoreData* const item = GlobalData::instance()->getStoreData(getID());
    if (!item || !item->isMachineMasteryAvailable())
        return 1;
    // The factor is asked for only on refresh; other calls get the last one, or 1 before the first
    // refresh.
    if (refresh)
        m_masteryFactor = ActivityUtil::getMasteryPointFactor();
    return m_masteryFactor;
}
