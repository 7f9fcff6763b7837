/*
 * Connects the levelling up of the pet house to its panel and to the pet system's script.
 * tryLevelUp either shows the panel or explains the limit, and onLevelup tells the script. The
 * current level and the limit come from m_context, so it must exist before any of these calls.
 */
#include "Game/Objects/OuterMap/CPetHouseLevelupController.h"

#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/CLocalizationManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Objects/OuterMap/CPetSystemLevelupContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Tip/HudTip.h"
#include "Library/Util/Lasting.h"

namespace
{
// onLevelup needs this path to name the script that holds its function.
constexpr const char* script = "pet_system/controller.lua";
}

CPetHouseLevelupController* CPetHouseLevelupController::sharedInstance()
{
    // Built on the first call and shared from then on, so C++ and scripts work on the same
    // context.
    static Zentik::Lasting<CPetHouseLevelupController> one;
    return one.get();
}

CPetHouseLevelupController::CPetHouseLevelupController() : PetLevelupController("petHouseUpgrade") {}

void CPetHouseLevelupController::tryLevelUp()
{
    // At the limit the player gets only a tip, and the panel stays closed.
    if (!m_context->canLevelup())
        return showFarmTip(Zentik::localized("pet_house_level_limit"));
    m_context->showPanel();
}

void CPetHouseLevelupController::onLevelup()
{
    // The script receives the level that the context holds at this moment.
    CLuaHelper::executeGlobalFunction(script, "PetSystem_HouseLevelup", {m_context->getCurrentLevel()});
}

// What the panel shows

std::string CPetHouseLevelupController::getIconName() const
{
    return "";
}

std::string CPetHouseLevelupController::getName(bool asKey) const
{
    constexpr const char* key = "pet_house";
    // The raw key suits callers that look the text up themselves; otherwise the text comes back
    // already localized.
    return asKey ? key : Zentik::localized(key);
}

std::string CPetHouseLevelupController::getLevelupTitle() const
{
    return getApp()->getLocalizationManager()->getStringWithInt("pet_house_level_up", m_context->getCurrentLevel());
}

// Parsing and level data come from the base class but are bound here, so scripts can fill the
// context through this class before they call tryLevelUp.
static const auto binding = engine::ScriptClass<CPetHouseLevelupController>("Game", "CPetHouseLevelupController")
                                .function("sharedInstance", &CPetHouseLevelupController::sharedInstance)
                                .method("tryLevelUp", &CPetHouseLevelupController::tryLevelUp)
                                .method("getLevelupContext", &CPetHouseLevelupController::getLevelupContext)
                                .method("parseLevelUp", &CPetHouseLevelupController::parseLevelUp)
                                .method("parseLevelUpData", &CPetHouseLevelupController::parseLevelUpData)
                                .method("addLevelupData", &CPetHouseLevelupController::addLevelupData)
                                .method("setCurrentLevel", &CPetHouseLevelupController::setCurrentLevel);
