/*
 * Answers the selector's questions about one machine by going from the input to its producer and
 * on to the record. Each link may be missing, and the answer is then null, 0, -1, false or an
 * empty list. Products and materials are read once at construction, while the chosen option is
 * asked of the input each time. Products have two orders, that of all and that of the strip, and
 * the convert methods lead from one to the other.
 */
#include "Game/Objects/Machines/MachineProductSelectorController.h"

#include "Engine/Base/Array.h"
#include "Engine/Render/Sprite.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/GearTokenDataManager.h"
#include "Game/Objects/Machines/LimitedProducts.h"
#include "Game/Objects/Machines/MachineGoods.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Objects/Machines/MakerUI.h"

bool IMachineProductSelectorController::isAdditionProductButNotUsed(int productId)
{
    return GearTokenDataManager::getInstance()->isAdditionProductButNotUsed(getMachineId(), productId);
}

MachineProductSelectorController::MachineProductSelectorController(MachineInput* input) : m_input(input)
{
    initAllProducts();
    initAllRawMaterials();
}

MakerUI* MachineProductSelectorController::getProducer() const
{
    return m_input ? m_input->getMakerUI() : nullptr;
}

AreaData* MachineProductSelectorController::getRecord() const
{
    const MakerUI* const producer = getProducer();
    return producer ? producer->m_areaData.get() : nullptr;
}

void MachineProductSelectorController::initAllProducts()
{
    if (AreaData* const record = getRecord())
        m_products = numbersOf(record->get_all_products());
}

void MachineProductSelectorController::initAllRawMaterials()
{
    // Every element adds one list, so the first index is the input's number and the second the
    // option's.
    if (AreaData* const record = getRecord())
        for (const engine::Object* const materials : *record->get_all_rawMaterials())
            m_rawMaterials.push_back(numbersOf(dynamic_cast<const engine::Array*>(materials)));
}

int MachineProductSelectorController::getMachineId()
{
    const MakerUI* const producer = getProducer();
    return producer ? producer->getId() : 0;
}

engine::Node* MachineProductSelectorController::getOptionArea()
{
    return m_input ? m_input->getMaterialImage() : nullptr;
}

bool MachineProductSelectorController::isMachineFlipped()
{
    const AreaData* const record = getRecord();
    return record && record->getFlipped();
}

bool MachineProductSelectorController::getIsUsing()
{
    MakerUI* const producer = getProducer();
    return producer && producer->isUsing();
}

std::vector<int> MachineProductSelectorController::getAllProducts()
{
    return m_products;
}

std::vector<int> MachineProductSelectorController::getAllRawMaterials(int input)
{
    return input >= 0 && input < getInputNum() ? m_rawMaterials[static_cast<size_t>(input)] : std::vector<int>();
}

int MachineProductSelectorController::getInputNum()
{
    return static_cast<int>(m_rawMaterials.size());
}

int MachineProductSelectorController::getOptionNum()
{
    // The first input's list stands for the number of options. Without inputs the -1 makes
    // changeOptionIndex refuse any index.
    return m_rawMaterials.empty() ? -1 : static_cast<int>(m_rawMaterials.front().size());
}

int MachineProductSelectorController::getOptionIndex()
{
    return m_input ? m_input->getCurrentInputMaterialIndex() : -1;
}

bool MachineProductSelectorController::changeOptionIndex(int allIndex)
{
    AreaData* const record = getRecord();
    // Choosing the current option again counts as no change and saves nothing. With 5 options, 0
    // to 4 pass. A record is found only through m_input, which is why it isn't tested again below.
    if (!record || allIndex == getOptionIndex() || allIndex < 0 || allIndex >= getOptionNum())
        return false;
    m_input->setCurrentInputMaterialIndex(allIndex);
    // Only the first input's material is saved with the index, even if the machine has more
    // inputs.
    const int material = m_rawMaterials.front()[static_cast<size_t>(allIndex)];
    MachineGoods::saveChoice(record, allIndex, std::to_string(material));
    return true;
}

std::vector<int> MachineProductSelectorController::getActiveProducts()
{
    // Sorted anew at each call, so a place in the strip holds only as long as the offer and the
    // locks stay as they are. An addition product not in use counts as locked here.
    return LimitedProducts::sortForOffer(getAllProducts(), [this](int product)
                                         { return isProductLocked(product) || isAdditionProductButNotUsed(product); });
}

int MachineProductSelectorController::convertAllToActive(int allIndex)
{
    // The product's id links the two orders. With all as 11, 12, 13 and the strip as 13, 11, 12,
    // index 2 is product 13, which stands at 0 in the strip.
    return placeOf(numberAt(allIndex, m_products), getActiveProducts());
}

int MachineProductSelectorController::convertActiveToAll(int activeIndex)
{
    return placeOf(numberAt(activeIndex, getActiveProducts()), m_products);
}

bool MachineProductSelectorController::isProductLocked(int productId)
{
    const StoreData* const product = GlobalData::instance()->getStoreData(productId);
    // Reaching the unlock level is enough: at level 7 a product for level 7 is open, one for level
    // 8 is locked. A product without store data counts as not locked.
    return product && GlobalData::instance()->getPlayerData()->getLevel() < product->getUnlockLevel();
}
