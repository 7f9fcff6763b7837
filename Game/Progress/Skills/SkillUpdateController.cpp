/*
 * Opens the upgrade panel for a skill, saves what the player pays and tells the scripts when the
 * level is reached. A script passes its context to showLevelUp(), which installs this controller
 * as the callback; later steps come back through the overridden methods. The one shared object
 * holds the context only weakly, and onLevelup() or clear() ends its use.
 */
#include "Game/Progress/Skills/SkillUpdateController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"
#include "Game/Progress/Skills/SkillLevelUpCxt.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Library/Util/Lasting.h"

namespace
{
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
        // The context's dummy object gets the callback as well, and takes the skill's id as its
        // object id: 24 for skill 24.
        CLevelupDummyAreaBase* const skill = context->getDummyAreaBase();
        skill->setFeatureLevelupCallback(this);
        skill->m_areaData->setObjectId(context->mSkillId);
    }
    // Reached with a null argument too, and the weak reference may have emptied meanwhile, so it
    // is tested again before use.
    if (m_context && m_context->canLevelup())
        m_context->showPanel();
}

void SkillUpdateController::clear()
{
    m_context = nullptr;
}

CLevelupContext* SkillUpdateController::getPaidContext() const
{
    return m_context;
}

void SkillUpdateController::savePayment(const LevelupPayment& payment)
{
    const bool isForAll = payment.isForAll();
    // A payment for all names only its kind, a single one the item and its count. Both then get
    // the skill id as text, such as "24", so m_context must still be set here.
    engine::Dictionary* const parameters =
        isForAll ? actionParameters({{"type", payment.kind}}) : payment.describe("item_id", "item_num");
    parameters->setObject(engine::String::create(std::to_string(m_context->mSkillId)), "skill_id");
    saveLevelup("addUpgradeSkillMaterial", parameters, isForAll, isForAll ? m_context->getCurrentLevel() : 1);
}

/// Stories don't count it.
bool SkillUpdateController::useGiftForLevelup(int itemId, int count)
{
    return putIn("use_gift", itemId, count);
}

// What scripts hear

void SkillUpdateController::onLevelup()
{
    if (!m_context)
        return;
    // The id is read before clear() drops the context. Clearing comes before the script call,
    // because the script may call showLevelUp() from there, and a later clear() would wipe the new
    // context.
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

// Registers the class during static initialization. The two buyItemForLevelup overloads share one
// script name and differ by a third argument, a bool.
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
