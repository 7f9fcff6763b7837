/*
 * Decides whether the experience bank can be introduced and, if so, gives the tutorial service one
 * step with a single SeniorLevelCommand. startTutorial() checks before it creates the object,
 * because the base constructor already hands that object to the service. execute() checks again,
 * as it can be called without startTutorial().
 */
#include "Game/Guides/Tutorial/SeniorLevelTutorial.h"

#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Guides/Tutorial/SeniorLevelCommand.h"
#include "Game/Guides/Tutorial/TutorialService.h"
#include "Game/Guides/Tutorial/TutorialStep.h"

namespace
{
// Serves both as the name given to the service and as the key of the user data that tells whether
// the tutorial was shown.
constexpr const char* tutorialName = "SeniorLevelTutorial";
}

bool SeniorLevelTutorial::checkTutorialIsReady()
{
    GlobalData* const data = GlobalData::instance();
    if (TutorialService::sharedInstance()->isExecuting() || data->isNeighbor())
        return false;
    const bool wasShown = data->getUserIntData(tutorialName, 0) != 0;
    // With the level check on, the saved difference counts too: level 148 with a difference of 2
    // is treated as 150.
    const int level =
        data->getPlayerData()->getLevel() + (data->getConfigData()->getCheckLevel() ? data->getSavedLevelDiff() : 0);
    if (wasShown || PlayerData::normalToSeniorLevel(level) < 1)
        return false;
    // The script leaves the claimed points there. Without it there is no bank to explain.
    data->setTempInt(0);
    // The call has to succeed as well, since the 0 set above would otherwise pass for an answer of
    // the script. With 5 claimed points the tutorial is not ready.
    return CLuaHelper::executeGlobalFunction("experience_bank/controller.lua", "experience_bank_GetClaimedPoints",
                                             {""}) &&
           data->getTempInt() == 0;
}

void SeniorLevelTutorial::startTutorial()
{
    // The service owns it, and drops it at the end.
    if (checkTutorialIsReady())
        (new SeniorLevelTutorial)->execute();
}

bool SeniorLevelTutorial::tutorialIsReady()
{
    return checkTutorialIsReady();
}

void SeniorLevelTutorial::execute()
{
    if (!tutorialIsReady())
        return;
    TutorialService* const service = TutorialService::sharedInstance();
    service->setTutorialName(tutorialName);
    auto* const step = new TutorialStep;
    // The step has to be in the queue before start(), which ends a tutorial without steps at once.
    step->add(new SeniorLevelCommand);
    service->add(step);
    GlobalData::instance()->setIsNeedShowGuide(true);
    TutorialService::start();
}
