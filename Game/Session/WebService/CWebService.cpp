/*
 * Aims requests at a server and writes what they carry. An init method picks the kind and the URL,
 * send() copies the addresses for retries and hands the request to the proxy, and the write
 * methods later turn the collected names and m_document into a query or a body. Each change of
 * address goes through setServiceURL(), which keeps the Host header in step with it.
 */
#include "Game/Session/WebService/CWebService.h"

#include "Engine/Script/LuaStack.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Framework/Serialize/DataConversion.h"
#include "Game/Offers/Payment/QMSToraviService.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/WebService/CWebContext.h"
#include "Library/Debugging/CError.h"
#include "Library/Debugging/Secrets.h"
#include "Library/Net/HTTP/CWebServiceProxy.h"
#include "Library/Util/CEncoding.h"

#include <rapidjson/document.h>

std::string CWebService::s_qmsToken;
const std::string CWebService::s_saltStr = REQUEST_SALT;

namespace
{
/// Only what would end the parameter or the URL, so that the document stays readable.
std::string encodeForQuery(const std::string& json)
{
    std::string encoded;
    for (const char c : json)
    {
        // Bytes of non-ASCII text fail this test whether char is signed or not, so they are
        // encoded one by one. In {"a":"b c"} only the space is encoded. A bare % has to be, or the
        // server would read it as the start of an escape.
        const bool isPlain = c > ' ' && c < 0x7f && std::string_view("%&#+").find(c) == std::string_view::npos;
        encoded += isPlain ? std::string(1, c) : Zentik::urlEncode(std::string(1, c));
    }
    return encoded;
}

/// The host of a URL with its port.
std::string getHost(const std::string& url)
{
    const size_t scheme = url.find("://");
    const size_t begin = scheme == url.npos ? 0 : scheme + 3;
    // For name:8080/x there is no scheme, so begin is 0 and the slash at 9 gives name:8080.
    // Without a slash the count is far too large, and substr() stops at the end of the string.
    return url.substr(begin, url.find('/', begin) - begin);
}
}

// A new rapidjson document is null, which is how writeParameters() knows that there is no document
// to send.
CWebService::CWebService() : m_document(new rapidjson::Document)
{
    setDelegate(this);
}

// Defaulted here, where rapidjson's header is included, because unique_ptr needs the complete type
// to delete the document.
CWebService::~CWebService() = default;

CWebService* CWebService::createWithHandler(int handler)
{
    auto* const request = new CWebService;
    request->m_luaEvent = engine::Ref<Zentik::LuaEvent>::adopt(new Zentik::LuaEvent);
    request->m_luaEvent->connect(handler);
    return request;
}

// Where it goes

void CWebService::initWithUrl(const std::string& url)
{
    // This kind has no service path: getServicePath() returns null for it.
    m_urlKind = UrlKindPlain;
    setServiceURL(url.empty() ? getApp()->getWebContext()->getServiceURL().c_str() : url.c_str());
}

void CWebService::initWithMobile()
{
    useService(UrlKindForm);
    setEnableVerification(true);
}

void CWebService::initWithMobileGateway(const char* target, const char* method, const char* verb)
{
    useService(UrlKindGateway);

    auto& allocator = m_document->GetAllocator();
    // Copies the text into the document's allocator, so the caller's strings need not outlive this
    // call. Null becomes an empty string.
    const auto toValue = [&](const char* text) { return rapidjson::Value(text ? text : "", allocator); };
    rapidjson::Value data(rapidjson::kArrayType);
    data.PushBack(toValue(method), allocator)
        .PushBack(rapidjson::Value(rapidjson::kObjectType), allocator)
        .PushBack(toValue(verb), allocator);
    // Drops what the document held before, but not the allocator's memory, so the array built
    // above stays valid. Target T, method m and verb v give {"Target":"T","data":["m",{},"v"]}.
    m_document->SetObject();
    m_document->AddMember("Target", toValue(target), allocator).AddMember("data", data, allocator);

    addCommonDataParams();
    setEnableVerification(true);
}

void CWebService::useService(UrlKind kind)
{
    // Has to be set first, since getServicePath() chooses by it. The kind must have a path,
    // because a null one can't be appended to a string.
    m_urlKind = kind;
    setServiceURL((getApp()->getWebContext()->getServiceURL() + getServicePath()).c_str());
}

const char* CWebService::getServicePath() const
{
    switch (m_urlKind)
    {
    case UrlKindForm:
        return "mobile.php";
    case UrlKindGateway:
        return "mobilegateway.php";
    default:
        return nullptr;
    }
}

void CWebService::setServiceURL(const char* url)
{
    // The base comes first because the check below reads the new URL back. The old Host header
    // goes in any case, so that a request moved to another address doesn't name the former host.
    CWebRequestBase::setServiceURL(url);
    removeHeader("Host:");
    if (Zentik::isUrlIPString(getServiceURL()))
        setHost();
    else
        m_hostHeader.clear();
}

void CWebService::setHost()
{
    // Once made, the header is reused from one bare address to the next. The request's own copy of
    // the default URL is preferred; the web context is asked only while that copy is empty, as it
    // is before send().
    if (m_hostHeader.empty())
        m_hostHeader = "Host:" + getHost(m_defaultServiceURL.empty() ? getApp()->getWebContext()->getDefaultServiceURL()
                                                                     : m_defaultServiceURL);
    addHeader(m_hostHeader.c_str());
}

void CWebService::send()
{
    const CWebContext* const context = getApp()->getWebContext();
    // Both copies must be made before the proxy gets the request, as retries read them on other
    // threads. Later changes to the context don't reach a request that is already sent.
    m_fallbackUrls = context->getFallbackUrlList();
    m_defaultServiceURL = context->getDefaultServiceURL();
    getApp()->getWebServiceProxy()->send(this);
}

// What goes over the network. On a worker thread.

void CWebService::writeParametersPost(std::vector<char>& body)
{
    // Tells whether the base wrote a body of its own. If it did and there is no document, the
    // names are not added as a form; a document is appended in either case.
    const size_t before = body.size();
    CWebRequestBase::writeParametersPost(body);

    std::string text;
    if (rapidjson::Value* const parameters = getDataParams())
    {
        writeToJson(*m_document, *parameters, {}, false);
        text = Zentik::toJson(*m_document);
    }
    else if (body.size() == before)
        writeToUrlParam(text, true);
    body.insert(body.end(), text.begin(), text.end());
}

void CWebService::writeParameters(std::stringstream& out)
{
    std::string query;
    writeToUrlParam(query, true);
    // Names that give a=1 and a document {"b":2} make ?a=1&req={"b":2}. With neither, not even the
    // question mark is written.
    if (!m_document->IsNull())
        query += (query.empty() ? "req=" : "&req=") + encodeForQuery(Zentik::toJson(*m_document));
    if (!query.empty())
        out << '?' << query;
}

void CWebService::logToRUM()
{
    const std::string status = std::to_string(hasError() ? getError()->getErrorCode() : 200);
    std::string url = getServiceURL();
    const bool isGet = getWebMethod() == Zentik::WebMethodGet;
    if (isGet)
    {
        // The parameters of a GET are not part of getServiceURL(), so the query is built again
        // here. Masking must follow once it is appended, or its values would be traced unmasked.
        std::stringstream query;
        writeParameters(query);
        url += query.str();
        Zentik::maskSecrets(url);
    }
    QMSToraviService::traceHttp(getServiceName(this).c_str(), url.c_str(), status.c_str(),
                                static_cast<int>(getLatency()), isGet ? 0 : static_cast<int>(getRequestSize()),
                                static_cast<int>(getResponseSize()));
}

std::string getServiceName(CWebService* request)
{
    if (!request)
        return {};
    const char* const action = request->getValue("action");
    // An empty action counts as none, so the request type is used for it too.
    return action && *action ? action : request->getRequestType();
}

void callbackLuaEvent(Zentik::LuaEvent* event, CWebService* request, Zentik::IDataObject* data)
{
    if (!event)
        return;
    event->fire(
        [&](engine::LuaStack& stack)
        {
            stack.pushUserData(request, "CWebService");
            stack.pushUserData(data, "IDataObject");
            // The number of values pushed above; it must change with them. Their order is that of
            // the script function's arguments.
            return 2;
        });
}
