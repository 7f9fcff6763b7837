#include "Game/Common/Util/GameUtil.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Texture* getSinTableTexture()
{
    NOT_BUILT_YET;
    return nullptr;
}

void GameUtil::GaussianFilter(const unsigned char*, unsigned char*, engine::PixelFormat, int, int, int)
{
    NOT_BUILT_YET;
}
