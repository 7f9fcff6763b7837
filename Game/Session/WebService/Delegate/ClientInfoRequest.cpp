#include "Game/Session/WebService/Delegate/ClientInfoRequest.h"

#include "Engine/Base/Dictionary.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Framework/Serialize/DataConversion.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/PlayerData.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"

#include <rapidjson/document.h>

ClientInfoRequest::ClientInfoRequest(const char* type, const char* category, engine::Dictionary* info)
{
    constexpr uint8_t lowPriority = 2;
    m_urlKind = UrlKindForm;
    setServiceURL((getApp()->getWebContext()->getServiceURL() + "index.php/clientinfo/" + type).c_str());
    setRequestType(type);
    setWebMethod(Zentik::WebMethodPost);
    setEnableVerification(true);
    setPriority(lowPriority);
    setRetryCount(0);
    addHeader("Qms-Token:" CLIENT_INFO_TOKEN);
    addHeader("Content-Type: application/json");

    rapidjson::Document& document = getDocument();
    document.SetObject();
    Zentik::CJSONWriter writer(document, document);
    writer.addParam("category", category);
    const std::string& uid = GlobalData::instance()->getPlayerData()->getUid();
    if (!uid.empty())
        writer.addParam("snsid", uid.c_str());
    if (!info)
        return;
    rapidjson::Value details;
    Zentik::CJSONWriter::ccObjToJSON(document, details, info);
    writer.addParam("info", details);
}

void ClientInfoRequest::writeParametersPost(std::vector<char>& body)
{
    const std::string text = Zentik::toJson(getDocument());
    appendPostData(body, text.data(), text.size());
}
