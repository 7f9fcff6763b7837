#include "Game/UI/Widget/CImageHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Sprite* CImageHelper::spriteByContext(const char*, float, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CImageHelper::setScaleByContext(engine::Sprite*, float)
{
    NOT_BUILT_YET;
}

engine::Sprite* CImageHelper::loadFromPath(StoreData*, float, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}
