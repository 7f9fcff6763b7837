#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/TreeNursery/CTreeWarehouseLevelupUI.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Goods/TreeNursery/TreeWarehouseScript.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/UpgradeMaterials.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>
#include <string>

namespace
{
constexpr int treeWarehouse = 650000;

void save(const char* payment, int itemId, int count)
{
    QMGameStateController::instance()->saveAction(
        nullptr, "genericAction", "treeWarehouseUpgrade",
        actionParameters({{"type", payment}, {"item_id", std::to_string(itemId)}, {"item_num", std::to_string(count)}}),
        0, 1, true);
}
}

// The state

void TreeWarehouse::initLevelupData()
{
    if (getLevelState())
        return;
    *m_pLevelUp = engine::Ref<CLevelupContext>::adopt(new CLevelupContext);
    getLevelState()->setInitLevel(1);
    getLevelState()->setCurrentLevel(1);
    getLevelState()->setFeatureLevelupCallback(current);
}

void TreeWarehouse::parseLevelUp(Zentik::IDataObject* config)
{
    initLevelupData();
    getLevelState()->clear();
    getLevelState()->parseLevelupConfig(config);
}

void TreeWarehouse::parseLevelUp(const char* json, int length)
{
    Zentik::CJSONReader reader;
    if (reader.parse(json, static_cast<size_t>(std::max(0, length))))
        parseLevelUp(reader.getRootDataObject());
}

void TreeWarehouse::parseLevelUpData(Zentik::IDataObject* progress)
{
    initLevelupData();
    getLevelState()->parseLevelupData(progress);
}

void TreeWarehouse::destroyLevelupData()
{
    *m_pLevelUp = nullptr;
}

CLevelupContext* TreeWarehouse::getLevelupContext()
{
    return CGameMapHelper::getArea(treeWarehouse) ? getLevelState() : nullptr;
}

int TreeWarehouse::getCurrentLevel()
{
    return getLevelState() ? getLevelState()->getCurrentLevel() : 1;
}

void TreeWarehouse::setCurrentLevel(int level)
{
    if (getLevelState())
        getLevelState()->setCurrentLevel(level);
}

bool TreeWarehouse::canLevelUp()
{
    return getLevelState() && getLevelState()->canLevelup();
}

int TreeWarehouse::getProductCollectNum()
{
    return treeWarehouseScript::askNumber("TreeWarehouseController_getCollectNum");
}

void TreeWarehouse::showLevelUp()
{
    CLevelupDummyAreaBase* const dummy = getLevelState() ? getLevelState()->getDummyAreaBase() : nullptr;
    if (!dummy)
        return;
    dummy->setFeatureLevelupCallback(current);
    GameScene::sharedInstance()->showIncompleteLevelUpUI(new CTreeWarehouseLevelupUI(dummy), "IncompleteLevelUpUI");
}

std::string TreeWarehouse::getName(bool asKey) const
{
    constexpr const char* key = "treewarehouse_title";
    return asKey ? key : Zentik::localized(key);
}

std::string TreeWarehouse::getLevelupTitle() const
{
    return Zentik::localized("upgrade_tree_nursery");
}

// What the player pays

void TreeWarehouse::levelupIfReady()
{
    if (getLevelState() && getLevelState()->checkWillLevelup())
        getLevelState()->levelup();
}

bool TreeWarehouse::useGiftForLevelup(int itemId, int count)
{
    levelupIfReady();
    save("use_gift", itemId, count);
    tellPanel(itemId, count);
    return true;
}

bool TreeWarehouse::useBarnItemForLevelup(int itemId, int count)
{
    return putIn("use_barn", itemId, count);
}

bool TreeWarehouse::useLabStoreItemForLevelup(int itemId, int count)
{
    return putIn("use_sterilebox", itemId, count);
}

bool TreeWarehouse::putIn(const char* from, int itemId, int count)
{
    levelupIfReady();
    save(from, itemId, count);
    tellPanel(itemId, count);
    return true;
}

bool TreeWarehouse::buyItemForLevelup(int itemId, int count)
{
    levelupIfReady();
    save("spend_rc", itemId, count);
    return true;
}

bool TreeWarehouse::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    if (levelupNow && getLevelState())
        getLevelState()->levelup();
    save("spend_rc", itemId, count);
    return true;
}

bool TreeWarehouse::levelupBySpendRC(int)
{
    if (!canLevelUp())
        return false;
    getLevelState()->levelup();
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "treeWarehouseUpgrade",
                                                  actionParameters({{"type", "spend_all"}}), 1, getCurrentLevel(),
                                                  true);
    return true;
}

void TreeWarehouse::onLevelup()
{
    treeWarehouseScript::run("onLevelUp");
}

int TreeWarehouse::itemConsumedInLevelUp(int itemId)
{
    return getLevelState() ? getLevelState()->itemConsumedInLevelUp(itemId) : 0;
}

bool TreeWarehouse::checkCondReached(UpgradeCond* condition)
{
    return condition && condition->type == kRequireCollectProduct && getProductCollectNum() >= condition->qty;
}
