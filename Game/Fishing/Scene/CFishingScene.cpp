#include "Game/Fishing/Scene/CFishingScene.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

CFishingScene* CFishingScene::getInstance()
{
    static Zentik::Lasting<CFishingScene> one;
    return one.get();
}
