#include "Game/Fishing/Scene/CFishingScene.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishingScene* CFishingScene::getInstance()
{
    NOT_BUILT_YET;
    return nullptr;
}
