/*
 * Each method runs the NOT_BUILT_YET marker only. show() schedules nothing, so it doesn't lead to
 * removeChinaInfo() or onChinaInfoRemoved().
 */
#include "Game/Loading/ChineseSplashLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

ChineseSplashLayer* ChineseSplashLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

void ChineseSplashLayer::show()
{
    NOT_BUILT_YET;
}

void ChineseSplashLayer::removeChinaInfo(float)
{
    NOT_BUILT_YET;
}

void ChineseSplashLayer::onChinaInfoRemoved()
{
    NOT_BUILT_YET;
}
