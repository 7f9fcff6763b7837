/*
 * Splits a URL into host name and port with libcurl's parser.
 */
#include "Library/Net/HTTP/UrlHost.h"

#include <curl/curl.h>

namespace Zentik
{
namespace
{
std::string getPart(CURLU* url, CURLUPart part)
{
    char* text = nullptr;
    // The flag fills in the port that belongs to the scheme, such as 443 for https.
    curl_url_get(url, part, &text, CURLU_DEFAULT_PORT);
    const std::string result = text ? text : "";
    // libcurl allocated the text, so it is copied first and then freed here.
    curl_free(text);
    return result;
}
}

UrlHost::UrlHost(const std::string& url)
{
    CURLU* const parsed = curl_url();
    if (!curl_url_set(parsed, CURLUPART_URL, url.c_str(), CURLU_URLENCODE))
    {
        name = getPart(parsed, CURLUPART_HOST);
        port = getPart(parsed, CURLUPART_PORT);
    }
    curl_url_cleanup(parsed);
}
}
