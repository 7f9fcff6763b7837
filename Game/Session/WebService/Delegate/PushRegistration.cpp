#include "Game/Session/WebService/Delegate/PushRegistration.h"

#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/Util/QMUtils.h"
#include "Game/Session/Application/GameApplication.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Util/Md5.h"

#include <map>

namespace
{
/// The languages whose names the service writes in another way.
std::string getServiceLanguage()
{
    static const std::map<std::string, std::string> names = {
        {"zh-Hant", "zh_TW"}, {"zh-Hans", "zh_CN"}, {"ar-AE", "ar"},
        {"ru-RU", "ru"},      {"sv-SE", "sv"},      {"th_unique", "th"},
    };
    const std::string& language = getApp()->getLocalizationManager()->getCurrentLanguage();
    const auto found = names.find(language);
    return found == names.end() ? language : found->second;
}

/// Such as "+05:30".
std::string getTimeZone()
{
    std::string zone = QMUtils::getDeviceTimeZone();
    constexpr size_t signAndHours = 3;
    if (zone.size() > signAndHours)
        zone.insert(signAndHours, ":");
    return zone;
}
}

void PushRegistration::doRegister()
{
    const ConfigData& config = *GlobalData::instance()->getConfigData();
    if (!config.getPushRegistrationUrl().empty() && !config.getPushGameId().empty() &&
        !getApp()->getDeviceContext()->getDeviceToken().empty())
        getApp()->getWebServiceProxy()->send(new PushRegistration);
}

PushRegistration::PushRegistration()
{
    const GlobalData& global = *GlobalData::instance();
    const Zentik::CDeviceContext& device = *getApp()->getDeviceContext();
    setRequestType("AmazonPushRegistration");
    setWebMethod(Zentik::WebMethodPost);
    setRetryCount(0);
    setServiceURL(global.getConfigData()->getPushRegistrationUrl().c_str());
    addHeader("Content-Type: application/json");

    addParameter("game_id", global.getConfigData()->getPushGameId());
    addParameter("zentik_id", std::to_string(global.getPlayerData()->getUUID()));
    addParameter("lang", getServiceLanguage());
    addParameter("device_info", device.getDeviceModel());
    addParameter("push_token", device.getDeviceToken());
    addParameter("os_version", device.getOSVersion());
    addParameter("client_version", getApp()->getAppContext()->getAppMajorVersion());
    addParameter("timezone", getTimeZone());
    addParameter("os_type", "Android");
    addParameter("push_type", "gcm");
    addParameter("s", calculateKey(PUSH_SECRET));

    const std::string body = Zentik::CJSONWriter::textsToJSON(m_parameters);
    setPostData(body.c_str(), body.size());
}

std::string PushRegistration::calculateKey(const char* secret) const
{
    std::string text;
    for (const auto& [name, value] : std::map(m_parameters.begin(), m_parameters.end()))
        text += value + '#';
    return Zentik::md5Hex(text + secret);
}
