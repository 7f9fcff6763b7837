/*
 * Holds the BarnController members for product data: loading and saving, lookup by id, text, seed
 * or scene, counts, stock changes and the product lists. Lookups answer null and counts answer 0,
 * while getSortedPorductDataList gives a reference to an empty list. Many members come in pairs,
 * one with a SceneType and one without, and neither form calls the other here.
 */
#include "Game/Barn/BarnController.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Barn/ProduceData.h"
#include "Game/FarmScene/SceneType.h"

BarnController::BarnController()
{
    NOT_BUILT_YET;
}

// Defaulted out of line, so the members' destructors are instantiated in this file.
BarnController::~BarnController() = default;

void BarnController::onEnter()
{
    NOT_BUILT_YET;
}

void BarnController::onExit()
{
    NOT_BUILT_YET;
}

void BarnController::loadProductData()
{
    NOT_BUILT_YET;
}

void BarnController::saveProductData()
{
    NOT_BUILT_YET;
}

void BarnController::clear()
{
    NOT_BUILT_YET;
}

void BarnController::clearSortedProductList()
{
    NOT_BUILT_YET;
}

engine::Dictionary* BarnController::getProductDict()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Dictionary* BarnController::getProductDictByScene(SceneType)
{
    NOT_BUILT_YET;
    return nullptr;
}

ProduceData* BarnController::getProductData(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// A literal 0 picks this overload, as an exact match beats the conversion to a null const char*;
// nullptr picks the text one.
ProduceData* BarnController::getProductData(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

ProduceData* BarnController::getProductDataByScene(int, SceneType)
{
    NOT_BUILT_YET;
    return nullptr;
}

ProduceData* BarnController::getProductDataByScene(const char*, SceneType)
{
    NOT_BUILT_YET;
    return nullptr;
}

ProduceData* BarnController::getProductDataBySeedId(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// With 0 as the count, a test such as count >= 1 fails while count >= 0 passes.
int BarnController::getProductCount(int)
{
    NOT_BUILT_YET;
    return 0;
}

int BarnController::getCountOfAllScene(int)
{
    NOT_BUILT_YET;
    return 0;
}

BarnController::ProductList& BarnController::getSortedPorductDataList(SceneType)
{
    NOT_BUILT_YET;
    // The function returns a reference, so the list has to outlive the call, which a plain local
    // wouldn't. It is made once, on first use, and shared by later calls for whichever scene.
    // Since the reference isn't const, entries added by one caller would be seen by the next.
    static BarnController::ProductList none;
    return none;
}

int BarnController::getCategory(StoreData*)
{
    NOT_BUILT_YET;
    return 0;
}

int BarnController::getCategoryById(int)
{
    NOT_BUILT_YET;
    return 0;
}

// The bools and the ints convert into each other, so a wrong order among the last three arguments
// compiles silently.
void BarnController::getProductListByCategory(engine::Array*, int, SceneType, bool, int, bool)
{
    NOT_BUILT_YET;
}

int BarnController::addProductToStore(const std::string&, int, SceneType)
{
    NOT_BUILT_YET;
    return 0;
}

// The id and the amount are both ints, so nothing catches a swap; the overload above takes its
// first argument as text.
int BarnController::addProductToStore(int, int, SceneType)
{
    NOT_BUILT_YET;
    return 0;
}

int BarnController::addProductToStore(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

// The trailing bool isn't part of the two-argument form.
int BarnController::deductProductFromStore(int, int, SceneType, bool)
{
    NOT_BUILT_YET;
    return 0;
}

int BarnController::deductProductFromStore(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

void BarnController::pushFrontToProductList(ProduceData*, SceneType)
{
    NOT_BUILT_YET;
}

void BarnController::pushBackToProductList(ProduceData*, SceneType)
{
    NOT_BUILT_YET;
}

void BarnController::removeFromProductList(int, SceneType)
{
    NOT_BUILT_YET;
}

// Passing nullptr selects this overload, while a literal 0 selects the one with an int.
void BarnController::removeFromProductList(ProduceData*, SceneType)
{
    NOT_BUILT_YET;
}

void BarnController::onStoreProductChanged(int, SceneType)
{
    NOT_BUILT_YET;
}

void BarnController::setCloseReturnHandler(int)
{
    NOT_BUILT_YET;
}

void BarnController::doCloseReturn()
{
    NOT_BUILT_YET;
}

// A std::set keeps a repeated id once and sorts text by character, so "10" comes before "9" when
// it is walked.
size_t BarnController::getProductIds(std::set<std::string>&, engine::Dictionary*)
{
    NOT_BUILT_YET;
    return 0;
}

ProduceData* BarnController::getProduceDataFromDict(engine::Dictionary*, const std::string&)
{
    NOT_BUILT_YET;
    return nullptr;
}
