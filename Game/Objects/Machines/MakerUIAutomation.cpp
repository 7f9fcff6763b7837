/*
 * Lets a producer feed itself. A tap on the switch flips the flag, copies it into the record,
 * enters the maker at the shared AutomationManager or takes it out, and saves the action.
 * checkForAutomation then fills empty inputs in order, as long as the manager has operations left.
 * One test, canBeFilled, decides both what is fed and whether there is anything to feed.
 */
#include "Game/Objects/Machines/MakerUI.h"

#include "Game/Common/Audio/ButtonClick.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/LargeOrders/CBatchProducingContext.h"
#include "Game/Objects/LargeOrders/CBatchProducingController.h"
#include "Game/Objects/Machines/AnimationManager.h"
#include "Game/Objects/Machines/AutomationManager.h"
#include "Game/Objects/Machines/AutomationSwitch.h"
#include "Game/Objects/Machines/MachineInput.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/QMGameStateController.h"
#include "Library/Debugging/CCrashHandler.h"
#include "Library/Debugging/LogTypes.h"

#include <algorithm>

namespace
{
bool canBeFilled(const MachineInput& input, AreaData* record)
{
    const std::string material = input.getSelectedMaterial();
    return input.getInputCount() == 0 && !material.empty() && record->canConsumeProduct(material.c_str());
}
}

void MakerUI::showAutomationButton()
{
    AutomationSwitch::show(this, m_isAutomationEnabled, {this, &MakerUI::automationButtonClicked});
}

void MakerUI::hideAutomationButton()
{
    AutomationSwitch::hide(this);
}

void MakerUI::automationButtonClicked(engine::Object* sender)
{
    playClick();
    // Only switching on is refused while a batch exists for this area; switching off stays
    // possible.
    if (!m_isAutomationEnabled &&
        controllers()->getBatchProducingController()->getContext()->getStateByArea(m_areaData))
        return AutomationSwitch::refuse(this, sender);

    m_isAutomationEnabled = !m_isAutomationEnabled;
    m_areaData->setOp(m_isAutomationEnabled);
    if (m_isAutomationEnabled)
        AutomationManager::instance()->addMakerForAutomation(this);
    else
        AutomationManager::instance()->removeMakerFromAutomation(this);
    getApp()->getCrashHandler()->reportCrashDebugMessage(
        LogCategory::CrashDebug, m_isAutomationEnabled ? "automation is ON, name = %s" : "automation is OFF, name = %s",
        m_areaData->getName().c_str());
    QMGameStateController::instance()->saveAction(m_areaData, "automation", "toggle_automation", nullptr, 0, 1, true);
}

void MakerUI::checkForAutomation()
{
    if (m_animationManager && m_animationManager->isScheduled())
        return;
    AutomationManager* const automation = AutomationManager::instance();
    // The loop walks over a copy, so it stays valid even if feeding an input changes m_inputs.
    for (const auto& input : std::vector(m_inputs))
    {
        // Asked again before each input, because the feeding below draws on the same supply. Once
        // it has run out, the remaining inputs stay empty.
        if (!automation->hasOpsAvailable())
            return;
        if (!canBeFilled(*input, m_areaData))
            continue;
        input->consumeProduct();
        automation->deductOP();
    }
}

bool MakerUI::cannotTakeAutomatedInput()
{
    // Also true for a maker without inputs, as none_of holds for an empty list.
    return std::none_of(m_inputs.begin(), m_inputs.end(),
                        [this](const auto& input) { return canBeFilled(*input, m_areaData); });
}
