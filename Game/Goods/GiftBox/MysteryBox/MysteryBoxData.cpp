#include "Game/Goods/GiftBox/MysteryBox/MysteryBoxData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"

#include <algorithm>

using engine::String;

namespace
{
String* getText(engine::Object* entry, const char* key)
{
    return dynamic_cast<String*>(static_cast<engine::Dictionary*>(entry)->objectForKey(key));
}
}

MysteryBoxData::MysteryBoxData() : m_entries(engine::Array::create()) {}

MysteryBoxData::~MysteryBoxData() = default;

void MysteryBoxData::addRandomItem(engine::Dictionary* entry)
{
    if (entry)
        m_entries->addObject(entry);
}

/// An entry without a rate is never drawn, but keeps its position: the server knows the reward by it.
void MysteryBoxData::setItemRate()
{
    m_itemRates.clear();
    for (engine::Object* const entry : *m_entries)
    {
        const String* const rate = getText(entry, "item_rate");
        m_itemRates.push_back(rate ? std::max(0, rate->toInt()) : 0);
    }
}

String* MysteryBoxData::getRandomType(int position)
{
    engine::Object* const entry = m_entries->objectAtIndex(position);
    if (!entry)
        return nullptr;
    if (const String* const count = getText(entry, "item_num"))
        m_rewardNum = count->toInt();
    return getText(entry, "item_type");
}

void MysteryBoxData::resetMBoxData()
{
    m_entries->removeAll();
    m_itemRates.clear();
}
