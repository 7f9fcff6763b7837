/*
 * Answers false from canProduce for every id, after the NOT_BUILT_YET macro.
 */
#include "Game/SeafoodHouse/CSeafoodConfig.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CSeafoodConfig::canProduce(int) const
{
    NOT_BUILT_YET;
    return false;
}
