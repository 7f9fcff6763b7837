/*
 * Answers lookups for game content with fixed results and keeps nothing between calls. The
 * yes-or-no queries return false, the lookups that hand out a Zentik::CRemoteResource return null,
 * and the load methods return an empty string. No body reads its arguments, so the answer is the
 * same for each id, name or flag, and the order of calls has no effect. A caller has to test a
 * resource pointer before using it, while the strings can be read without a null test.
 */
#include "Game/ResourceDownload/CQMResourceManager.h"

#include "Engine/Platform/NotBuiltYet.h"

// False also covers a null name, because the pointer is never followed.
bool CQMResourceManager::isResourceForMapObject(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool CQMResourceManager::isResourceForNeighborStatic(const char*)
{
    NOT_BUILT_YET;
    return false;
}

// The return type is a plain pointer and null is the only value returned, so the id can't be
// judged valid or invalid from the result.
Zentik::CRemoteResource* CQMResourceManager::getResourceForMapObject(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes a string beside the id, and neither changes the result: id 0 with a null string gives the
// same null as any other pair.
Zentik::CRemoteResource* CQMResourceManager::getResourceForThemeMapObject(int, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForNeighborMapObject(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForThemeNeighborMapObject(int, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// Both strings may be null here, as neither is read.
Zentik::CRemoteResource* CQMResourceManager::getResourceCommon(const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

// The flag makes no difference to the result, so true and false give the same null for one id.
Zentik::CRemoteResource* CQMResourceManager::getResourceForItemIcon(int, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForTaskIcon(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForRcMaker(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForPath(const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForActivity(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForVipPerksIcon(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForAdImage(const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForSingleItemPromotionIcon(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

// There is no argument to select by, so two calls in a row can't give different answers.
Zentik::CRemoteResource* CQMResourceManager::getResourceForRCPromotion()
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForPackagePromotion()
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForLimitStory(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForFestivalActivity()
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForAnimAvatar(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForLevelPreview(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForLuaScript(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForFishing(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForFishingUI(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

Zentik::CRemoteResource* CQMResourceManager::getResourceForLocalizable()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The string literal has static storage: the pointer stays valid for the whole run, and the caller
// must neither free it nor write to it. An empty result is found by testing the first character,
// not by comparing the pointer with null.
const char* CQMResourceManager::loadResourceForPath(const char*, const char*)
{
    NOT_BUILT_YET;
    return "";
}

const char* CQMResourceManager::loadResourceForTaskIcon(const char*, int)
{
    NOT_BUILT_YET;
    return "";
}

const char* CQMResourceManager::loadResourceForAchieveIcon(const char*)
{
    NOT_BUILT_YET;
    return "";
}

const char* CQMResourceManager::loadResourceForRcTree(const char*)
{
    NOT_BUILT_YET;
    return "";
}

// Returns the same kind of static empty string whatever the four arguments are, so the result may
// be kept without copying it.
const char* CQMResourceManager::loadResourceForItemIcon(int, bool, const char*, int)
{
    NOT_BUILT_YET;
    return "";
}

const char* CQMResourceManager::loadResourceForSingleItemPromotionIcon(int)
{
    NOT_BUILT_YET;
    return "";
}

const char* CQMResourceManager::loadResourceForActivity(const char*)
{
    NOT_BUILT_YET;
    return "";
}

const char* CQMResourceManager::loadResourceForVipPerksIcon(const char*, const char*, int)
{
    NOT_BUILT_YET;
    return "";
}

const char* CQMResourceManager::loadResourceForLimitedStory(const char*)
{
    NOT_BUILT_YET;
    return "";
}
