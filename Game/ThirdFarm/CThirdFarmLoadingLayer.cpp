/*
 * Defines scene, whose only result is null, so test it before use.
 */
#include "Game/ThirdFarm/CThirdFarmLoadingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Scene* CThirdFarmLoadingLayer::scene()
{
    NOT_BUILT_YET;
    return nullptr;
}
