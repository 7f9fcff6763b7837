#include "Game/GiftBoxLayers/CGiftBoxLayerImp.h"

#include "Engine/Platform/NotBuiltYet.h"

bool CGiftBoxLayerImp::canUseLevelActivityPackage(int, std::string&)
{
    NOT_BUILT_YET;
    return false;
}
