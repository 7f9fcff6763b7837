/*
 * Offers the level-up of the base controller for the time-limited event. It is a separate
 * singleton with a context of its own, so its level and progress don't mix with those of the
 * ordinary guest centre. isLimited() makes the inherited code use the event's achievements and add
 * the event's id to payments.
 */
#include "Game/Houses/GuestCentre/CNpcLimitedLevelUpController.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Houses/GuestCentre/CNpcSystemLevelupContext.h"

namespace
{
constexpr const char* script = "npc_system/launcher.lua";
}

CNpcLimitedLevelUpController* CNpcLimitedLevelUpController::sharedInstance()
{
    // It lives as long as the process: scripts and panels hold it until the very end.
    static auto* const instance = new CNpcLimitedLevelUpController;
    return instance;
}

void CNpcLimitedLevelUpController::onLevelup()
{
    CLuaHelper::executeGlobalFunction(script, "onNpcSystemLevelUp", {m_context->getCurrentLevel(), true});
}

int CNpcLimitedLevelUpController::getCurrentTimeLimitedId()
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction(script, "getCurrentTimeLimitedId", results, 1);
    // A script that gives no answer counts as no running event.
    return results.empty() ? 0 : static_cast<int>(CLuaHelper::getFloatValue(results.front()));
}

// Naming the base class here lets scripts use the inherited methods, such as setCurrentLevel(), on
// this controller too.
static const auto binding =
    engine::ScriptClass<CNpcLimitedLevelUpController, CNpcLevelUpController>("Game", "CNpcLimitedLevelUpController")
        .function("sharedInstance", &CNpcLimitedLevelUpController::sharedInstance)
        .method("tryLevelUp", &CNpcLimitedLevelUpController::tryLevelUp);
