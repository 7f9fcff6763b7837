#include "Game/Common/Util/CNCensorKit.h"

#include "Engine/Platform/NotBuiltYet.h"

CNCensorKit::CNCensorKit()
{
    NOT_BUILT_YET;
}

CNCensorKit::~CNCensorKit() = default;

void CNCensorKit::censor(const char*, std::string&)
{
    NOT_BUILT_YET;
}

void CNCensorKit::init()
{
    NOT_BUILT_YET;
}

void CNCensorKit::cleanup()
{
    NOT_BUILT_YET;
}
