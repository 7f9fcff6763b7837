#pragma once

#include "Engine/Base/Object.h"

#include <string>

namespace engine
{
class Dictionary;
class String;
}
class StoreData;

/// The catalogue: every item of the game by its id.
class CStoreController
{
public:
    CStoreController();
    ~CStoreController();
    CStoreController(const CStoreController&) = delete;
    CStoreController& operator=(const CStoreController&) = delete;

    /// Null for an unknown item.
    StoreData* getStoreData(int id) const;
    StoreData* getStoreData(const std::string& id) const;
    /// The records by id, as a text, in the catalogue's order.
    engine::Dictionary* getStoreDict() const { return m_items; }

    /// Texts in the player's language, by item id and property. They wait here until they are merged into the records.
    engine::Dictionary* getStoreLang();
    void clearStoreLang();

    /// Before a new catalogue comes: keeps the old records for the objects that still use them.
    void swapStoreData();
    void clearTempStoreData();

    /// The first map expansion for coins that reaches the size, -1 for none.
    int getExpandItemId(int size) const;
    /// Whether the item is made by something of that type.
    bool isProductOfProducerType(int id, const std::string& typeName) const;
    /// The ids of a barn tab's items, or of all for an empty text, as "[1,2]".
    engine::String* getItemIdByTypeStr(const char* barnTab) const;

private:
    engine::Ref<engine::Dictionary> m_items;
    engine::Ref<engine::Dictionary> m_texts;
    engine::Ref<engine::Dictionary> m_oldItems;
};
