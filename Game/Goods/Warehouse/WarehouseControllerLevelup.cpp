#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/Warehouse/BuildingUI.h"
#include "Game/Goods/Warehouse/WarehouseController.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <string_view>

namespace
{
void showUpgradePanel(AreaBase* object)
{
    if (object)
        GameScene::sharedInstance()->showIncompleteUI(engine::autoreleased(new IncompleteLevelUpUI(object, false)),
                                                      "IncompleteLevelUpUI");
}
}

void WarehouseController::mainWarehouseLevelUp(engine::Node*)
{
    showUpgradePanel(BuildingUI::sharedInstanceVariable(0));
}

void WarehouseController::decorationWarehouseLevelUp()
{
    showUpgradePanel(getDecorationWarehouseDummyAreabase());
}

void WarehouseController::sendLevelUpDecorationWarehouseRequest(int itemId, int count, const char* kind)
{
    engine::Dictionary* const parameters = actionParameters({{"itemnum", std::to_string(count)}, {"type", kind}});
    if (std::string_view(kind) != "spend_all")
        parameters->setObject(engine::String::create(std::to_string(itemId)), "itemid");
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "decorationWarehouseUpgrade", parameters, 0,
                                                  1, true);
}
