#include "Framework/Scripting/CFeatureManager.h"

#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Scripting/CFeature.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/Serialize/DataRange.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Util/CStringHelper.h"

using engine::LuaStack;
using engine::luaStack;

namespace Zentik
{
namespace
{
/// What the player reaches within so many levels is downloaded.
constexpr int levelsAhead = 5;

bool areScriptsEnabled()
{
    return getEngine()->getLuaService()->getEnabled();
}
}

CFeatureManager::CFeatureManager() = default;
CFeatureManager::~CFeatureManager() = default;

void CFeatureManager::add(CFeature* feature)
{
    if (const auto owned = engine::Ref<CFeature>::adopt(feature))
        m_features.try_emplace(owned->getName(), owned);
}

CFeature* CFeatureManager::getFeature(const char* name)
{
    const auto found = m_features.find(name ? name : "");
    return found == m_features.end() ? nullptr : found->second.get();
}

void CFeatureManager::deleteAll()
{
    m_features.clear();
}

/// A script may add features and drop them meanwhile.
template <class Use> void CFeatureManager::forEachEnabled(Use use)
{
    std::vector<std::string> names;
    for (const auto& [name, feature] : m_features)
        names.push_back(name);
    for (const std::string& name : names)
        if (const engine::Ref<CFeature> feature = getFeature(name.c_str()); feature && feature->getEnabled())
            use(*feature);
}

// What the server says

void CFeatureManager::parseFeatures(IDataObject* data)
{
    // Without a list there are no features.
    if (!m_fastSwitch)
        deleteAll();
    for (const auto [name, settings] : DataMembers(data))
    {
        const bool isEnabled = settings->tryGetBool("enabled");
        if (isEnabled && !getFeature(name))
            add(new CFeature(name, false));
        CFeature* const feature = getFeature(name);
        if (!feature)
            continue;
        feature->setEnabled(isEnabled);
        feature->setWillDownloadUIResources(settings->tryGetBool("download_resource"));
        feature->setUnlcoklevel(settings->tryGetInt32("Unlock_level", 0));
    }
}

void CFeatureManager::setParsingDataForAll(IDataObject* data)
{
    if (!data || !data->isDictionary())
        return;
    m_level = data->tryGetInt32("level", 0);
    IDataObject* const player = data->getObject("userinfo");
    if (!m_level && player)
        m_level = player->tryGetInt32("level", 0);

    for (const auto& [name, feature] : m_features)
    {
        IDataObject* const section = data->getObject(name.c_str());
        if (!section)
            continue;
        if (section->hasKey("enabled"))
            feature->setEnabled(section->tryGetBool("enabled"));
        if (!feature->getEnabled())
            continue;
        feature->setParsingData(section);
        feature->setUnlcoklevel(section->tryGetInt32("Unlock_level", feature->getUnlcoklevel()));
        if (section->hasKey("download_resource"))
            feature->setWillDownloadUIResources(section->tryGetBool("download_resource"));
    }
}

void CFeatureManager::performParsingForAll()
{
    const CPerfEnterExit probe("CFeatureManager::performParsingForAll");
    const LuaStack::CollectionPause pause;
    luaGlobal(BeforeParsing);
    forEachEnabled([](CFeature& feature) { feature.parsing(); });
    const engine::LuaValue::List parsed = {true};
    luaGlobal(DataParsed, &parsed);
}

void CFeatureManager::performParsingForFeature(const char* name)
{
    CFeature* const feature = getFeature(name);
    if (feature && feature->getEnabled())
        feature->parsing();
}

// Downloads

void CFeatureManager::addDownloadResources(CResourceDownloadCollection* batch, int kinds)
{
    forEachEnabled(
        [&](CFeature& feature)
        {
            if (kinds & FeatureResTypeScript)
                feature.addDownloadResources(batch, FeatureResTypeScript);
            if (kinds & FeatureResTypeUI && feature.getUnlcoklevel() < m_level + levelsAhead)
                feature.addDownloadResources(batch, FeatureResTypeUI);
        });
    if (kinds & FeatureResTypeScript)
        batch->addResource(getEngine()->getResourceManager()->getRemoteResource(
                               "lua_scripts/common.zip", "scripts/common", ResourceTypeZip, true),
                           true);
}

void CFeatureManager::addInnerDownloadResources(CResourceDownloadCollection* batch, bool neighbor)
{
    forEachEnabled(
        [&](CFeature& feature)
        {
            if (feature.getUnlcoklevel() < m_level + levelsAhead)
                feature.addInnerDownloadResources(batch, neighbor);
        });
}

// Scripts

bool CFeatureManager::loadScript(const char* name, const char* file)
{
    if (CStringHelper::isNullOrEmpty(name) || CStringHelper::isNullOrEmpty(file))
        return false;
    const CPerfEnterExit probe("CFeatureManager::loadScript");
    const CFeature* const feature = getFeature(name);
    return feature && areScriptsEnabled() && feature->getEnabled() &&
           getEngine()->getLuaService()->requireScript((std::string(name) + "/" + file).c_str());
}

void CFeatureManager::launch(const char* name, const char* sound)
{
    CFeature* const feature = getFeature(name);
    if (!feature || !areScriptsEnabled() || !feature->getEnabled())
        return;
    if (!CStringHelper::isNullOrEmpty(sound))
        getEngine()->getAudioService()->playEffect(sound, false);
    feature->launch(nullptr);
}

void CFeatureManager::shutdown(const char* name)
{
    CFeature* const feature = getFeature(name);
    if (feature && areScriptsEnabled() && feature->getEnabled())
        feature->shutdown();
}

void CFeatureManager::shutdownAll()
{
    forEachEnabled([](CFeature& feature) { feature.shutdown(); });
}

void CFeatureManager::luaGlobal(ELuaGlobalCall moment, const engine::LuaValue::List* values)
{
    const CPerfEnterExit probe("CFeatureManager::luaGlobal");
    LuaStack& stack = luaStack();
    if (!stack.pushGlobalFunction("LUA_GLOBAL_CALL"))
        return;
    stack.pushInt(moment);
    if (values)
        stack.pushArray(*values);
    stack.executeFunction(values ? 2 : 1);
}

static const auto binding =
    engine::ScriptClass<CFeatureManager>("Game", "CFeatureManager").method("getFeature", &CFeatureManager::getFeature);
}
