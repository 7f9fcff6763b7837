/*
 * Defines the second part of SkillManager: the lab, the player's classes, the data of single
 * skills, essence points and rare seeds. The queries return neutral values: zero, false, null or
 * an empty string or list. Their parameters are mostly plain ints, so the compiler cannot tell a
 * skill id from a level.
 */
#include "Game/Skill/SkillManager.h"

#include "Engine/Platform/NotBuiltYet.h"

int SkillManager::getLabLevel()
{
    NOT_BUILT_YET;
    return 0;
}

bool SkillManager::isLabUnlock()
{
    NOT_BUILT_YET;
    return false;
}

void SkillManager::unlockLab()
{
    NOT_BUILT_YET;
}

int SkillManager::getLabUnlockLevel()
{
    NOT_BUILT_YET;
    return 0;
}

// Returned as a plain node, so a caller that needs more than engine::Node offers has to cast it
// after a test for null.
engine::Node* SkillManager::getLabBuilding()
{
    NOT_BUILT_YET;
    return nullptr;
}

void SkillManager::playLabProfessionAnim(int)
{
    NOT_BUILT_YET;
}

void SkillManager::openLabUI()
{
    NOT_BUILT_YET;
}

void SkillManager::openPlaySkillUI()
{
    NOT_BUILT_YET;
}

void SkillManager::checkIfNeedLabGuide()
{
    NOT_BUILT_YET;
}

// Returned by value; an empty list agrees with hasClass, which answers false for any id.
std::vector<int> SkillManager::getClassRecord()
{
    NOT_BUILT_YET;
    return {};
}

bool SkillManager::hasClass(int)
{
    NOT_BUILT_YET;
    return false;
}

bool SkillManager::isRareSeedsBarnUnlock()
{
    NOT_BUILT_YET;
    return false;
}

int SkillManager::getSkillLevel(int)
{
    NOT_BUILT_YET;
    return 0;
}

// Null and not an empty dictionary, so a caller must test the pointer before it looks up a key.
engine::Dictionary* SkillManager::getSkillOutputValue(int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int SkillManager::getSkillSciInc(int)
{
    NOT_BUILT_YET;
    return 0;
}

int SkillManager::getSkillEssenceUsage(int)
{
    NOT_BUILT_YET;
    return 0;
}

// An empty string is the answer for any id, so the name cannot tell a known id from an unknown
// one.
std::string SkillManager::getSkillNameById(int)
{
    NOT_BUILT_YET;
    return {};
}

std::string SkillManager::getSkillIconNameById(int)
{
    NOT_BUILT_YET;
    return {};
}

int SkillManager::getPassiveSkillId(int, int)
{
    NOT_BUILT_YET;
    return 0;
}

// False means not listed, whichever pair of ints is asked for.
bool SkillManager::isInBlacklist(int, int)
{
    NOT_BUILT_YET;
    return false;
}

int SkillManager::getUpgradeTimes()
{
    NOT_BUILT_YET;
    return 0;
}

SkillEffectBase* SkillManager::createSkillEffect(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

int SkillManager::getEssencePoints()
{
    NOT_BUILT_YET;
    return 0;
}

void SkillManager::addEssencePoints(int)
{
    NOT_BUILT_YET;
}

void SkillManager::essenceChanged(int)
{
    NOT_BUILT_YET;
}

// The three results go through int references and are not written here. A caller that starts them
// at -1 still reads -1 afterwards, while variables without a start value stay undefined.
void SkillManager::tryHarvestRareSeed(int, int&, int&, int&)
{
    NOT_BUILT_YET;
}

// Leaves its three outputs as the caller set them, like tryHarvestRareSeed.
void SkillManager::getPossibleRareSeedID(int, int&, int&, int&)
{
    NOT_BUILT_YET;
}

// Has two outputs where the other two rare seed functions have three; both keep the caller's
// values.
void SkillManager::getProducerOfRareSeed(int, int&, int&)
{
    NOT_BUILT_YET;
}

// Six ints come before the array, so a wrong order compiles silently. Check calls against the
// declaration when this list changes.
void SkillManager::tryCollectRandomDrop(int, int, int, int, int, int, engine::Array*, bool)
{
    NOT_BUILT_YET;
}

void SkillManager::onGotRareSeedsForSkillUpgrade(int, int)
{
    NOT_BUILT_YET;
}

void SkillManager::showRareSeedsFullTips(int)
{
    NOT_BUILT_YET;
}

void SkillManager::setPlayLayerVisible(bool, bool)
{
    NOT_BUILT_YET;
}

void SkillManager::publishSkillControlEvent(int, int, int)
{
    NOT_BUILT_YET;
}
