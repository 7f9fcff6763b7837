/*
 * Entry points for buying products and for visiting neighbours, called with a store item, a player
 * or plain text; canVisit, the only one with a result, returns false.
 */
#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void GameUtil::buyProduct(StoreData*)
{
    NOT_BUILT_YET;
}

void GameUtil::buyMultipleProduct(StoreData*, const char*)
{
    NOT_BUILT_YET;
}

bool GameUtil::canVisit(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void GameUtil::showVisitLimit()
{
    NOT_BUILT_YET;
}

void GameUtil::visitNeighbor(const char*, bool)
{
    NOT_BUILT_YET;
}

void GameUtil::visitNeighbor(PlayerData*, engine::Node*)
{
    NOT_BUILT_YET;
}

void GameUtil::removeVisitAnim()
{
    NOT_BUILT_YET;
}
