#include "Game/Task/CTaskService.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CTaskService* CTaskService::instance()
{
    static Zentik::Lasting<CTaskService> one;
    return one.get();
}

void CTaskService::setIsReloading(bool)
{
    NOT_BUILT_YET;
}
