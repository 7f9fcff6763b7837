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
#include "Game/Objects/Upgrade/MaterialUseTip.h"
#include "Game/Progress/Skills/SkillManager.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

namespace
{
constexpr const char* script = "labBarn/controller.lua";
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

// The upgrade panel

bool LabBarnController::tryLabLevelUp()
{
    if (!levelupContext || !levelupContext->canLevelup())
        return false;
    const int next = currentLevel + 1;
    const auto capacity = capacityByLevel.find(next);
    // Set before the panel opens, because getLevelupTitle only hands out this member. At level 3
    // with a capacity of 150 known for level 4, the text is filled with "4" and "150"; if level 4
    // has no entry, it gets "4" and "1".
    m_levelupTitle = Zentik::getFilledText(
        "labbarn_levelup_title",
        {std::to_string(next), std::to_string(capacity == capacityByLevel.end() ? 1 : capacity->second)});
    levelupContext->showPanel();
    return true;
}

int LabBarnController::useStoreItemToMachine(int itemId, AreaBase* object, engine::Node*)
{
    const int held = getItemCount(itemId);
    // The smaller of what the object accepts and what the barn holds: with 5 accepted and 3 held,
    // 3 are used. A null object counts as 0 and so leaves through the branch below, before
    // anything is taken.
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

CLevelupContext* LabBarnController::getPaidContext() const
{
    return levelupContext;
}

void LabBarnController::savePayment(const LevelupPayment& payment)
{
    // Sends the level this controller still holds; onLevelup replaces it later.
    saveLevelup("sterileBoxUpgrade", payment, currentLevel);
}

/// Stories don't count it.
bool LabBarnController::useGiftForLevelup(int itemId, int count)
{
    return putIn("use_gift", itemId, count);
}

bool LabBarnController::useLabStoreItemForLevelup(int itemId, int count)
{
    // The base class handles the goods. The scripts' list is reloaded only when that succeeded,
    // since otherwise nothing in it has changed.
    if (!IFeatureLevelupCallback::useLabStoreItemForLevelup(itemId, count))
        return false;
    CLuaHelper::executeGlobalFunction(script, "LabBarController_reloadItems");
    return true;
}

void LabBarnController::onLevelup()
{
    // Must come first, as the event below carries currentLevel. Without a context the old level
    // stays, but the rest still runs.
    if (levelupContext)
        currentLevel = levelupContext->getCurrentLevel();
    CLuaHelper::executeGlobalFunction(script, "LabBarController_updateLevel");
    getApp()->getEventCenter()->sigGameEvent(QMEvent("sterile_box", "level", currentLevel));
    LayerPanZoom* const farm = GameScene::sharedInstance()->getPanZoomLayer();
    // With no map layer, or no lab barn under that tag, there is nothing to redraw.
    if (auto* const building = farm ? dynamic_cast<LabBarnBuilding*>(farm->childByTag(kLabBarnTag)) : nullptr)
        building->updateAppearance();
}
