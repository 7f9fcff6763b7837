#include "Framework/Scripting/CFeature.h"

#include "Engine/Script/LuaEngine.h"
#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceDownloadCollection.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Framework/Scripting/CLuaService.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Framework/Serialize/CSerializer.h"
#include "Library/Debugging/Logging.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Util/CStringHelper.h"

using engine::LuaStack;
using engine::luaStack;

namespace Zentik
{
CFeature::CFeature(const char* name, bool willDownloadUIResources)
    : m_name(name ? name : ""), m_willDownloadUIResources(willDownloadUIResources)
{
}

bool CFeature::requireController()
{
    return getEngine()->getLuaService()->requireScript((m_name + "/controller.lua").c_str());
}

bool CFeature::launch(const char* script)
{
    if (!m_isEnabled)
        return false;
    const std::string launcher = m_name + "/launcher.lua";
    return getEngine()->getLuaService()->executeScript(CStringHelper::isNullOrEmpty(script) ? launcher.c_str()
                                                                                            : script);
}

void CFeature::shutdown()
{
    if (m_isEnabled && requireController() && luaStack().pushGlobalFunction("shutdown_" + m_name))
        luaStack().executeFunction(0);
}

// Data

void CFeature::setParsingData(IDataObject* data)
{
    setParsingDataStr(toJson(data).c_str());
}

void CFeature::setParsingDataStr(const char* data)
{
    m_parsingData = data ? data : "";
}

void CFeature::parsing()
{
    if (m_parsingData.empty() || !requireController())
        return;
    const CPerfEnterExit probe("CFeature::parsing----%s", m_name.c_str());
    // A script may hand over new data meanwhile.
    const std::string data = std::exchange(m_parsingData, {});
    LuaStack& stack = luaStack();
    if (stack.pushGlobalFunction("parseDataLua_" + m_name))
    {
        stack.pushString(data);
        stack.executeFunction(1);
        return;
    }

    CJSONReader reader;
    if (!reader.parse(data.data(), data.size()))
        getEngine()->getDefaultLogger()->writeFormatLog(LogWarning, LogCategory::Feature,
                                                        "%s::parsing: Failed on dataReader->parse: %s", m_name.c_str(),
                                                        data.c_str());
    else if (stack.pushGlobalFunction("parseData_" + m_name))
    {
        stack.pushUserData(reader.getRootDataObject(), "IDataObject");
        stack.executeFunction(1);
    }
}

// Downloads

void CFeature::addDownloadResources(CResourceDownloadCollection* batch, int kinds)
{
    CResourceManager* const resources = getEngine()->getResourceManager();
    if (kinds & FeatureResTypeScript)
        batch->addResource(resources->getRemoteResource(("lua_scripts/" + m_name + ".zip").c_str(),
                                                        ("scripts/" + m_name).c_str(), ResourceTypeZip, true),
                           true);
    if (!(kinds & FeatureResTypeUI) || !m_willDownloadUIResources)
        return;
    const std::string& device = resources->getResourceFolderForDevice();
    batch->addResource(resources->getRemoteResource(("ui/" + m_name + "_" + device + ".zip").c_str(),
                                                    (device + "/" + m_name + ".zip").c_str(), ResourceTypeKeptZip,
                                                    false),
                       false);
}

void CFeature::addInnerDownloadResources(CResourceDownloadCollection* batch, bool neighbor)
{
    if (!requireController() || m_name == "farm_contest")
        return;
    if (!luaStack().pushGlobalFunction(m_name +
                                       (neighbor ? "_addDownloadResources_neighbor" : "_addDownloadResources")))
        return;
    luaStack().pushUserData(batch, "CResourceDownloadCollection");
    luaStack().executeFunction(1);
}

void CFeature::onZipResourceDownloadSuccess(int tag)
{
    reportDownload("_zipDownloadSuccess", tag);
}

void CFeature::onZipResourceDownloadFailure(int tag)
{
    reportDownload("_zipDownloadFailure", tag);
}

void CFeature::reportDownload(const char* function, int tag)
{
    if (!requireController() || !luaStack().pushGlobalFunction(m_name + function))
        return;
    luaStack().pushInt(tag);
    luaStack().executeFunction(1);
}

void CFeature::resolveResourcePath(std::string& out, const char* file)
{
    if (const char* const path = getEngine()->getResourceManager()->resolveResourcePathForDevice(m_name.c_str(), file))
        out = path;
}

// Reminders

void CFeature::scheduleFeatureLocalNotif()
{
    if (!m_isEnabled || !requireController())
        return;
    if (!luaStack().pushGlobalFunction(m_name + "_ScheduleNotification") || !luaStack().call(0, 0))
        getEngine()->getDefaultLogger()->writeFormatLog(LogWarning, LogCategory::Feature,
                                                        "%s::parsing: Failed to call ScheduleNotification function",
                                                        m_name.c_str());
}

static const auto binding = engine::ScriptClass<CFeature, engine::Object>("Game", "CFeature")
                                .method("getEnabled", &CFeature::getEnabled)
                                .method("setEnabled", &CFeature::setEnabled)
                                .method("getUnlcoklevel", &CFeature::getUnlcoklevel)
                                .method("setUnlcoklevel", &CFeature::setUnlcoklevel);
}
