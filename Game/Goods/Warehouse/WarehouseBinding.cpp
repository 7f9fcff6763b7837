/*
 * Makes the warehouse classes callable from scripts, under "Game". Each constant is a ScriptClass
 * whose chained calls list the entries of one C++ class, and since the constants live at namespace
 * scope, the chains run during static initialization, in the order they stand here. No function
 * has to be called for it, and nothing outside can name the constants. The C++ side of an entry is
 * checked by the compiler, while its string is only text that scripts have to match.
 */
#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/IDataObject.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/DecorationWarhouseLevelUpCallBack.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/UI/Alert/QMAlertWindow.h"

using engine::overload;
using engine::ScriptClass;

namespace
{
// The strings repeat the C++ spelling exactly, createStroage and ClearStorageData included;
// changing one here alone changes the name that scripts must call. Where a method name is
// overloaded, its plain address would be ambiguous, so overload picks the version by its parameter
// types: clickedButtonAtIndex the one with an index and a window, getStorageNum the one taking a
// StoreData. Adding an overload to another method in this list makes its line fail to compile
// until it is given the same treatment.
const auto building =
    ScriptClass<BuildingUI, AreaBase>("Game", "BuildingUI")
        .function("createStroage", &BuildingUI::createStroage)
        .function("sharedInstanceVariable", &BuildingUI::sharedInstanceVariable)
        .function("createBuildingForUI", &BuildingUI::createBuildingForUI)
        .function("isWareHouse", &BuildingUI::isWareHouse)
        .field("alreadyOnEnter", &BuildingUI::alreadyOnEnter)
        .field("alreadyOnExit", &BuildingUI::alreadyOnExit)
        .field("neighbourPrice", &BuildingUI::neighbourPrice)
        .method("setIsCompleted", &BuildingUI::setIsCompleted)
        .method("getIsCompleted", &BuildingUI::getIsCompleted)
        .method("setIsNew", &BuildingUI::setIsNew)
        .method("getIsNew", &BuildingUI::getIsNew)
        .method("setAcceptedNum", &BuildingUI::setAcceptedNum)
        .method("getAcceptedNum", &BuildingUI::getAcceptedNum)
        .method("setBuyCount", &BuildingUI::setBuyCount)
        .method("getBuyCount", &BuildingUI::getBuyCount)
        .method("setPendingAmount", &BuildingUI::setPendingAmount)
        .method("getPendingAmount", &BuildingUI::getPendingAmount)
        .method("setLevel", &BuildingUI::setLevel)
        .method("getLevel", &BuildingUI::getLevel)
        .method("ClearStorageData", &BuildingUI::ClearStorageData)
        .method("clickedButtonAtIndex", overload<int, QMAlertWindow*>(&BuildingUI::clickedButtonAtIndex))
        .method("isAlreadyOnEnter", &BuildingUI::isAlreadyOnEnter)
        .method("isAlreadyOnExit", &BuildingUI::isAlreadyOnExit)
        .method("incompleteBuy", &BuildingUI::incompleteBuy)
        .method("finishWarehouse", &BuildingUI::finishWarehouse)
        .method("getCurStorageNum", &BuildingUI::getCurStorageNum)
        .method("getMaxStorageNum", &BuildingUI::getMaxStorageNum)
        .method("isSelected", &BuildingUI::isSelected)
        .method("storageObject", &BuildingUI::storageObject)
        .method("getStorageNum", overload<StoreData*>(&BuildingUI::getStorageNum))
        .method("getAnimalCountFromStorageNum", &BuildingUI::getAnimalCountFromStorageNum)
        .method("setLevelupNeededMaterialNum", &BuildingUI::setLevelupNeededMaterialNum)
        .method("getLevelupNeededMaterialNum", &BuildingUI::getLevelupNeededMaterialNum)
        .method("saveStorageData", &BuildingUI::saveStorageData)
        .method("loadStorageData", &BuildingUI::loadStorageData)
        .method("isWareHouseContain", &BuildingUI::isWareHouseContain)
        .method("collectCollectableDecoration", &BuildingUI::collectCollectableDecoration)
        .method("setShowId", &BuildingUI::setShowId);

// Getters only: by these entries a script can ask for the level, its limits and the level-up
// context, but none of them sets the level. The entries named for levelling up are bound with
// WarehouseController.
const auto levels = ScriptClass<DecorationWarehouseLevelSetting>("Game", "DecorationWarehouseLevelSetting")
                        .method("getCapacity", &DecorationWarehouseLevelSetting::getCapacity)
                        .method("getMaxLevel", &DecorationWarehouseLevelSetting::getMaxLevel)
                        .method("getCurrentLevel", &DecorationWarehouseLevelSetting::getCurrentLevel)
                        .method("getLevelupContext", &DecorationWarehouseLevelSetting::getLevelupContext);

// The entries are all named as getters or tests; those for storing and placing decorations,
// storageDecoration and placeDecoration, belong to WarehouseController, as does the one that hands
// out this context. This chain runs before the controller's, because such objects in one source
// file are initialized in order of definition, so the class is registered by the time the
// controller's entries are.
const auto decorations =
    ScriptClass<DecorationWarehouseContext>("Game", "DecorationWarehouseContext")
        .method("getStorageNum", &DecorationWarehouseContext::getStorageNum)
        .method("getStorageNumByItemId", &DecorationWarehouseContext::getStorageNumByItemId)
        .method("getAvailableObjectIdByItemId", &DecorationWarehouseContext::getAvailableObjectIdByItemId)
        .method("getStoredData", &DecorationWarehouseContext::getStoredData)
        .method("getCurrentStorageNum", &DecorationWarehouseContext::getCurrentStorageNum)
        .method("getCurItemStackCount", &DecorationWarehouseContext::getCurItemStackCount)
        .method("getCurrentCapacity", &DecorationWarehouseContext::getCurrentCapacity)
        .method("getNextLevelCapacity", &DecorationWarehouseContext::getNextLevelCapacity)
        .method("isMaxLevel", &DecorationWarehouseContext::isMaxLevel)
        .method("getDummyAreabase", &DecorationWarehouseContext::getDummyAreabase);

// Two functions and no method: a script can get the callback object and purge it, but has no entry
// here for calling anything on it. The class and its functions are spelled Warhouse, in C++ as in
// the strings, so a search for the usual spelling doesn't find them.
const auto payment =
    ScriptClass<DecorationWarhouseLevelUpCallBack>("Game", "DecorationWarhouseLevelUpCallBack")
        .function("getDecorationWarhouseCallback", &DecorationWarhouseLevelUpCallBack::getDecorationWarhouseCallback)
        .function("purgeDecorationWarhouseCallback",
                  &DecorationWarhouseLevelUpCallBack::purgeDecorationWarhouseCallback);

// getStorageNum is bound twice under one name, once for an int and once for a StoreData, both with
// a warehouse type; overload tells the two addresses apart. The list is a selection:
// getSellStorage and sortStoredBuildData, which WarehouseCell calls, aren't in it, so a script
// could use them only after an entry is added. Several values come as a getter and setter pair,
// while getIsDecorationWarehouse and getDecorationWarehouseContext can only be read.
const auto controller =
    ScriptClass<WarehouseController>("Game", "WarehouseController")
        .method("getStorehouseItems", &WarehouseController::getStorehouseItems)
        .method("getIsExsitWarehouse", &WarehouseController::getIsExsitWarehouse)
        .method("setIsExsitWarehouse", &WarehouseController::setIsExsitWarehouse)
        .method("getIsWarehouseStateSaved", &WarehouseController::getIsWarehouseStateSaved)
        .method("setIsWarehouseStateSaved", &WarehouseController::setIsWarehouseStateSaved)
        .method("getWarehousePurchasedNum", &WarehouseController::getWarehousePurchasedNum)
        .method("setWarehousePurchasedNum", &WarehouseController::setWarehousePurchasedNum)
        .method("getWarehouseInvitedNum", &WarehouseController::getWarehouseInvitedNum)
        .method("setWarehouseInvitedNum", &WarehouseController::setWarehouseInvitedNum)
        .method("getIsUseTableView", &WarehouseController::getIsUseTableView)
        .method("setIsUseTableView", &WarehouseController::setIsUseTableView)
        .method("getDecorationWarehouseContext", &WarehouseController::getDecorationWarehouseContext)
        .method("getWarehouseTab", &WarehouseController::getWarehouseTab)
        .method("setWarehouseTab", &WarehouseController::setWarehouseTab)
        .method("getCurrentWarehouseType", &WarehouseController::getCurrentWarehouseType)
        .method("setCurrentWarehouseType", &WarehouseController::setCurrentWarehouseType)
        .method("getIsDecorationWarehouse", &WarehouseController::getIsDecorationWarehouse)
        .method("getStorageNum", overload<int, WarehouseType>(&WarehouseController::getStorageNum))
        .method("getStorageNum", overload<StoreData*, WarehouseType>(&WarehouseController::getStorageNum))
        .method("getWarehouseObjectsId", &WarehouseController::getWarehouseObjectsId)
        .method("searchItem", &WarehouseController::searchItem)
        .method("getWareHousePosts", &WarehouseController::getWareHousePosts)
        .method("mainWarehouseLevelUp", &WarehouseController::mainWarehouseLevelUp)
        .method("decorationWarehouseLevelUp", &WarehouseController::decorationWarehouseLevelUp)
        .method("shouldStoredInPlugWarehouse", &WarehouseController::shouldStoredInPlugWarehouse)
        .method("getPlugInCountByItemId", &WarehouseController::getPlugInCountByItemId)
        .method("storePlugIn", &WarehouseController::storePlugIn)
        .method("placePlugIn", &WarehouseController::placePlugIn)
        .method("storeBuild", &WarehouseController::storeBuild)
        .method("placeBuild", &WarehouseController::placeBuild)
        .method("storageDecoration", &WarehouseController::storageDecoration)
        .method("placeDecoration", &WarehouseController::placeDecoration)
        .method("requestMoveToWarehouse", &WarehouseController::requestMoveToWarehouse)
        .method("requestUseWarehouseItem", &WarehouseController::requestUseWarehouseItem);
}
