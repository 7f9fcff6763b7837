/*
 * Task part of the unlocking dialog: setting tasks up, checking them, skipping them and showing
 * tips. Some steps come in two forms, a plain one and one for scripts, and neither form calls the
 * other here. The bodies hold only the NOT_BUILT_YET marker, with false or null where a result is
 * due.
 */
#include "Game/Map/Expansion/CMapExpandSF.h"

#include "Engine/Platform/NotBuiltYet.h"

void CMapExpandSF::setupTask()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::setupTaskByScript()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::setupSingleTask(int, engine::Array*)
{
    NOT_BUILT_YET;
}

// False for either value of the flag, and the script form below answers the same, so both agree
// that the tasks are open.
bool CMapExpandSF::checkTasksCompleted(bool)
{
    NOT_BUILT_YET;
    return false;
}

bool CMapExpandSF::checkTasksCompletedByScript(bool)
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSF::shakeSubTaskIcon(int)
{
    NOT_BUILT_YET;
}

// Null for any index, so a caller such as an animation step must check before it uses the icon.
engine::Node* CMapExpandSF::getSubTaskIcon(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CMapExpandSF::addIcon(const char*, engine::Node*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::removeWarningSignAction()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::onSkipByRc(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::onPreSkipSubTask()
{
    NOT_BUILT_YET;
}

// Has no parameter, just like onPreSkipSubTask, so neither is told which task is meant.
void CMapExpandSF::onSkipSubTask()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::updateSkipSubTaskUI()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::onGoToStore(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::onTradeCoins(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::checkIfShowTip(engine::Touch*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::showMaterialTip(engine::Touch*)
{
    NOT_BUILT_YET;
}
