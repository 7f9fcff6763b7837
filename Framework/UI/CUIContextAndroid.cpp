#include "Framework/UI/CUIContextAndroid.h"

#include "Engine/Platform/NotBuiltYet.h"

namespace Zentik
{
engine::Size CUIContextAndroid::getActualContentSize(const char*, const char*, int, const engine::Size&)
{
    NOT_BUILT_YET;
    return {};
}

bool CUIContextAndroid::isUTF8String(const char*, int)
{
    NOT_BUILT_YET;
    return false;
}
}
