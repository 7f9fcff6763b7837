/*
 * Hands out one shared VipConfig and answers its level lookups with 0. The parse and clear methods
 * store nothing, so no lookup here depends on an earlier parse.
 */
#include "Game/Vip/VipConfig.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

VipConfig* VipConfig::inst()
{
    // A function-local static is built on the first call, thread-safe since C++11, and serves
    // later calls too. The pointer is therefore not the caller's to delete.
    static Zentik::Lasting<VipConfig> one;
    return one.get();
}

void VipConfig::parse(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void VipConfig::parseVipData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void VipConfig::clearVipDataLua()
{
    NOT_BUILT_YET;
}

int VipConfig::calVipLevel(int) const
{
    NOT_BUILT_YET;
    return 0;
}

int VipConfig::getLevelPoints(int) const
{
    NOT_BUILT_YET;
    return 0;
}
