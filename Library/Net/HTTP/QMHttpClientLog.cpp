#include "Library/Debugging/Logging.h"
#include "Library/Debugging/Secrets.h"
#include "Library/Global/CLibraryGlobal.h"
#include "Library/Net/HTTP/CWebRequestBase.h"
#include "Library/Net/HTTP/QMHttpClient.h"

#include <sstream>
#include <string_view>

namespace Zentik
{
bool QMHttpClient::willLogging(CWebRequestBase* request) const
{
    return request && !request->isLoggingRequest() && !m_noLoggingRequestTypes.contains(request->getRequestType());
}

void QMHttpClient::logRequest(CWebRequestBase* request, bool, bool sending, bool success)
{
    if (sending || !success || !willLogging(request))
        return;
    Logger* const logger = getLibraryGlobal()->getDefaultLogger();
    if (!logger->isCategoryAllowed(LogCategory::HttpClient))
        return;

    const WebMethod method = request->getWebMethod();
    std::stringstream line;
    line << "{HTTP " << (method == WebMethodGet ? "GET" : "POST") << " Successfully,type=" << request->getRequestType()
         << ",url=" << request->getServiceURL();
    if (method == WebMethodGet)
        request->writeParameters(line);
    if (method == WebMethodPost)
    {
        std::vector<char> body;
        request->writeParametersPost(body);
        line << ", postData={data=" << std::string_view(body.data(), body.size()) << "}";
    }
    line << "} Response data = {" << request->getResponseDataString() << "}";

    // The logger would cut the rest.
    std::string text = line.str().substr(0, logger->getMaxMessageSize());
    maskSecrets(text);
    logger->writeFormatLog(LogInfo, LogCategory::HttpClient, "%s", text.c_str());
}
}
