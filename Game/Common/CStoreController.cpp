/*
 * Looks up and searches the item records, which sit in one dictionary under their ids as text.
 * Translated texts and the records of an earlier catalogue have dictionaries of their own, which
 * exist only while they are needed. The searches walk the whole catalogue and cast each value to
 * StoreData unchecked, so nothing else may be put into it.
 */
#include "Game/Common/CStoreController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/StoreData.h"
#include "Game/Common/Util/GameUtil.h"

#include <charconv>
#include <iterator>

using engine::Dictionary;

namespace
{
StoreData* recordOf(const engine::Ref<engine::Object>& value)
{
    return static_cast<StoreData*>(value.get());
}
}

CStoreController::CStoreController() : m_items(Dictionary::create()) {}

CStoreController::~CStoreController() = default;

StoreData* CStoreController::getStoreData(int id) const
{
    // The longest int, -2147483648, takes 11 characters. No closing zero is written, so the end is
    // passed along with the text.
    char text[16];
    const char* const end = std::to_chars(text, std::end(text), id).ptr;
    return static_cast<StoreData*>(m_items->objectForKey(std::string_view(text, end)));
}

StoreData* CStoreController::getStoreData(const std::string& id) const
{
    return static_cast<StoreData*>(m_items->objectForKey(id));
}

Dictionary* CStoreController::getStoreLang()
{
    // Made on demand, so after clearStoreLang the next call starts with an empty dictionary.
    if (!m_texts)
        m_texts = Dictionary::create();
    return m_texts;
}

void CStoreController::clearStoreLang()
{
    m_texts = nullptr;
}

void CStoreController::swapStoreData()
{
    // The copy is a dictionary of its own, so emptying m_items doesn't empty it. With the fast
    // switch on nothing is kept, and an earlier copy is let go.
    m_oldItems = GlobalData::instance()->getFastSwitch() ? nullptr : Dictionary::create(m_items);
}

void CStoreController::clearTempStoreData()
{
    m_oldItems = nullptr;
}

int CStoreController::getExpandItemId(int size) const
{
    for (const auto& [id, value] : *m_items)
    {
        // The first match wins, not the closest: for size 15, an item of 30 that stands before one
        // of 20 is taken.
        const StoreData* const item = recordOf(value);
        if (item->getSize() >= size && item->getRpPrice() == 0 && item->getType() == "expand_ranch")
            return item->getId();
    }
    return -1;
}

bool CStoreController::isProductOfProducerType(int id, const std::string& typeName) const
{
    const StoreData* const item = getStoreData(id);
    // Takes two lookups, from the item to its producer. If either is unknown the answer is false.
    const StoreData* const producer = item ? getStoreData(item->getProducer()) : nullptr;
    return producer && producer->getType() == typeName;
}

engine::String* CStoreController::getItemIdByTypeStr(const char* barnTab) const
{
    // Null counts as an empty text, which lets every item through. Only the argument is put in
    // lower case, so a record's barn_tab must be in lower case to match.
    const std::string tab = GameUtil::getLowerCase(barnTab ? barnTab : "");
    std::string ids;
    for (const auto& [id, value] : *m_items)
    {
        if (!tab.empty() && tab != recordOf(value)->getStringValue("barn_tab"))
            continue;
        // The comma goes before each id but the first, so no match gives "[]" and one gives "[1]".
        if (!ids.empty())
            ids += ',';
        ids += id;
    }
    return engine::String::create("[" + ids + "]");
}
