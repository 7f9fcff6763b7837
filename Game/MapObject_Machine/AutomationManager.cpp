/*
 * Offers one shared manager for makers that run by themselves, reached through instance(). Apart
 * from instance(), each body is the NOT_BUILT_YET marker, so no list is kept or changed here.
 * hasOpsAvailable() is the only other method with a result.
 */
#include "Game/MapObject_Machine/AutomationManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

AutomationManager* AutomationManager::instance()
{
    // A local static is set up on the first call, not at program start, and later calls share it.
    static Zentik::Lasting<AutomationManager> one;
    return one.get();
}

// Runs within the first call of instance(), so code in here must not call instance() again.
AutomationManager::AutomationManager()
{
    NOT_BUILT_YET;
}

void AutomationManager::addMakerForAutomation(AreaBase*)
{
    NOT_BUILT_YET;
}

void AutomationManager::removeMakerFromAutomation(AreaBase*)
{
    NOT_BUILT_YET;
}

void AutomationManager::removeAutomatedMakersList()
{
    NOT_BUILT_YET;
}

void AutomationManager::addToAutomatableList(AreaBase*)
{
    NOT_BUILT_YET;
}

void AutomationManager::removeFromAutomatableList(AreaBase*)
{
    NOT_BUILT_YET;
}

void AutomationManager::invalidate()
{
    NOT_BUILT_YET;
}

void AutomationManager::showAutomationButtonOnMakers()
{
    NOT_BUILT_YET;
}

void AutomationManager::hideAutomationButtonOnMakers()
{
    NOT_BUILT_YET;
}

bool AutomationManager::hasOpsAvailable() const
{
    NOT_BUILT_YET;
    // Always false, whether or not deductOP() has been called before.
    return false;
}

void AutomationManager::deductOP()
{
    NOT_BUILT_YET;
}

void AutomationManager::shouldCollectProduct(AreaBase*)
{
    NOT_BUILT_YET;
}

void AutomationManager::onEnter()
{
    NOT_BUILT_YET;
}

void AutomationManager::onExit()
{
    NOT_BUILT_YET;
}

// The float is not read, so the length of a step makes no difference here.
void AutomationManager::doAutomation(float)
{
    NOT_BUILT_YET;
}
