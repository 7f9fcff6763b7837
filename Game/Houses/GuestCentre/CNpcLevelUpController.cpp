/*
 * Connects the guest centre's level context with the scripts, the upgrade panel and the server.
 * Scripts feed in the configuration, the progress and the level, then call tryLevelUp(), which
 * refreshes what was obtained and shows the panel. Payments pass through savePayment(), which adds
 * details of the unlock and the event before they are saved. When the context levels up, it calls
 * back onLevelup(), which informs the script. The controller for the time-limited event reuses
 * this path and steers it through isLimited().
 */
#include "Game/Houses/GuestCentre/CNpcLevelUpController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Localization/Localized.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Houses/GuestCentre/CNpcLimitedLevelUpController.h"
#include "Game/Houses/GuestCentre/CNpcSystemLevelupContext.h"
#include "Game/Objects/Upgrade/CLevelupDummyAreaBase.h"

#include <string_view>

namespace
{
constexpr const char* script = "npc_system/launcher.lua";
}

CNpcLevelUpController* CNpcLevelUpController::sharedInstance()
{
    // It lives as long as the process: scripts and panels hold it until the very end.
    static auto* const instance = new CNpcLevelUpController;
    return instance;
}

CNpcLevelUpController::CNpcLevelUpController()
    : m_context(engine::Ref<CNpcSystemLevelupContext>::adopt(new CNpcSystemLevelupContext))
{
    m_context->setInitLevel(0);
    m_context->setCurrentLevel(0);
    // The context reports a finished level through this callback; without it levelup() would only
    // clear its data.
    m_context->setFeatureLevelupCallback(this);
}

CNpcLevelUpController::~CNpcLevelUpController() = default;

// What the scripts say

void CNpcLevelUpController::setCurrentLevel(int level)
{
    m_context->setCurrentLevel(level);
}

void CNpcLevelUpController::updateRequiredInfo()
{
    // When no further level can be reached, the requirements stay as they were.
    if (m_context->canLevelup())
        m_context->updateRequiredInfo();
}

void CNpcLevelUpController::parseLevelUp(const char* text, int length)
{
    m_context->parseLevelupConfig(text, length);
}

void CNpcLevelUpController::parseLevelUpData(const char* text, int length)
{
    m_context->parseLevelupData(text, length);
}

void CNpcLevelUpController::addLevelupData(const char* itemId, int count)
{
    m_context->addLevelupData(itemId, count);
}

void CNpcLevelUpController::getUnlockLevelStar(int& level, int& star, bool limited)
{
    CLuaHelper::Values results;
    // Asks about the level after the current one, so at level 4 the script is asked about 5. A
    // failed call returns before the results are read, which is why callers set their own defaults
    // first.
    if (!CLuaHelper::executeGlobalFunction(script, "g_getNpcLevelStarIdx2Int",
                                           {limited, m_context->getCurrentLevel() + 1}, results, 2))
        return;
    // The script's numbers come as floats and lose any fraction: 3.0 gives 3.
    level = static_cast<int>(CLuaHelper::getFloatValue(results[0]));
    star = static_cast<int>(CLuaHelper::getFloatValue(results[1]));
}

// The upgrade panel

CLevelupDummyAreaBase* CNpcLevelUpController::getDummyAreaBase()
{
    return m_context->getDummyAreaBase();
}

void CNpcLevelUpController::tryLevelUp()
{
    if (!m_context->canLevelup())
        return;
    // Comes before the panel is shown, so that it opens with current amounts. The flag chooses
    // between the guest centre's own achievements and the event's.
    m_context->updateObtainedInfo(isLimited());
    m_context->showPanel();
}

int CNpcLevelUpController::getMaxLevel() const
{
    return m_context->getMaxLevel();
}

std::string CNpcLevelUpController::getIconName() const
{
    return "panelui_balloonpad.png";
}

std::string CNpcLevelUpController::getName(bool asKey) const
{
    constexpr const char* key = "guest_center";
    // As a key the name is returned untranslated, for callers that look it up themselves.
    return asKey ? key : Zentik::localized(key);
}

std::string CNpcLevelUpController::getLevelupTitle() const
{
    return Zentik::localized("npc_level_upgrade_title");
}

// Payments

CLevelupContext* CNpcLevelUpController::getPaidContext() const
{
    return m_context;
}

void CNpcLevelUpController::savePayment(const LevelupPayment& payment)
{
    engine::Dictionary* const parameters = payment.describe();
    // Only a payment for everything or for an item with a positive id carries the unlock details.
    // An achievement is identified by its name, for which atoi gives 0, so it goes without them.
    if (payment.isForAll() || std::atoi(payment.item.c_str()) > 0)
    {
        // These zeros are sent if the script gives no answer.
        int level = 0;
        int star = 0;
        getUnlockLevelStar(level, star, isLimited());
        parameters->setObject(engine::String::create(std::to_string(level)), "unlock_level");
        parameters->setObject(engine::String::create(std::to_string(star)), "unlock_star");
    }
    // Marks the payment as the event's and names the event; the ordinary guest centre sends
    // neither field.
    if (isLimited())
    {
        parameters->setObject(engine::String::create("1"), "btype");
        parameters->setObject(
            engine::String::create(std::to_string(CNpcLimitedLevelUpController::getCurrentTimeLimitedId())), "bid");
    }
    saveLevelup("npcLevelUpgrade", parameters);
}

void CNpcLevelUpController::sendUpgrade(int itemId, int count, const char* type)
{
    // For "spend_all" the item id is ignored and left empty; otherwise an id of 12 is passed on as
    // the text "12".
    savePayment({type, std::string_view(type) == "spend_all" ? "" : std::to_string(itemId), count});
}

/// The script sets the new level.
void CNpcLevelUpController::onLevelup()
{
    // The context still holds the old level at this point, so one is added: at level 4 the script
    // is told 5.
    CLuaHelper::executeGlobalFunction(script, "onNpcSystemLevelUp", {m_context->getCurrentLevel() + 1});
}

static const auto binding = engine::ScriptClass<CNpcLevelUpController>("Game", "CNpcLevelUpController")
                                .function("sharedInstance", &CNpcLevelUpController::sharedInstance)
                                .method("tryLevelUp", &CNpcLevelUpController::tryLevelUp)
                                .method("parseLevelUp", &CNpcLevelUpController::parseLevelUp)
                                .method("parseLevelUpData", &CNpcLevelUpController::parseLevelUpData)
                                .method("addLevelupData", &CNpcLevelUpController::addLevelupData)
                                .method("getLevelupContext", &CNpcLevelUpController::getLevelupContext)
                                .method("setCurrentLevel", &CNpcLevelUpController::setCurrentLevel)
                                .method("updateRequiredInfo", &CNpcLevelUpController::updateRequiredInfo);
