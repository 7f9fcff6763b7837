#include "Game/Common/VersionNumber.h"

#include "Engine/Platform/NotBuiltYet.h"

bool VersionNumber::init(const char*)
{
    NOT_BUILT_YET;
    return false;
}

int VersionNumber::compare(const VersionNumber&) const
{
    NOT_BUILT_YET;
    return 0;
}
