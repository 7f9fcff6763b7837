#include "Game/Common/Util/AvatarUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

void AvatarUtil::addToAvatarList(const std::string&, int)
{
    NOT_BUILT_YET;
}

void AvatarUtil::addToAvatarFrameList(int)
{
    NOT_BUILT_YET;
}

void AvatarUtil::getNewAvatar(int)
{
    NOT_BUILT_YET;
}

void AvatarUtil::getNewAvatarFrame(int)
{
    NOT_BUILT_YET;
}

int AvatarUtil::getNewAvatarCount()
{
    NOT_BUILT_YET;
    return 0;
}

int AvatarUtil::getNewAvatarFrameCount()
{
    NOT_BUILT_YET;
    return 0;
}

bool AvatarUtil::isOwnedAvatar(int)
{
    NOT_BUILT_YET;
    return false;
}

void AvatarUtil::initNeighborAvatar(engine::Node*, int, int, PlayerData*, bool)
{
    NOT_BUILT_YET;
}

void AvatarUtil::initNeighborAvatar(engine::Node*, PlayerData*)
{
    NOT_BUILT_YET;
}

void AvatarUtil::clearNeighborAvatarTable()
{
    NOT_BUILT_YET;
}

void AvatarUtil::setCurrentAvatarCategory(int, int)
{
    NOT_BUILT_YET;
}
