/*
 * Turns the engine's dictionaries and arrays into typed upgrade conditions. readUpgradeMaterials
 * takes either shape of a level and hands the entries to readUpgradeCond, which picks a type from
 * the key; what is still kRequireCollectProduct after that is dropped. A level that is null or of
 * another class gives an empty list.
 */
#include "Game/Objects/UpgradeMaterials.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/Util/NumberOf.h"
#include "Game/Goods/Shop/PayMethod.h"
#include "Game/Objects/Upgrade/UpgradeEvents.h"

#include <algorithm>
#include <cstdlib>

UpgradeCond readUpgradeCond(const std::string& key, const engine::Object* value)
{
    const auto* const details = dynamic_cast<const engine::Dictionary*>(value);
    const auto get = [details](const char* name) { return details ? details->objectForKey(name) : nullptr; };
    UpgradeCond condition;
    condition.item_id = std::atoi(key.c_str());
    condition.qty = numberOf(details ? get("qty") : value);
    condition.rp_price = getGemsToPay(numberOf(get("rp_price")));
    // atoi gives 0 for a key that does not start with a number, so "coins" and event names fall
    // through to the tests below with item_id 0.
    if (condition.item_id > 0)
        condition.type = kRequireConsumeItem;
    else if (key == "coins")
        condition.type = kRequireConsumeCoins;
    else if (!findUpgradeEvent(key))
        condition.type = kRequireCollectProduct;
    else
    {
        condition.type = kRequireEvent;
        condition.event.name = key;
        if (const auto* const subject = dynamic_cast<const engine::String*>(get("id")))
            condition.event.param = subject->text();
        const int level = numberOf(get("level"));
        // Level 12 with star 3 becomes 1000 * 12 + 3 = 12003. The star only has to be present to
        // choose this form; without it the level stands alone.
        condition.item_id = get("star") ? UpgradeCond::orderStep * level + numberOf(get("star")) : level;
    }
    return condition;
}

UpgradeMaterials readUpgradeMaterials(const engine::Object* level)
{
    UpgradeMaterials materials;
    const auto add = [&materials](const UpgradeCond& condition)
    {
        if (condition.type != kRequireCollectProduct)
            materials.addUpgardMaterial(condition);
    };
    if (const auto* const counts = dynamic_cast<const engine::Dictionary*>(level))
        for (const auto& [key, count] : *counts)
            add(readUpgradeCond(key, count));
    const auto* const list = dynamic_cast<const engine::Array*>(level);
    for (int i = 0; list && i < list->count(); ++i)
    {
        const auto* const entry = dynamic_cast<const engine::Dictionary*>(list->objectAtIndex(i));
        const auto* const id = entry ? dynamic_cast<const engine::String*>(entry->objectForKey("id")) : nullptr;
        if (!entry)
            continue;
        UpgradeCond condition = readUpgradeCond(id ? id->text() : "", entry);
        condition.event.param.clear(); // the id names the event itself
        if (const engine::Object* const product = id ? nullptr : entry->objectForKey("produce"))
        {
            condition.item_id = numberOf(product);
            // Has to be set before add, which would drop the entry as kRequireCollectProduct.
            condition.type = kRequireProduceItem;
        }
        add(condition);
    }
    return materials;
}

int UpgradeMaterials::getRequiredMaterialCount(int itemId) const
{
    // Events are passed over because their item_id is a level: one that asks for level 5 would
    // otherwise answer for item 5. Asking for item 0 finds the coins.
    const auto isAbout = [itemId](const UpgradeCond& condition)
    { return condition.type != kRequireEvent && condition.item_id == itemId; };
    const auto found = std::find_if(m_conditions.begin(), m_conditions.end(), isAbout);
    return found == m_conditions.end() ? 0 : found->qty;
}
