/*
 * Keeps the upgrade state of the tree warehouse in one CLevelupContext, which is made the first
 * time a config or progress is parsed. The config text goes through a JSON reader to the parser of
 * data objects, which clears the context before it fills it. Level, payment and the upgrade window
 * all read that same context and cope with its absence. The count of collected products and the
 * reaction to a new level are left to the Lua script.
 */
#include "Framework/Localization/Localized.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Farm/Map/CGameMapHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Goods/TreeNursery/CTreeWarehouseLevelupUI.h"
#include "Game/Goods/TreeNursery/TreeWarehouse.h"
#include "Game/Goods/TreeNursery/TreeWarehouseScript.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/UpgradeMaterials.h"

#include <algorithm>
#include <string>

namespace
{
constexpr int treeWarehouse = 650000;
}

// The state

void TreeWarehouse::initLevelupData()
{
    // A context that exists is kept, so a later parse doesn't put the level back to 1.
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
    // Clearing has to come before parsing, or it would drop what was just read.
    getLevelState()->clear();
    getLevelState()->parseLevelupConfig(config);
}

void TreeWarehouse::parseLevelUp(const char* json, int length)
{
    Zentik::CJSONReader reader;
    // A negative length becomes 0 before the cast, as -1 would turn into a huge size. Text that
    // doesn't parse leaves the state as it was.
    if (reader.parse(json, static_cast<size_t>(std::max(0, length))))
        parseLevelUp(reader.getRootDataObject());
}

void TreeWarehouse::parseLevelUpData(Zentik::IDataObject* progress)
{
    initLevelupData();
    // Nothing is cleared here, unlike in parseLevelUp, so the progress is added to what the config
    // left.
    getLevelState()->parseLevelupData(progress);
}

void TreeWarehouse::destroyLevelupData()
{
    *m_pLevelUp = nullptr;
}

CLevelupContext* TreeWarehouse::getLevelupContext()
{
    // Null while the map has no such area, even if the context exists. getPaidContext skips that
    // test.
    return CGameMapHelper::getArea(treeWarehouse) ? getLevelState() : nullptr;
}

int TreeWarehouse::getCurrentLevel()
{
    // Without a context the level is 1, the same as initLevelupData sets.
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

CLevelupContext* TreeWarehouse::getPaidContext() const
{
    return getLevelState();
}

void TreeWarehouse::savePayment(const LevelupPayment& payment)
{
    saveLevelup("treeWarehouseUpgrade", payment, getCurrentLevel());
}

/// Stories don't count it.
bool TreeWarehouse::useGiftForLevelup(int itemId, int count)
{
    return putIn("use_gift", itemId, count);
}

void TreeWarehouse::onLevelup()
{
    treeWarehouseScript::run("onLevelUp");
}

bool TreeWarehouse::checkCondReached(UpgradeCond* condition)
{
    // Other kinds of condition, and null, are never reached here. With a qty of 20, 20 collected
    // products pass and 19 don't.
    return condition && condition->type == kRequireCollectProduct && getProductCollectNum() >= condition->qty;
}
