/*
 * Answers questions about scenes with fixed values and takes commands without changing any state.
 * Each function passes NOT_BUILT_YET; those with a result then give 0, false or an empty map type.
 */
#include "Game/FarmScene/CSceneManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/FarmScene/SceneType.h"

int getIndexOfFisrtOne(int)
{
    NOT_BUILT_YET;
    // The same for any mask, since the argument isn't read.
    return 0;
}

bool CSceneManager::isAvailableForScene(int, SceneType) const
{
    NOT_BUILT_YET;
    return false;
}

bool CSceneManager::isAvailableForCurrentScene(int) const
{
    NOT_BUILT_YET;
    return false;
}

int CSceneManager::getSceneCount() const
{
    NOT_BUILT_YET;
    return 0;
}

int CSceneManager::getSceneIndex(SceneType) const
{
    NOT_BUILT_YET;
    return 0;
}

bool CSceneManager::switchScene()
{
    NOT_BUILT_YET;
    // Tells the caller that no switch took place.
    return false;
}

void CSceneManager::switchSceneTo(SceneType)
{
    NOT_BUILT_YET;
}

bool CSceneManager::fastSwitchScene()
{
    NOT_BUILT_YET;
    return false;
}

void CSceneManager::fastSwitchSceneTo(SceneType)
{
    NOT_BUILT_YET;
}

void CSceneManager::onSceneSwitched()
{
    NOT_BUILT_YET;
}

void CSceneManager::setWorkingScene(SceneType, bool)
{
    NOT_BUILT_YET;
}

void CSceneManager::setSwitchTask(int, const char*)
{
    NOT_BUILT_YET;
}

MapType CSceneManager::getCurrentMap() const
{
    NOT_BUILT_YET;
    // Empty braces give the enum the value 0.
    return {};
}

void CSceneManager::setCurrentMap(MapType)
{
    NOT_BUILT_YET;
}

void CSceneManager::switchToMap(MapType)
{
    NOT_BUILT_YET;
}

void CSceneManager::checkToSwitchMap()
{
    NOT_BUILT_YET;
}

void CSceneManager::setResortUnlockStatus(bool)
{
    NOT_BUILT_YET;
}

// Answers false like the two transitions below, so a caller can't count on one having begun.
bool CSceneManager::startSceneTransition()
{
    NOT_BUILT_YET;
    return false;
}

bool CSceneManager::startHideTransition()
{
    NOT_BUILT_YET;
    return false;
}

bool CSceneManager::startShowTransition()
{
    NOT_BUILT_YET;
    return false;
}
