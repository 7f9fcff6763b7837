/*
 * Passes monitoring data on to the monitoring service, as long as the publisher's service has
 * started and the configuration allows it. Both static entry points ask isOn first and then go
 * through getRum, which creates the service on first use.
 */
#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Offers/Payment/RumServiceAndroid.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

namespace
{
bool isOn()
{
    // The configuration is read only once the service has started, so calls made earlier do
    // nothing.
    return QMSToraviService::getInstance()->isInitSucceed() &&
           GlobalData::instance()->getConfigData()->getIsEnableRUM();
}
}

CRumService* QMSToraviService::getRum()
{
    if (!m_rum)
        m_rum = std::make_unique<RumServiceAndroid>();
    // m_rum keeps the ownership, so callers must not delete what they get.
    return m_rum.get();
}

void QMSToraviService::traceHttp(const char* name, const char* url, const char* statusCode, int latencyMs,
                                 int requestBytes, int responseBytes)
{
    if (isOn())
        getInstance()->getRum()->traceServiceMonitoring(name, url, statusCode, latencyMs, requestBytes, responseBytes);
}

void QMSToraviService::rumLogEvent(const char* name, engine::Dictionary* parameters)
{
    if (!parameters || !isOn())
        return;
    rapidjson::Document document(rapidjson::kObjectType);
    rapidjson::Value info(rapidjson::kObjectType);
    Zentik::CJSONWriter::ccObjToJSON(document, info, parameters);
    Zentik::CJSONWriter writer(document, document);
    writer.addParam("info", info);
    rapidjson::StringBuffer text;
    writer.toStr(text);
    // The text buffer and the id must last until the call returns, as only bare pointers are
    // handed over.
    getInstance()->getRum()->rumLogEvent(name, text.GetString(),
                                         GlobalData::instance()->getPlayerData()->getDisplayId().c_str());
}
