/*
 * Matches what the player pays with what is saved, and reports matching payments to the piggy
 * bank's Lua script. A placed object is saved first and paid afterwards, while other purchases are
 * paid first and named by the saved parameters; m_placedItem and m_paidItem hold the half that
 * came first. Whichever call completes the pair runs record, which lets only one currency through.
 * readSettings decides whether the feature is on and for which levels, and has to run again
 * whenever the player or the features change.
 */
#include "Game/Offers/Promotion/PiggyBankController.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Scene/Node.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Player.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/StoreData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ServerSeconds.h"
#include "Library/Util/Lasting.h"

#include <string>
#include <utility>

namespace
{
constexpr const char* script = "piggy_bank/controller.lua";
constexpr const char* launcher = "piggy_bank/launcher.lua";

/// Empty when it isn't there.
std::string getText(engine::Dictionary* params, const char* key)
{
    // A value that isn't an engine::String fails the cast and reads as empty, just like a missing
    // key or a null dictionary.
    const auto* const text = params ? dynamic_cast<engine::String*>(params->objectForKey(key)) : nullptr;
    return text ? text->c_str() : "";
}

bool askYesOrNo(const char* function, const CLuaHelper::Values& parameters = {})
{
    return CLuaHelper::askBool(script, function, parameters);
}
}

PiggyBankController::PiggyBankController()
{
    readSettings();
}

void PiggyBankController::readSettings()
{
    engine::Signal<int>& experience = getApp()->getEventCenter()->sigExperienceAdded;
    // Comes before everything else, so that repeated calls don't connect twice and a feature that
    // is now off gets no more experience.
    experience.disconnect(this);
    // Resets the levels before the early return, so that those of an earlier load don't survive.
    m_startLevel = m_endLevel = -1;
    const Zentik::CFeature* const feature = getApp()->getFeatureManager()->getFeature("piggy_bank");
    // A feature that isn't known counts as switched off.
    m_isEnabled = feature && feature->getEnabled();
    if (!m_isEnabled)
        return;
    CLuaHelper::Values levels;
    CLuaHelper::executeGlobalFunction(script, "getStartAndEndLevel", levels, 2);
    // With fewer than two results both levels stay at -1, which turns off the recording in
    // addPiggyBankDataCommon.
    if (levels.size() >= 2)
    {
        m_startLevel = CLuaHelper::getIntValue(levels[0]);
        m_endLevel = CLuaHelper::getIntValue(levels[1]);
    }
    // Players at or past the end level aren't connected. The level is compared only here, so one
    // who reaches it later stays connected until the next readSettings.
    if (playerLevel() < m_endLevel)
        experience.connect(this, &PiggyBankController::experienceAdded);
}

PiggyBankController::~PiggyBankController() = default;

PiggyBankController* PiggyBankController::instance()
{
    static Zentik::Lasting<PiggyBankController> one;
    return one.get();
}

// What the player spends

void PiggyBankController::addPiggyBankDataCommon(StoreData* item, const char* serviceName, const char* actionName,
                                                 engine::Dictionary* params)
{
    // Levels that are still -1 stop here too. The player's level is read on each call, so
    // recording ends as soon as the end level is reached.
    if (!m_isEnabled || m_startLevel <= 0 || m_endLevel <= 0 || playerLevel() >= m_endLevel)
        return;
    // Null names become empty strings, which match none of the cases below.
    const std::string service = serviceName ? serviceName : "";
    const std::string action = actionName ? actionName : "";
    if (service == "buyoneitem" || action == "spend_rp")
    {
        // No item is passed on, so the purchase is matched by the "id" parameter with an earlier
        // onPaid. Purchases from anywhere but the store are dropped and don't fall through to the
        // later cases.
        if (getText(params, "from") == "Store")
            addPiggyBankData(nullptr, params);
    }
    else if (service == "objects" || action == "add_object")
    {
        // Only an explicit "1" marks a gift; a missing entry reads as empty and counts as bought.
        if (getText(params, "is_gift") != "1")
            addPiggyBankData(item, params);
    }
    else if (service == "genericAction" || action == "addFarmAides")
        addPiggyBankData(nullptr, params);
}

// An item is only remembered here, since its payment is still to come. Without one, the payment
// has to be there already: after onPaid for item 120, an "id" of "120" records it. The exchange
// resets m_paidItem to 0, so the same id sent again records nothing.
void PiggyBankController::addPiggyBankData(StoreData* item, engine::Dictionary* params)
{
    if (item)
        m_placedItem = item->getId();
    else if (m_paidItem && getText(params, "id") == std::to_string(m_paidItem))
        record(std::exchange(m_paidItem, 0), m_paidPrice);
}

void PiggyBankController::onPaid(int itemId, const PayMethod& price)
{
    // Replaces an earlier payment that was never matched.
    m_paidItem = itemId;
    m_paidPrice = price;
    // The placed item is forgotten even when the ids differ, so it can't be matched with some
    // later payment. When they agree, the payment is used up as well and addPiggyBankData can't
    // record it again.
    if (std::exchange(m_placedItem, 0) == itemId)
        record(std::exchange(m_paidItem, 0), price);
}

void PiggyBankController::record(int itemId, const PayMethod& price)
{
    // Free items and payments in other currencies are dropped without a message, though the pair
    // has been used up by then.
    if (price.price > 0 && price.currency == kPropertyRc)
        CLuaHelper::executeGlobalFunction(script, "addPiggyBankRcRecord",
                                          {static_cast<int>(getServerSeconds()), itemId, 1, price.price});
}

void PiggyBankController::experienceAdded(int amount)
{
    // The method is public, so it checks the switch itself instead of relying on the signal being
    // disconnected.
    if (m_isEnabled)
        CLuaHelper::executeGlobalFunction(script, "experienceAddedCallBackForPiggyBank", {amount});
}

// The bank itself, which scripts draw

bool PiggyBankController::isPiggyBankItem(int storeId)
{
    // Asks the script even while m_isEnabled is false.
    return askYesOrNo("onCheckPiggyBank", {storeId});
}

bool PiggyBankController::isNewPiggybankValid()
{
    return askYesOrNo("isNewPiggyBankOpen");
}

void PiggyBankController::showPiggyBankMainLayer()
{
    if (m_isEnabled)
        CLuaHelper::executeGlobalFunction(launcher, "launchPiggyBankMainLayer");
}

engine::Node* PiggyBankController::getPiggyBankHUDIcon()
{
    CLuaHelper::Values results;
    if (m_isEnabled)
        CLuaHelper::executeGlobalFunction(launcher, "launchPiggyBankHUDIconLayer", results, 1);
    // When the feature is off, results stays empty and takes the same way out as a script that
    // returns nothing. A result that isn't an instance, or isn't a Node, gives null as well.
    const auto* const answer = results.empty() ? nullptr : results[0].as<engine::LuaValue::Instance>();
    return answer ? dynamic_cast<engine::Node*>(answer->object.get()) : nullptr;
}
