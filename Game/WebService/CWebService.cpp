/*
 * Sets up the base request: the constructor creates a rapidjson document and makes the object its
 * own delegate, and the session token and the salt are defined as statics shared by all requests.
 * The other members here run the NOT_BUILT_YET marker, with a null or empty result where one is
 * due. The parameter methods and the reply handlers of the same class are defined in
 * CWebServiceParameters.cpp and CWebServiceReplies.cpp.
 */
#include "Game/WebService/CWebService.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Framework/Scripting/LuaEvent.h"

#include <rapidjson/document.h>

// One copy serves every request: after setQMSToken, all of them read the new token. Being a static
// of this file, it must not be read by static initialisers elsewhere, which may run earlier.
std::string CWebService::s_qmsToken = SESSION_TOKEN;
const std::string CWebService::s_saltStr = REQUEST_SALT;

CWebService::CWebService() : m_document(new rapidjson::Document)
{
    // The handlers that take a CWebRequestBase are members of this same class, so the request can
    // answer for itself. A derived class is not constructed yet at this point, so setDelegate may
    // keep the pointer but must not call overridden methods through it.
    setDelegate(this);
}

CWebService::~CWebService() = default;

// The result is null whatever handler number is given, so a caller has to test it before adding
// parameters.
CWebService* CWebService::createWithHandler(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CWebService::writeParametersPost(std::vector<char>&)
{
    NOT_BUILT_YET;
}

void CWebService::writeParameters(std::stringstream&)
{
    NOT_BUILT_YET;
}

void CWebService::setServiceURL(const char*)
{
    NOT_BUILT_YET;
}

void CWebService::logToRUM()
{
    NOT_BUILT_YET;
}

void CWebService::initWithUrl(const std::string&)
{
    NOT_BUILT_YET;
}

void CWebService::initWithMobile()
{
    NOT_BUILT_YET;
}

void CWebService::initWithMobileGateway(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CWebService::send()
{
    NOT_BUILT_YET;
}

void CWebService::setHost()
{
    NOT_BUILT_YET;
}

// A free function, like callbackLuaEvent below, so it takes the request as an argument and has no
// this.
std::string getServiceName(CWebService*)
{
    NOT_BUILT_YET;
    return {};
}

void callbackLuaEvent(Zentik::LuaEvent*, CWebService*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
