/*
 * Builds a JSON POST request to the account server. The constructor sets the address, request type
 * and headers and collects the parameters in m_parameters through addParameter;
 * writeParametersPost turns that map into the request body. The firstParty flag decides whether
 * the access token and the channel's own parameters go along.
 */
#include "Game/WebService/Delegate/GetAccountData.h"

#include "Framework/Context/CDeviceContext.h"
#include "Framework/Serialize/CJSONWriter.h"
#include "Game/Application/CAccountManager.h"
#include "Game/Application/GameApplication.h"
#include "Game/Common/CControllerManager.h"
#include "Game/Common/GlobalData.h"

#include <rapidjson/document.h>
#include <rapidjson/stringbuffer.h>

GetAccountData::GetAccountData(bool firstParty)
{
    CAccountManager* const accounts = controllers()->getAccountManager();
    setServiceURL(accounts->getAccountServerUrl().c_str());
    setRequestType("GetAccountData");
    setWebMethod(Zentik::WebMethodPost);
    addHeader("Content-Type: application/json");
    addHeader("Xapp: qms-cn");

    addParameter("identifier", getApp()->getDeviceContext()->getAndroidId().c_str());
    addParameter("channel_alias", accounts->getChannelAlias().c_str());
    // A first-party request ends here: it carries the identifier and channel alias, but no Xtoken
    // header and no channel_parameter.
    if (firstParty)
    {
        // Must come after the alias was added above. The map holds its own copy, so this request
        // still sends the old alias.
        accounts->setChannelAlias("");
        return;
    }
    addHeader(("Xtoken: " + GlobalData::instance()->getAccessToken()).c_str());
    addParameter("channel_parameter", accounts->getChannelParams().c_str());
}

void GetAccountData::addParameter(const char* name, const char* value)
{
    // A null name or value is dropped silently, since a std::string can't be made from null. An
    // empty value is kept, and a repeated name replaces the earlier value.
    if (name && value)
        m_parameters[name] = value;
}

void GetAccountData::writeParametersPost(std::vector<char>& body)
{
    // The root has to be an object from the start; a default-constructed Document is a JSON null
    // and takes no members.
    rapidjson::Document document(rapidjson::kObjectType);
    Zentik::CJSONWriter writer(document, document);
    for (const auto& [name, value] : m_parameters)
        writer.addParam(name.c_str(), value.c_str());
    rapidjson::StringBuffer text;
    writer.toStr(text);
    // GetSize() counts bytes without the terminating zero, so the body ends with the JSON text.
    appendPostData(body, text.GetString(), text.GetSize());
}
