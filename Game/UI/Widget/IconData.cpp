#include "Game/UI/Widget/IconData.h"

#include "Engine/Platform/NotBuiltYet.h"

IconData* IconData::create(IconType, int, int)
{
    NOT_BUILT_YET;
    return nullptr;
}
