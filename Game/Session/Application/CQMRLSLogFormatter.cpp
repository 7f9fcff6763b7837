/*
 * Writes log lines in two forms, both with the same facts about player, device and application.
 * Sender gathers those facts anew for each message, so a change of player or language shows in the
 * next one. Plain lines get the bare values in brackets, while errors become a JSON record behind
 * a short prefix.
 */
#include "Game/Session/Application/CQMRLSLogFormatter.h"

#include "Engine/Platform/Clock.h"
#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/GameApplication.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

#include <array>

namespace
{
/// Who writes, and on what. The names are those of the error records.
struct Sender
{
    Sender()
    {
        const Zentik::CDeviceContext& device = *getApp()->getDeviceContext();
        // The user context may have no id yet; then the one in the player data stands in.
        std::string player = getApp()->getUserContext()->getSNSID();
        if (player.empty())
            player = GlobalData::instance()->getPlayerData()->getUid();
        facts = {{{"snsid", player},
                  {"farm_uuid", getApp()->getUserContext()->getUUID()},
                  {"platform", device.getPlatformName()},
                  {"device_model", device.getDeviceModel()},
                  {"os_version", device.getOSVersion()},
                  {"os_language", device.getOSLanguage()},
                  {"app_version", getApp()->getAppContext()->getAppMajorVersion()},
                  {"app_language", getApp()->getLocalizationManager()->getCurrentLanguage()}}};
    }

    // The size must match the list above. With fewer entries the rest would have null names, which
    // formatErrorLogMessage passes on.
    std::array<std::pair<const char*, std::string>, 8> facts;
};
}

void CQMRLSLogFormatter::formatLogMessage(Zentik::LogSeverity, int, const char* line, std::string& out)
{
    out = "[ ";
    // Only values are written, so their order is what tells them apart. The loop keeps the
    // temporary Sender alive until it ends.
    for (const auto& [name, value] : Sender().facts)
        out += value + " ";
    out += "] ";
    out += line;
}

void CQMRLSLogFormatter::formatErrorLogMessage(Zentik::LogSeverity, int category, const char* text, std::string& out)
{
    // It must begin as an object, since named members are added to it.
    rapidjson::Document document(rapidjson::kObjectType);
    Zentik::CJSONWriter writer(document, document);
    writer.addParam("category", getApp()->getCategoryString(category));
    for (const auto& [name, value] : Sender().facts)
        writer.addParam(name, value.c_str());
    writer.addParam("msg", text);
    rapidjson::StringBuffer json;
    writer.toStr(json);
    // The form is category, seconds, record, as in "qms.cn.android,1000,{...}". This category is
    // the application's; the one inside the record is the log's.
    out = getApp()->getAppContext()->getAppCategory() + "," + std::to_string(engine::Clock::seconds()) + "," +
          json.GetString();
}
