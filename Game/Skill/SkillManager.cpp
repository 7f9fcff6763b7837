/*
 * Gives access to the one skill manager and defines how skills are run, stopped, dropped and
 * reported. The rest of the class is in SkillManagerScript.cpp, and both are needed to link.
 */
#include "Game/Skill/SkillManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

SkillManager* SkillManager::sharedInstance()
{
    // The holder is built on the first call, once even if several threads arrive together.
    static Zentik::Lasting<SkillManager> one;
    return one.get();
}

SkillManager::SkillManager()
{
    NOT_BUILT_YET;
}

SkillManager::~SkillManager() = default;

// False tells the caller that no skill was started.
bool SkillManager::runSkill(SkillId, engine::Dictionary*)
{
    NOT_BUILT_YET;
    return false;
}

void SkillManager::stopRunningSkill()
{
    NOT_BUILT_YET;
}

void SkillManager::cancelRunningSkill()
{
    NOT_BUILT_YET;
}

void SkillManager::dropSkill(SkillControllerBase*)
{
    NOT_BUILT_YET;
}

void SkillManager::onAutonomySkillFinished(SkillControllerBase*)
{
    NOT_BUILT_YET;
}

// Four of the five parameters are ints, so a swapped pair compiles without a warning. Only the
// status is checked by its type.
void SkillManager::postSkillEvent(int, SkillStatus, int, int, int)
{
    NOT_BUILT_YET;
}

void SkillManager::registerScriptHandler(int)
{
    NOT_BUILT_YET;
}

void SkillManager::unregisterScriptHandler()
{
    NOT_BUILT_YET;
}
