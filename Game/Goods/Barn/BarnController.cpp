/*
 * Keeps the goods of the barn in two places: a dictionary from id to ProduceData with the counts,
 * and a list that holds their order. Adding or deducting changes the dictionary and then raises
 * sigStoreProductChanged, through which onStoreProductChanged() brings the list up to date. Only
 * the order is written to the file here, and loading it relies on the dictionary being filled
 * already. The scene is passed on to listeners and scripts but does not select another store.
 */
#include "Game/Goods/Barn/BarnController.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Goods/Barn/ProduceData.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Files/IFileManager.h"
#include "Library/Util/NearestInt.h"

#include <algorithm>
#include <cstdint>
#include <cstdlib>

namespace
{
// Producers that getCategory() recognises by id, before it looks at the producer's type.
constexpr int seafoodHouse = 31000;
constexpr int beautyShop = 32000;
constexpr int kitchen = 600000;
constexpr int cookbook = 650007;
constexpr int workshop = 610000;

/// All farms share one file.
std::string orderPath()
{
    return getApp()->getAppContext()->getCachePath() + "/productdata_combarn_1";
}

void tellScripts(int id, SceneType scene)
{
    getApp()->getLuaService()->executeBarnProductChangedCallback(id, scene);
}
}

BarnController::BarnController() : m_products(engine::Dictionary::create())
{
    m_keyPrefix = "recentlySearchedBarnLayerwords_";
    // The list follows this signal, so code elsewhere that raises it also moves the goods to the
    // front.
    getApp()->getEventCenter()->sigStoreProductChanged.connect(this, &BarnController::onStoreProductChanged);
}

BarnController::~BarnController()
{
    // Saves the order once more, for the case that the barn goes without onExit().
    saveProductData();
}

void BarnController::onEnter()
{
    // Builds the order anew from the dictionary and the file, so a change of order that was not
    // saved is lost here.
    loadProductData();
}

void BarnController::onExit()
{
    saveProductData();
}

// What it holds

engine::Dictionary* BarnController::getProductDict()
{
    return m_products;
}

engine::Dictionary* BarnController::getProductDictByScene(SceneType)
{
    // The scene is ignored: all scenes share one dictionary.
    return m_products;
}

ProduceData* BarnController::getProductData(const char* id)
{
    // The check must come first, as a std::string cannot be built from a null pointer.
    return id ? getProduceDataFromDict(m_products, id) : nullptr;
}

ProduceData* BarnController::getProductData(int id)
{
    // The keys are decimal text, so the number 42 is looked up as "42".
    return getProduceDataFromDict(m_products, std::to_string(id));
}

ProduceData* BarnController::getProductDataByScene(int id, SceneType)
{
    return getProductData(id);
}

ProduceData* BarnController::getProductDataByScene(const char* id, SceneType)
{
    return getProductData(id);
}

// Goes from the seed to the first of its products and looks that one up in the barn. Null when the
// seed is unknown, when the first entry is not a String or when the barn does not hold the
// product.
ProduceData* BarnController::getProductDataBySeedId(int seedId)
{
    StoreData* const seed = GlobalData::instance()->getStoreData(seedId);
    const auto product = seed ? dynamic_cast<engine::String*>(seed->get_all_products()->first()) : nullptr;
    return product ? getProductData(product->toInt()) : nullptr;
}

int BarnController::getProductCount(int id)
{
    const ProduceData* const goods = getProductData(id);
    // Goods that are not in the barn count as 0.
    return goods ? goods->getNum() : 0;
}

int BarnController::getCountOfAllScene(int id)
{
    // There is one store for all scenes, so its count is already the total.
    return getProductCount(id);
}

BarnController::ProductList& BarnController::getSortedPorductDataList(SceneType)
{
    // This is the live list and not a copy. A change of a count can erase or move entries, so do
    // not add or deduct goods while walking through it.
    return m_sortedProducts;
}

// Sorts an item mainly by what produces it, and the first check that fits wins. BarnCategoryAll
// doubles as the answer for items that fit nowhere, among them a null item and one whose producer
// is unknown.
int BarnController::getCategory(StoreData* item)
{
    if (!item)
        return BarnCategoryAll;
    const int producerId = item->getProducer();
    if (!producerId)
        return BarnCategorySpecial;
    StoreData* const producer = GlobalData::instance()->getStoreData(producerId);
    if (!producer)
        return BarnCategoryAll;

    // Comes before the check of the kind, so these two stay in the kitchen even if their kind is
    // "production_house".
    if (producerId == kitchen || producerId == cookbook)
        return BarnCategoryKitchen;
    if (producer->getKind() == "production_house" || producerId == seafoodHouse || producerId == workshop ||
        producerId == beautyShop)
        return BarnCategoryCrafting;

    // Maps the type of the producer, not of the item. An item whose producer has the type "trees"
    // gets BarnCategoryTrees, while gear and buildings share one category.
    static constexpr struct
    {
        const char* producerType;
        BarnCategory category;
    } categories[] = {{"seeds", BarnCategoryFarming},
                      {"trees", BarnCategoryTrees},
                      {"animals", BarnCategoryAnimals},
                      {"gear", BarnCategoryGears},
                      {"buildings", BarnCategoryGears}};
    const std::string type = producer->getType();
    for (const auto& [producerType, category] : categories)
        if (type == producerType)
            return category;
    // Here the type of the item itself counts, and only after the table found nothing: a fishing
    // item whose producer has the type "animals" is listed under animals.
    if (item->getType() == "fishing")
        return BarnCategoryFish;
    return type == "collectable" ? BarnCategorySpecial : BarnCategoryAll;
}

int BarnController::getCategoryById(int id)
{
    return getCategory(GlobalData::instance()->getStoreData(id));
}

// Appends the goods of a category to the array in the order of the sorted list. The array is not
// emptied first. BarnCategoryAll lets all categories through, so an item that fits nowhere shows
// up only there.
void BarnController::getProductListByCategory(engine::Array* goods, int category, SceneType, bool selected, int firstId,
                                              bool resetSelection)
{
    if (!goods)
        return;
    for (const auto& entry : m_sortedProducts)
    {
        // Done before the filter, so goods of other categories and goods with a count of 0 get the
        // same selection state as those that are listed.
        if (resetSelection)
            entry->setSelected(selected);
        if (entry->getNum() < 1 || (category != BarnCategoryAll && getCategory(entry) != category))
            continue;
        // With the order 5, 7, 9 and a firstId of 9, an empty array ends up as 9, 5, 7. An id that
        // is not among the goods changes nothing.
        if (entry->getId() == firstId)
            goods->insertObject(entry, 0);
        else
            goods->addObject(entry);
    }
}

// Changes of the counts

int BarnController::addProductToStore(const std::string& id, int count, SceneType scene)
{
    // The number serves the item data and the listeners, but the text itself is the key in the
    // dictionary. It must be plain decimal: goods stored under "007" would not be found by the
    // number 7.
    const int itemId = std::atoi(id.c_str());
    StoreData* const item = GlobalData::instance()->getStoreData(itemId);
    // Items of the lab barn are handed over completely: the result is that of addItems(), and this
    // method neither stores them nor raises the signal.
    if (item && item->isInLabBarn())
        return LabBarnController::instance()->addItems(itemId, count, true);

    // Goods already held are raised even when there is no item data for them; only new goods need
    // it. The sum is made in 64 bits, so 2147483647 + 1 does not overflow before nearestInt()
    // turns it back into an int.
    if (ProduceData* const goods = getProduceDataFromDict(m_products, id))
        goods->setNum(nearestInt(int64_t{goods->getNum()} + count));
    else if (item)
    {
        const auto added = engine::Ref<ProduceData>::adopt(new ProduceData(item));
        // The count has to be set before the signal, because onStoreProductChanged() lists only
        // goods with a count above 0.
        added->setNum(count);
        m_products->setObject(added, id);
    }
    else
        return 0;

    // Raised after the dictionary has changed, as the listener reads the new count from there.
    getApp()->getEventCenter()->sigStoreProductChanged(itemId, scene);
    tellScripts(itemId, scene);
    return count;
}

int BarnController::addProductToStore(int id, int count, SceneType scene)
{
    return addProductToStore(std::to_string(id), count, scene);
}

int BarnController::addProductToStore(int id, int count)
{
    // Without a scene, the change is reported for the one that is current.
    return addProductToStore(id, count, currentScene());
}

// Returns what is left, which can be below 0: with 3 held, deducting 5 gives -2 and removes the
// goods. Goods that are not held also give 0, so 0 does not prove that something was taken.
int BarnController::deductProductFromStore(int id, int count, SceneType scene, bool notify)
{
    // The reference keeps the object alive after the dictionary lets go of it, since it is still
    // needed to find its entry in the sorted list.
    const engine::Ref<ProduceData> goods(getProductData(id));
    if (!goods)
        return 0;
    const int left = goods->getNum() - count;
    goods->setNum(left);
    if (left < 1)
    {
        // Goods at 0 or below leave the dictionary before the signal, so the listener finds
        // nothing there and only takes them off the list.
        m_products->removeObjectForKey(std::to_string(id));
        if (!notify)
            removeFromProductList(goods, scene);
    }
    // Without notify the signal is left out, which is why used-up goods are taken off the list by
    // hand above. Goods with some left then keep their place instead of moving to the front.
    if (notify)
        getApp()->getEventCenter()->sigStoreProductChanged(id, scene);
    // Scripts are told in both cases, whatever notify says.
    tellScripts(id, scene);
    return left;
}

int BarnController::deductProductFromStore(int id, int count)
{
    return deductProductFromStore(id, count, currentScene(), true);
}

void BarnController::clear()
{
    // Dictionary and list must be emptied together, or the list would go on showing goods that the
    // barn no longer holds. Neither listeners nor scripts are told.
    m_products->removeAll();
    clearSortedProductList();
}

// The order, in which the goods that changed last come first

void BarnController::onStoreProductChanged(int id, SceneType scene)
{
    ProduceData* const goods = getProductData(id);
    // Removing first keeps each id in the list once and moves changed goods to the front: 5, 7, 9
    // becomes 9, 5, 7 after a change of 9. It works by id, so it also finds goods that have left
    // the dictionary.
    removeFromProductList(id, scene);
    if (goods && goods->getNum() > 0)
        pushFrontToProductList(goods, scene);
}

void BarnController::pushFrontToProductList(ProduceData* goods, SceneType)
{
    if (goods)
        m_sortedProducts.emplace_front(goods);
}

void BarnController::pushBackToProductList(ProduceData* goods, SceneType)
{
    if (goods)
        m_sortedProducts.emplace_back(goods);
}

void BarnController::removeFromProductList(int id, SceneType)
{
    // Erases the first match only, which is enough as long as an id is listed once.
    const auto found = std::ranges::find_if(m_sortedProducts, [id](const auto& goods) { return goods->getId() == id; });
    if (found != m_sortedProducts.end())
        m_sortedProducts.erase(found);
}

void BarnController::removeFromProductList(ProduceData* goods, SceneType)
{
    // Compares the objects and not the ids, so another object with the same id stays in the list.
    const auto found = std::ranges::find_if(m_sortedProducts, [goods](const auto& other) { return other == goods; });
    if (found != m_sortedProducts.end())
        m_sortedProducts.erase(found);
}

void BarnController::clearSortedProductList()
{
    m_sortedProducts.clear();
}

// Rebuilds the order in two steps: first the ids from the file that the barn holds, then the goods
// that the file does not name. With 5, 7 and 9 in the barn and "9,5," in the file the order
// becomes 9, 5, 7. Counts are not read here.
void BarnController::loadProductData()
{
    clearSortedProductList();
    // Holds the ids that still need a place in the list. An id is taken out when it is placed.
    std::set<std::string> unlisted;
    getProductIds(unlisted, m_products);

    std::vector<char> bytes;
    if (getApp()->getFileManager()->readFromFile(orderPath().c_str(), bytes))
    {
        std::string id;
        for (const char byte : bytes) // The last one is zero, and ends the last number.
        {
            if (byte >= '0' && byte <= '9')
            {
                id += byte;
                continue;
            }
            // A number ends at any byte that is not a digit. erase() gives 1 only for an id that
            // still waits, so ids that the barn no longer holds and repeated ones are passed over.
            if (unlisted.erase(id))
                pushBackToProductList(getProductData(id.c_str()), SceneTypeDefault);
            // Needed also after an id that was passed over, or its digits would run into the next
            // number.
            id.clear();
        }
    }
    // Goes through the set in text order, so "10" comes before "9". If the file cannot be read,
    // all goods are placed here.
    for (const std::string& id : unlisted)
        pushBackToProductList(getProductData(id.c_str()), SceneTypeDefault);
}

void BarnController::saveProductData()
{
    // Writes the ids front to back with a comma after each, such as "9,5,7,", which is the form
    // that loadProductData() splits up. An empty list writes no bytes.
    std::string ids;
    for (const auto& goods : m_sortedProducts)
        ids += std::to_string(goods->getId()) + ",";
    // At the end of the program the files may have gone before the barn.
    if (Zentik::IFileManager* const files = getApp()->getFileManager())
        files->writeToFile(orderPath().c_str(), ids.data(), ids.size());
}

// Adds the keys to whatever the set already holds and returns the size of the whole set, not the
// number of ids added. A null dictionary adds nothing.
size_t BarnController::getProductIds(std::set<std::string>& ids, engine::Dictionary* goods)
{
    if (goods)
        for (const auto& entry : *goods)
            ids.insert(entry.key);
    return ids.size();
}

ProduceData* BarnController::getProduceDataFromDict(engine::Dictionary* goods, const std::string& key)
{
    // Null when there is no dictionary, no entry for the key or an entry of another type.
    return goods ? dynamic_cast<ProduceData*>(goods->objectForKey(key)) : nullptr;
}

// The barn window

void BarnController::setCloseReturnHandler(int handler)
{
    m_closeReturnHandler.reset(handler);
}

void BarnController::doCloseReturn()
{
    // The function may ask for another call.
    const engine::ScriptHandler handler = std::move(m_closeReturnHandler);
    // The call goes through the local handler, so one that the function sets meanwhile is kept in
    // m_closeReturnHandler for the next close.
    handler.call({engine::String::create("")});
}
