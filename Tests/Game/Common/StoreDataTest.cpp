/*
 * Checks how StoreData reads its properties, what one record takes over from another, and how
 * CStoreController searches its catalogue. Records are built from texts by makeItem(), and the
 * tests add numbers and booleans with the other setters. The catalogue is filled through its
 * dictionary, where the key is the id written as text, and getStoreData() then finds a record by
 * its number.
 */
#include "Game/Common/StoreData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/GlobalData.h"
#include "Game/Goods/Shop/LimitConfig.h"

#include <gtest/gtest.h>

using engine::Ref;

namespace
{
Ref<StoreData> makeItem(int id, std::initializer_list<std::pair<const char*, const char*>> texts = {})
{
    auto item = Ref<StoreData>::adopt(new StoreData);
    item->setId(id);
    for (const auto& [name, text] : texts)
        item->setStringValue(name, text);
    return item;
}
}

TEST(StoreData, ReadsTheCatalogueWhateverTypesItWrites)
{
    // An item with nothing but an id shows the defaults; getRealId() falls back to that id while
    // there is no "ref_id".
    const Ref<StoreData> silent = makeItem(7);
    EXPECT_TRUE(silent->isBuyable() && silent->canSell() && !silent->willScale());
    EXPECT_EQ(silent->getScale(), 1);
    EXPECT_EQ(silent->getSceneMask(), 1);
    EXPECT_EQ(silent->getNeedAddOn(), -1);
    EXPECT_EQ(silent->getRealId(), 7);

    const Ref<StoreData> item = makeItem(8, {{"can_sell", "NO"}, {"scale", "0.500000"}, {"ref_id", "9"}});
    item->setBoolValue("buyable", false);
    item->setIntValue("percent", 50);
    item->setIntValue("scene", 2);
    EXPECT_FALSE(item->isBuyable() || item->canSell());
    EXPECT_EQ(item->getScale(), 0.5f);
    EXPECT_EQ(item->getPercent(), 50) << "a whole number counts as well";
    EXPECT_EQ(item->getSceneMask(), 2);
    EXPECT_EQ(item->getRealId(), 9);
    // The whole number replaces the text "0.500000" under the same name, and getScale() reads
    // either.
    item->setIntValue("scale", 2);
    EXPECT_EQ(item->getScale(), 2);
}

TEST(StoreData, AnswersForTheRecordsMadeFromIt)
{
    const Ref<StoreData> item = makeItem(3, {{"name", "Mill"}});
    item->get_all_products()->addObject(engine::String::create("4"));
    item->setLimitConfig(1, 2, 3, 4);
    // The second call replaces the first, so the duration is its second number, 6.
    item->setLimitConfig(5, 6, 7, 8);
    const Ref<StoreData> placed = makeItem(0);
    placed->mergeProperties(item.get());
    EXPECT_EQ(placed->getId(), 3);
    EXPECT_EQ(placed->getName(), "Mill");
    // This compares pointers: both records share one list, so a product added through one shows in
    // the other.
    EXPECT_EQ(placed->get_all_products(), item->get_all_products());
    EXPECT_EQ(placed->getLimitConfig()->duration, 6);

    engine::Array* const materials = placed->get_all_rawMaterials();
    EXPECT_EQ(materials->count(), 0);
    EXPECT_EQ(placed->get_all_rawMaterials(), materials) << "an empty list that was made stays";
}

TEST(CStoreController, FindsItemsByWhatTheyAre)
{
    CStoreController catalogue;
    const auto add = [&](int id, const char* type, const char* tab, int size, int premiumPrice)
    {
        const Ref<StoreData> item = makeItem(id, {{"type", type}, {"barn_tab", tab}});
        item->setIntValue("size", size);
        item->setIntValue("rp_price", premiumPrice);
        catalogue.getStoreDict()->setObject(item.get(), std::to_string(id));
    };
    add(30, "expand_ranch", "", 8, 5);
    add(31, "expand_ranch", "", 4, 0);
    add(32, "expand_ranch", "", 6, 0);
    add(12, "seeds", "seeds", 0, 0);
    add(11, "seeds", "seeds", 0, 0);
    catalogue.getStoreData(12)->setIntValue("producer", 31);

    // Item 32 with size 6 is large enough for 5. For 7 there would be item 30 with size 8, but its
    // "rp_price" is above zero, so it is passed over and the answer is -1.
    EXPECT_EQ(catalogue.getExpandItemId(5), 32);
    EXPECT_EQ(catalogue.getExpandItemId(7), -1);
    // Capitals don't matter, and the ids come in the order in which they were added, 12 before 11.
    EXPECT_EQ(catalogue.getItemIdByTypeStr("Seeds")->text(), "[12,11]");
    EXPECT_EQ(catalogue.getItemIdByTypeStr("fish")->text(), "[]");
    // The way goes from item 12 to its producer, 31, whose type is compared. Item 11 has no
    // producer, and an unknown id gives null.
    EXPECT_TRUE(catalogue.isProductOfProducerType(12, "expand_ranch"));
    EXPECT_FALSE(catalogue.isProductOfProducerType(11, "expand_ranch") || catalogue.getStoreData(-1));
}
