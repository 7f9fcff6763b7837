/*
 * Each method runs NOT_BUILT_YET and returns null, false or 0 where a result is due.
 */
#include "Game/Promotion/CAllLuckyPackageContexts.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Promotion/CLuckyPackageContext.h"

// Defaulted here, where the include makes CLuckyPackageContext a complete type.
CAllLuckyPackageContexts::CAllLuckyPackageContexts() = default;

CAllLuckyPackageContexts::~CAllLuckyPackageContexts() = default;

void CAllLuckyPackageContexts::addContexts(CLuckyPackageContext*)
{
    NOT_BUILT_YET;
}

void CAllLuckyPackageContexts::clear()
{
    NOT_BUILT_YET;
}

CLuckyPackageContext* CAllLuckyPackageContexts::getJustPurchasedContext()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CAllLuckyPackageContexts::isValid()
{
    NOT_BUILT_YET;
    return false;
}

// The caller's vector keeps whatever it held before.
void CAllLuckyPackageContexts::getValidContexts(std::vector<CLuckyPackageContext*>&)
{
    NOT_BUILT_YET;
}

int64_t CAllLuckyPackageContexts::getLongestEndTime()
{
    NOT_BUILT_YET;
    return 0;
}

// The int behind the reference isn't written, so the caller's value stays.
int64_t CAllLuckyPackageContexts::getNearestDeadLine(int&)
{
    NOT_BUILT_YET;
    return 0;
}
