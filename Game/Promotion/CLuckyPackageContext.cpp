/*
 * Both methods run NOT_BUILT_YET, giving an empty description and false.
 */
#include "Game/Promotion/CLuckyPackageContext.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string CLuckyPackageContext::getDesc()
{
    NOT_BUILT_YET;
    return {};
}

bool CLuckyPackageContext::isValidPromotion()
{
    NOT_BUILT_YET;
    return false;
}
