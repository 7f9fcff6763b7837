/*
 * Runs a script function for one result and passes it on only if it is an engine scene; no result
 * or another type gives null.
 */
#include "Game/Farm/ThirdFarm/CThirdFarmLoadingLayer.h"

#include "Engine/Scene/Scene.h"
#include "Game/Common/Scripting/CLuaHelper.h"

engine::Scene* CThirdFarmLoadingLayer::scene()
{
    CLuaHelper::Values results;
    CLuaHelper::executeGlobalFunction("family/scene3/scene3_loading.lua", "Scene3_Loading", results, 1);
    const auto* const made = results.empty() ? nullptr : results.front().as<engine::LuaValue::Instance>();
    return made ? dynamic_cast<engine::Scene*>(made->object.get()) : nullptr;
}
