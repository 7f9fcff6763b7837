/*
 * Hands out the one shared manager and answers two questions about addition products, both with
 * false.
 */
#include "Game/GameState/GearTokenDataManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

GearTokenDataManager* GearTokenDataManager::getInstance()
{
    static Zentik::Lasting<GearTokenDataManager> one;
    return one.get();
}

// The int reference is left unwritten, so the caller must give it a value beforehand.
bool GearTokenDataManager::isAdditionProduct(int, int, int&) const
{
    NOT_BUILT_YET;
    return false;
}

bool GearTokenDataManager::isAdditionProductButNotUsed(int, int) const
{
    NOT_BUILT_YET;
    return false;
}
