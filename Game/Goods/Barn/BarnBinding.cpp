/*
 * Makes the barn and its goods available to scripts under the module name "Game". The work is done
 * by initialising two static objects, so no function here has to be called. Scripts reach the C++
 * methods through the texts given here, and goods that they get from the barn are then used
 * through the methods of ProduceData.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Game/Farm/Scene/SceneType.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/Barn/ProduceData.h"

using engine::overload;
using engine::ScriptClass;

// StoreData is named as the second type beside ProduceData, and a script makes new goods from a
// StoreData. The text in each entry is the name that scripts see: a C++ method can be renamed
// without harm to them, but a changed text breaks each script that calls it.
static const auto goods = ScriptClass<ProduceData, StoreData>("Game", "ProduceData")
                              .constructor<StoreData*>()
                              .method("getNum", &ProduceData::getNum)
                              .method("setNum", &ProduceData::setNum)
                              .method("getProducerId", &ProduceData::getProducerId)
                              .method("setProducerId", &ProduceData::setProducerId)
                              .method("getSellFor", &ProduceData::getSellFor)
                              .method("setSellFor", &ProduceData::setSellFor)
                              .method("getTradeFor", &ProduceData::getTradeFor)
                              .method("setTradeFor", &ProduceData::setTradeFor)
                              .method("getGiftLevel", &ProduceData::getGiftLevel)
                              .method("setGiftLevel", &ProduceData::setGiftLevel)
                              .method("setSelected", &ProduceData::setSelected)
                              .method("getIsSelected", &ProduceData::getIsSelected);

// Some names appear more than once, for instance addProductToStore with three lists of parameters.
// For those, overload<...> spells out the parameter types, because the bare address of an
// overloaded method is ambiguous and would not compile. A new overload in BarnController therefore
// needs its own entry here, and a method that gains its first overload needs its entry changed.
// Default arguments from the header are not part of a method pointer. The methods that edit the
// sorted list directly are not offered to scripts, which change it through the counts.
static const auto barn =
    ScriptClass<BarnController>("Game", "BarnController")
        .constructor<>()
        .method("onEnter", &BarnController::onEnter)
        .method("onExit", &BarnController::onExit)
        .method("sellItemInBarn", overload<ProduceData*, int>(&BarnController::sellItemInBarn))
        .method("sellItemInBarn",
                overload<const std::vector<int>&, const std::vector<int>&>(&BarnController::sellItemInBarn))
        .method("useItemInBarn", &BarnController::useItemInBarn)
        .method("sellAllInBarn", &BarnController::sellAllInBarn)
        .method("buyItemFromShopByRCorCoin", &BarnController::buyItemFromShopByRCorCoin)
        .method("addProductToStore", overload<int, int, SceneType>(&BarnController::addProductToStore))
        .method("addProductToStore", overload<const std::string&, int, SceneType>(&BarnController::addProductToStore))
        .method("addProductToStore", overload<int, int>(&BarnController::addProductToStore))
        .method("deductProductFromStore", overload<int, int, SceneType, bool>(&BarnController::deductProductFromStore))
        .method("deductProductFromStore", overload<int, int>(&BarnController::deductProductFromStore))
        .method("getProductCount", &BarnController::getProductCount)
        .method("getProductData", overload<int>(&BarnController::getProductData))
        .method("getProductData", overload<const char*>(&BarnController::getProductData))
        .method("getProductDataByScene", overload<int, SceneType>(&BarnController::getProductDataByScene))
        .method("getProductDataByScene", overload<const char*, SceneType>(&BarnController::getProductDataByScene))
        .method("getProductDict", &BarnController::getProductDict)
        .method("getProductDictByScene", &BarnController::getProductDictByScene)
        .method("getCategoryById", &BarnController::getCategoryById)
        .method("getCategory", &BarnController::getCategory)
        .method("getProductListByCategory", &BarnController::getProductListByCategory)
        .method("clear", &BarnController::clear)
        .method("saveProductData", &BarnController::saveProductData)
        .method("loadProductData", &BarnController::loadProductData)
        .method("setCloseReturnHandler", &BarnController::setCloseReturnHandler)
        .method("getCloseReturnHandler", &BarnController::getCloseReturnHandler)
        .method("isBarnSortAscending", &BarnController::isBarnSortAscending);
