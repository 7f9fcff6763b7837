/*
 * Keeps the scene of the farm to load and defines the reply, error and parsing steps, which are
 * marked NOT_BUILT_YET.
 */
#include "Game/WebService/InitData/LoadFarm.h"

#include "Engine/Platform/NotBuiltYet.h"

// m_scene is set in the initializer list, so it is valid before the body runs.
LoadFarm::LoadFarm(const char*, SceneType scene) : m_scene(scene)
{
    NOT_BUILT_YET;
}

void LoadFarm::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void LoadFarm::processError()
{
    NOT_BUILT_YET;
}

bool LoadFarm::parseFarm(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

void LoadFarm::parseLuaData(const char*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
