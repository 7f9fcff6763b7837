#include "Game/Common/USER_PROPERTY_TYPE.h"

#include "Engine/Platform/NotBuiltYet.h"

USER_PROPERTY_TYPE getUserPropertyTypeByKey(const char*)
{
    NOT_BUILT_YET;
    return {};
}
