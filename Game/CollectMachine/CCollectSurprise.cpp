/*
 * Answers drop questions with nothing: false, product id 0, and a null array that callers must
 * test.
 */
#include "Game/CollectMachine/CCollectSurprise.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CCollectSurprise::randomDrop(int, int, int)
{
    NOT_BUILT_YET;
    return false;
}

int CCollectSurprise::getProductId(int)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Array* CCollectSurprise::machineRandomDrop(int)
{
    NOT_BUILT_YET;
    return nullptr;
}
