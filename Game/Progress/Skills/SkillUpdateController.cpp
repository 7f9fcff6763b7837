#include "Game/Progress/Skills/SkillUpdateController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Farm/Scene/GameScene.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Objects/Upgrade/IncompleteLevelUpUI.h"
#include "Game/Progress/Skills/SkillLevelUpCxt.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Util/Lasting.h"

namespace
{
constexpr const char* panelName = "IncompleteLevelUpUI";
constexpr const char* titleKey = "skill_level_up";
constexpr const char* script = "skill_system/launcher.lua";
}

SkillUpdateController* SkillUpdateController::shared_instance()
{
    static Zentik::Lasting<SkillUpdateController> one;
    return one.get();
}

void SkillUpdateController::showLevelUp(SkillLevelUpCxt* context)
{
    if (context)
    {
        m_context = context;
        context->setFeatureLevelupCallback(this);
        CLevelupDummyAreaBase* const skill = context->getDummyAreaBase();
        skill->setFeatureLevelupCallback(this);
        skill->m_areaData->setObjectId(context->mSkillId);
    }
    if (m_context && m_context->canLevelup())
        GameScene::sharedInstance()->showIncompleteUI(
            engine::autoreleased(new IncompleteLevelUpUI(m_context->getDummyAreaBase(), false)), panelName);
}

void SkillUpdateController::clear()
{
    m_context = nullptr;
}

// Deliveries

void SkillUpdateController::save(const char* type, std::initializer_list<std::pair<const char*, std::string>> delivery,
                                 int itemId, int count)
{
    engine::Dictionary* const parameters = actionParameters(delivery);
    parameters->setObject(engine::String::create(std::to_string(m_context->mSkillId)), "skill_id");
    parameters->setObject(engine::String::create(type), "type");
    QMGameStateController::instance()->saveAction(nullptr, "genericAction", "addUpgradeSkillMaterial", parameters,
                                                  itemId, count, true);
}

bool SkillUpdateController::deliver(const char* type, const std::string& item, int count)
{
    if (!m_context)
        return false;
    save(type, {{"item_id", item}, {"item_num", std::to_string(count)}});
    if (m_context->checkWillLevelup())
        m_context->levelup();
    return true;
}

bool SkillUpdateController::deliverOwnItem(const char* type, int itemId, int count)
{
    const std::string item = std::to_string(itemId);
    if (!deliver(type, item, count))
        return false;
    getApp()->getEventCenter()->sigUseGiftToGear(item, count, 0, 0, 0);
    return true;
}

bool SkillUpdateController::useGiftForLevelup(int itemId, int count)
{
    return deliverOwnItem("use_gift", itemId, count);
}

bool SkillUpdateController::useBarnItemForLevelup(int itemId, int count)
{
    return deliverOwnItem("use_barn", itemId, count);
}

bool SkillUpdateController::useLabStoreItemForLevelup(int itemId, int count)
{
    return deliverOwnItem("use_sterilebox", itemId, count);
}

bool SkillUpdateController::buyItemForLevelup(int itemId, int count)
{
    return deliver("spend_rc", std::to_string(itemId), count);
}

bool SkillUpdateController::buyItemForLevelup(int itemId, int count, bool levelupNow)
{
    if (!m_context)
        return false;
    save("spend_rc", {{"item_id", std::to_string(itemId)}, {"item_num", std::to_string(count)}});
    if (levelupNow)
        m_context->levelup();
    return true;
}

bool SkillUpdateController::skipEventByRc(const char* event, int count)
{
    return event && deliver("spend_rc", event, count);
}

bool SkillUpdateController::usCoinsForLevelup(int coins)
{
    if (!m_context)
        return false;
    save("use_basic", {{"item_id", "coins"}, {"item_num", std::to_string(coins)}});
    if (m_context->checkWillLevelup())
    {
        GameScene::sharedInstance()->closeIncompleteUI(panelName);
        m_context->levelup();
    }
    return true;
}

bool SkillUpdateController::levelupBySpendRC(int)
{
    if (!m_context || !m_context->canLevelup())
        return false;
    save("spend_all", {}, 1, m_context->getCurrentLevel());
    m_context->levelup();
    return true;
}

// What scripts hear

void SkillUpdateController::onLevelup()
{
    if (!m_context)
        return;
    const int skill = m_context->mSkillId;
    clear();
    CLuaHelper::executeGlobalFunction(script, "onSkillLevelUp", {skill});
}

int SkillUpdateController::itemConsumedInLevelUp(int itemId)
{
    return CLuaHelper::askInt(script, "itemConsumedInLevelUp", {itemId});
}

void SkillUpdateController::onWillCraft(int itemId)
{
    CLuaHelper::executeGlobalFunction("skill_system/controller.lua", "SkillController_setupLevelUpJump", {itemId});
}

// What the panel shows

std::string SkillUpdateController::getIconName() const
{
    return "";
}

std::string SkillUpdateController::getName(bool asKey) const
{
    return asKey ? titleKey : Zentik::localized(titleKey);
}

std::string SkillUpdateController::getLevelupTitle() const
{
    return Zentik::localized(titleKey);
}

static const auto binding =
    engine::ScriptClass<SkillUpdateController>("Game", "SkillUpdateController")
        .function("shared_instance", &SkillUpdateController::shared_instance)
        .method("showLevelUp", &SkillUpdateController::showLevelUp)
        .method("clear", &SkillUpdateController::clear)
        .method("useBarnItemForLevelup", &SkillUpdateController::useBarnItemForLevelup)
        .method("useGiftForLevelup", &SkillUpdateController::useGiftForLevelup)
        .method("buyItemForLevelup", engine::overload<int, int>(&SkillUpdateController::buyItemForLevelup))
        .method("buyItemForLevelup", engine::overload<int, int, bool>(&SkillUpdateController::buyItemForLevelup))
        .method("levelupBySpendRC", &SkillUpdateController::levelupBySpendRC)
        .method("onLevelup", &SkillUpdateController::onLevelup)
        .method("isFeatureUnlocked", &SkillUpdateController::isFeatureUnlocked);
