#include "Framework/Scripting/CFeatureManager.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Scripting/CFeature.h"

namespace Zentik
{
CFeatureManager::CFeatureManager()
{
    NOT_BUILT_YET;
}

CFeatureManager::~CFeatureManager()
{
    NOT_BUILT_YET;
}

void CFeatureManager::add(Zentik::CFeature*)
{
    NOT_BUILT_YET;
}

Zentik::CFeature* CFeatureManager::getFeature(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CFeatureManager::deleteAll()
{
    NOT_BUILT_YET;
}

void CFeatureManager::parseFeatures(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CFeatureManager::setParsingDataForAll(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void CFeatureManager::performParsingForAll()
{
    NOT_BUILT_YET;
}

void CFeatureManager::performParsingForFeature(const char*)
{
    NOT_BUILT_YET;
}

void CFeatureManager::addDownloadResources(Zentik::CResourceDownloadCollection*, int)
{
    NOT_BUILT_YET;
}

void CFeatureManager::addInnerDownloadResources(Zentik::CResourceDownloadCollection*, bool)
{
    NOT_BUILT_YET;
}

bool CFeatureManager::loadScript(const char*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CFeatureManager::launch(const char*, const char*)
{
    NOT_BUILT_YET;
}

void CFeatureManager::shutdown(const char*)
{
    NOT_BUILT_YET;
}

void CFeatureManager::shutdownAll()
{
    NOT_BUILT_YET;
}

void CFeatureManager::luaGlobal(Zentik::CFeatureManager::ELuaGlobalCall, const engine::LuaValue::List*)
{
    NOT_BUILT_YET;
}

}
