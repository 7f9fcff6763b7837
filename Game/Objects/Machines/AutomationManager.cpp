/*
 * Keeps one list of producers that work by themselves and another of those that could, and serves
 * the first on a timer. The timer starts when a first producer joins or the node enters a scene,
 * and stops when the last is removed or everything is invalidated. Each tick collects a MakerUI's
 * products for operation points and then lets it check its refill, while a NewMachine does its
 * round itself. The second list serves the switches over the producers.
 */
#include "Game/Objects/Machines/AutomationManager.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Objects/AreaData.h"
#include "Game/Objects/Machines/MachineOutput.h"
#include "Game/Objects/Machines/MakerUI.h"
#include "Game/Objects/NewMachines/NewMachine.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

namespace
{
using Producers = std::vector<engine::Ref<AreaBase>>;

bool add(Producers& producers, AreaBase* producer)
{
    // Null and duplicates leave the list as it was, and false tells the caller so.
    if (!producer || std::find(producers.begin(), producers.end(), producer) != producers.end())
        return false;
    producers.emplace_back(producer);
    return true;
}

void remove(Producers& producers, const AreaBase* producer)
{
    std::erase_if(producers, [producer](const auto& each) { return each == producer; });
}
}

AutomationManager* AutomationManager::instance()
{
    static Zentik::Lasting<AutomationManager> one;
    return one.get();
}

AutomationManager::AutomationManager() = default;

// The lists

void AutomationManager::addMakerForAutomation(AreaBase* producer)
{
    // Just the step from none to one starts the tick. Adding the sole producer again leaves the
    // size at 1, but add() answers false, so the tick isn't scheduled twice.
    if (add(m_automated, producer) && m_automated.size() == 1)
        startWorking();
}

void AutomationManager::removeMakerFromAutomation(AreaBase* producer)
{
    remove(m_automated, producer);
    if (m_automated.empty())
        unschedule({this, &AutomationManager::doAutomation});
}

void AutomationManager::removeAutomatedMakersList()
{
    // Unlike invalidate(), this leaves the tick scheduled; over an empty list it does nothing.
    m_automated.clear();
}

void AutomationManager::addToAutomatableList(AreaBase* producer)
{
    add(m_automatable, producer);
}

void AutomationManager::removeFromAutomatableList(AreaBase* producer)
{
    remove(m_automatable, producer);
}

void AutomationManager::invalidate()
{
    m_automated.clear();
    m_automatable.clear();
    unschedule({this, &AutomationManager::doAutomation});
}

// The switches

void AutomationManager::showAutomationButtonOnMakers()
{
    m_isPanelVisible = true;
    // The loop walks a copy, so a producer that joins or leaves meanwhile can't invalidate it.
    for (const auto& producer : Producers(m_automatable))
    {
        if (auto* const classic = dynamic_cast<MakerUI*>(producer.get()))
            classic->showAutomationButton();
        else if (auto* const machine = dynamic_cast<NewMachine*>(producer.get()))
            machine->showAutomationButton();
    }
}

void AutomationManager::hideAutomationButtonOnMakers()
{
    m_isPanelVisible = false;
    for (const auto& producer : Producers(m_automatable))
    {
        if (auto* const classic = dynamic_cast<MakerUI*>(producer.get()))
            classic->hideAutomationButton();
        else if (auto* const machine = dynamic_cast<NewMachine*>(producer.get()))
            machine->hideAutomationButton();
    }
}

// The work

/// Only at home: a friend's machines are the friend's business.
void AutomationManager::startWorking()
{
    constexpr float interval = 3;
    if (!m_automated.empty() && GlobalData::instance()->isMyFarm())
        schedule({this, &AutomationManager::doAutomation}, interval);
}

void AutomationManager::onEnter()
{
    // Producers may have joined before the node entered the scene, so the start is tried again
    // here, on the same conditions.
    Node::onEnter();
    startWorking();
}

bool AutomationManager::hasOpsAvailable() const
{
    return GlobalData::instance()->getPlayerData()->getOP() > 0;
}

void AutomationManager::deductOP()
{
    GlobalData::instance()->getPlayerData()->deductOP(1, true);
}

void AutomationManager::shouldCollectProduct(AreaBase* producer)
{
    const auto* const classic = dynamic_cast<MakerUI*>(producer);
    MachineOutput* const tray = classic ? classic->getMachineOutput() : nullptr;
    // The point is checked before the product is queued and taken after it. With one point left,
    // the first call collects and the next one returns here.
    if (!tray || tray->getProductCount() < 1 || !hasOpsAvailable())
        return;
    tray->addToTaskQueue();
    deductOP();
}

/// What is collected may trigger anything, so the lists may change meanwhile.
void AutomationManager::doAutomation(float)
{
    for (const auto& producer : Producers(m_automated))
    {
        if (producer->getHide())
            continue;
        if (auto* const machine = dynamic_cast<NewMachine*>(producer.get()))
            machine->performAutomation();
        auto* const classic = dynamic_cast<MakerUI*>(producer.get());
        const MachineOutput* const tray = classic ? classic->getMachineOutput() : nullptr;
        if (!tray || classic->m_areaData->isUnderConstruction())
            continue;
        // The count is read once, so collecting can't change the number of turns. With 3 products
        // and 2 points, two are queued and the third turn does nothing.
        for (int left = tray->getProductCount(); left > 0; --left)
            shouldCollectProduct(classic);
        classic->checkForAutomation();
    }
}
