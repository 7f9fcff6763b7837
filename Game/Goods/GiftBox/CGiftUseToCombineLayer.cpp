/*
 * Offers the bases onto which a decoration can be combined, in the strip inherited from
 * CGiftUseToGearLayer. initWithChildId gathers the bases before the panel is built and fails if
 * none remains. Each cell carries its base's id as an Integer, which onMenuPressed reads and onUse
 * hands to CGiftService together with the gift's position.
 */
#include "Game/Goods/GiftBox/CGiftUseToCombineLayer.h"

#include "Engine/Base/Values.h"
#include "Engine/Scene/Node.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Goods/GiftBox/CGiftService.h"
#include "Game/Goods/Shop/CShopController.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/CombinedBases/CombineController.h"

#include <algorithm>

// Tries the id times 100 before the id itself: base 1234 is looked up as item 123400, then as
// 1234.
int findBaseInShop(int baseId)
{
    constexpr int shopItemFactor = 100;
    for (const int id : {baseId * shopItemFactor, baseId})
        if (StoreData* const item = GlobalData::instance()->getStoreData(id);
            item && controllers()->getShopController()->willItemShowInShop(item))
            return item->getId();
    return 0;
}

bool CGiftUseToCombineLayer::initWithChildId(int childId)
{
    m_childId = childId;
    return getValidBase() && init();
}

bool CGiftUseToCombineLayer::getValidBase()
{
    m_validBases.clear();
    controllers()->getCombineController()->getItemCombinedBases(m_childId, m_validBases);
    std::erase_if(m_validBases, [this](int baseId) { return !isBaseValid(baseId); });
    return !m_validBases.empty();
}

// One of four is enough: the base is placed, among the gifts, in the warehouse or shown in the
// shop.
bool CGiftUseToCombineLayer::isBaseValid(int baseId)
{
    std::vector<AreaBase*> placed;
    CGameMapHelper::getAreasById(baseId, placed);
    return !placed.empty() || CGiftService::instance()->getGiftItemCountById(baseId, false) > 0 ||
           controllers()->getWarehouseController()->hasStored(baseId) || findBaseInShop(baseId);
}

void CGiftUseToCombineLayer::fillTable()
{
    // Highest id first.
    std::ranges::sort(m_validBases, std::greater());
    std::vector<engine::Node*> cells;
    for (const int baseId : m_validBases)
        cells.push_back(createCell(baseId));
    showCells(cells);
}

engine::Node* CGiftUseToCombineLayer::createCell(int baseId)
{
    return CGiftUseToGearLayer::createCell(baseId, loadIcon(baseId), engine::Integer::create(baseId));
}

void CGiftUseToCombineLayer::onMenuPressed(engine::Object* sender)
{
    // close takes the layer off its parent, which could destroy it while this method still runs.
    const engine::Ref<CGiftUseToCombineLayer> self(this);
    // The close button carries no Integer, so base is null for it.
    const auto* const base = dynamic_cast<engine::Integer*>(static_cast<engine::Node*>(sender)->getUserObject());
    // Once the gift is gone, pressing a base does nothing, while the close button still closes.
    const bool isThere = findGift() >= 0;
    if (base && !isThere)
        return;
    // Without a base, the decoration stands for itself.
    if (isThere && (!base || !isScrollMoved()))
        onUse(base ? base->getValue() : 0);
    close();
}

void CGiftUseToCombineLayer::onUse(int baseId)
{
    CGiftService::instance()->onUseCombineChildToBaseConfirmed(findGift(), baseId);
}
