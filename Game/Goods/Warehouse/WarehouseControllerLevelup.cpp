/*
 * Opens the level-up window for the main building or for the area base kept for the decoration
 * warehouse, and reports a decoration warehouse upgrade as a farm action whose details are the
 * payment put into text.
 */
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/Upgrade/IFeatureLevelupCallback.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/GameState/ActionParameters.h"

void WarehouseController::mainWarehouseLevelUp(engine::Node*)
{
    IncompleteLevelUpUI::show(BuildingUI::sharedInstanceVariable(0));
}

void WarehouseController::decorationWarehouseLevelUp()
{
    IncompleteLevelUpUI::show(getDecorationWarehouseDummyAreabase());
}

void WarehouseController::sendLevelUpDecorationWarehouseRequest(const std::string& itemId, int count, const char* kind)
{
    saveFarmAction("decorationWarehouseUpgrade", LevelupPayment{kind, itemId, count}.describe());
}
