#include "Game/UI/Widget/IconNodeUtil.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/UI/Widget/IconData.h"

IconType IconNodeUtil::getIconType(const char*)
{
    NOT_BUILT_YET;
    return {};
}

const char* IconNodeUtil::getTypeName(IconType)
{
    NOT_BUILT_YET;
    return "";
}

std::string IconNodeUtil::getIconName(IconType, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Sprite* IconNodeUtil::createIconSprite(IconType)
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* IconNodeUtil::createIconSprite(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void IconNodeUtil::getIconData(RewardsData*, std::vector<IconData>&)
{
    NOT_BUILT_YET;
}

bool IconNodeUtil::addReward(IconType, int, const char*)
{
    NOT_BUILT_YET;
    return false;
}
