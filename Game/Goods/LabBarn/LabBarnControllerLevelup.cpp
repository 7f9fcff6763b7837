#include "Engine/Platform/Log.h"
#include "Framework/Localization/FilledText.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Event/QMEvent.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Map/LayerPanZoom.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Farm/Scene/GameSceneConstants.h"
#include "Game/Goods/Barn/BarnController.h"
#include "Game/Goods/LabBarn/LabBarnBuilding.h"
#include "Game/Goods/LabBarn/LabBarnController.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Objects/Upgrade/MaterialUseTip.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"

#include <algorithm>

namespace
{
constexpr const char* script = "labBarn/controller.lua";

void save(engine::Dictionary* parameters, int itemId, int count)
{
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "sterileBoxUpgrade", parameters, itemId,
                                                  count, true);
}
}

bool LabBarnController::isUnlocked()
{
    return SkillManager::sharedInstance()->isLabUnlock();
}

bool LabBarnController::isFeatureUnlocked() const
{
    return SkillManager::sharedInstance()->isLabUnlock();
}

std::string LabBarnController::getName(bool asKey) const
{
    constexpr const char* key = "sterileBox_title";
    return asKey ? key : Zentik::localized(key);
}

int LabBarnController::getLevelToAppearance(int level) const
{
    const auto found = appearanceByLevel.find(level);
    return found == appearanceByLevel.end() ? 0 : found->second;
}

AreaBase* LabBarnController::getDummyAreaBase()
{
    return levelupContext ? levelupContext->getDummyAreaBase() : nullptr;
}

int LabBarnController::itemConsumedInLevelUp(int itemId)
{
    return levelupContext ? levelupContext->itemConsumedInLevelUp(itemId) : 0;
}

// The upgrade panel

bool LabBarnController::tryLabLevelUp()
{
    if (!levelupContext || !levelupContext->canLevelup())
        return false;
    const int next = currentLevel + 1;
    const auto capacity = capacityByLevel.find(next);
    m_levelupTitle = Zentik::getFilledText(
        "labbarn_levelup_title",
        {std::to_string(next), std::to_string(capacity == capacityByLevel.end() ? 1 : capacity->second)});

    auto* const panel = engine::autoreleased(new IncompleteLevelUpUI(levelupContext->getDummyAreaBase(), false));
    GameScene::sharedInstance()->showIncompleteUI(panel, "IncompleteLevelUpUI");
    return true;
}

int LabBarnController::useStoreItemToMachine(int itemId, AreaBase* object, engine::Node*)
{
    const int held = getItemCount(itemId);
    const int used = object ? std::min(object->canUseMaterial(itemId), held) : 0;
    if (used < 1)
    {
        engine::reportAssertion(__FILE__, __func__, __LINE__, "Nothing to build in");
        return 0;
    }
    const MaterialUseTip tip(object, itemId);
    removeItems(itemId, used);
    object->useMaterial(itemId, used);
    const AreaData& record = *object->m_areaData;
    if (record.getBoolValue("is_feature_levelup"))
    {
        const auto* const feature = dynamic_cast<CLevelupDummyAreaBase*>(object);
        if (IFeatureLevelupCallback* const callback = feature ? feature->getFeatureLevelupCallback() : nullptr)
            callback->useLabStoreItemForLevelup(itemId, used);
    }
    else
        controllers()->getBarnController()->requestUseBarnItemToMachine(itemId, record.getObjectId(), used);
    tip.show();
    return used;
}

// What the player pays

void LabBarnController::saveLevelup(const char* payment, int itemId, int count)
{
    save(
        actionParameters({{"type", payment}, {"item_id", std::to_string(itemId)}, {"item_num", std::to_string(count)}}),
        0, 1);
}

void LabBarnController::levelupIfReady()
{
    if (levelupContext && levelupContext->checkWillLevelup())
        levelupContext->levelup();
}

/// The barn has taken the goods out already.
bool LabBarnController::useBarnItemForLevelup(int itemId, int count)
{
    saveLevelup("use_barn", itemId, count);
    tellPanel(itemId, count);
    levelupIfReady();
    return true;
}

bool LabBarnController::useLabStoreItemForLevelup(int itemId, int count)
{
    saveLevelup("use_sterilebox", itemId, count);
    levelupIfReady();
    tellPanel(itemId, count);
    CLuaHelper::executeGlobalFunction(script, "LabBarController_reloadItems");
    return true;
}

bool LabBarnController::useGiftForLevelup(int itemId, int count)
{
    saveLevelup("use_gift", itemId, count);
    levelupIfReady();
    tellPanel(itemId, count);
    return true;
}

bool LabBarnController::buyItemForLevelup(int itemId, int count)
{
    saveLevelup("spend_rc", itemId, count);
    levelupIfReady();
    return true;
}

bool LabBarnController::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    saveLevelup("spend_rc", itemId, count);
    if (levelupNow && levelupContext)
        levelupContext->levelup();
    return true;
}

bool LabBarnController::levelupBySpendRC(int)
{
    if (!levelupContext || !levelupContext->canLevelup())
        return false;
    save(actionParameters({{"type", "spend_all"}}), 1, currentLevel);
    levelupContext->levelup();
    return true;
}

void LabBarnController::onLevelup()
{
    if (levelupContext)
        currentLevel = levelupContext->getCurrentLevel();
    CLuaHelper::executeGlobalFunction(script, "LabBarController_updateLevel");
    getApp()->getEventCenter()->sigGameEvent(QMEvent("sterile_box", "level", currentLevel));
    LayerPanZoom* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    if (auto* const building = farm ? dynamic_cast<LabBarnBuilding*>(farm->childByTag(kLabBarnTag)) : nullptr)
        building->updateAppearance();
}
