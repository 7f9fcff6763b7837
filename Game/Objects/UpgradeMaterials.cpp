#include "Game/Objects/UpgradeMaterials.h"

#include <algorithm>

int UpgradeMaterials::getRequiredMaterialCount(int itemId) const
{
    const auto found = std::find_if(m_conditions.begin(), m_conditions.end(),
                                    [&](const UpgradeCond& condition) { return condition.item_id == itemId; });
    return found == m_conditions.end() ? 0 : found->qty;
}
