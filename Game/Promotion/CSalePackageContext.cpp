/*
 * Placeholder bodies for a set of sale packages: NOT_BUILT_YET, then null, false or zero. The
 * answers fit together, as no valid package is reported and no list is given.
 */
#include "Game/Promotion/CSalePackageContext.h"

#include "Engine/Platform/NotBuiltYet.h"

CSalePackageContext::CSalePackageContext()
{
    NOT_BUILT_YET;
}

CSalePackageContext::~CSalePackageContext() = default;

void CSalePackageContext::clear()
{
    NOT_BUILT_YET;
}

engine::Array* CSalePackageContext::getValidPackageList()
{
    NOT_BUILT_YET;
    // Null, not an empty array, so callers need a test before they loop.
    return nullptr;
}

bool CSalePackageContext::isThereValidPackage()
{
    NOT_BUILT_YET;
    return false;
}

// The reference parameter is not written; give it a value before the call.
int64_t CSalePackageContext::getNearestDeadLine(int&)
{
    NOT_BUILT_YET;
    return 0;
}

int64_t CSalePackageContext::getLatestDeadline()
{
    NOT_BUILT_YET;
    return 0;
}

CSalePackage* CSalePackageContext::getPackageById(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CSalePackage* CSalePackageContext::getNovicePackage()
{
    NOT_BUILT_YET;
    return nullptr;
}
