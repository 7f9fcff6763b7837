#include "Library/Net/HTTP/QMHttpTask.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Text.h"

#include <curl/curl.h>

#include <algorithm>
#include <list>
#include <mutex>

namespace Zentik
{
namespace
{
/// Empty for what is no URL.
std::string hostOf(const std::string& url)
{
    CURLU* const parsed = curl_url();
    char* host = nullptr;
    if (!curl_url_set(parsed, CURLUPART_URL, url.c_str(), CURLU_URLENCODE))
        curl_url_get(parsed, CURLUPART_HOST, &host, 0);
    const std::string result = host ? host : "";
    curl_free(host);
    curl_url_cleanup(parsed);
    return result;
}

struct Waiting
{
    struct Set
    {
        std::string host;
        std::vector<std::string> cookies;
    };

    std::list<Set>::iterator find(const std::string& url)
    {
        return std::find_if(sets.begin(), sets.end(), [&](const Set& set) { return set.host == hostOf(url); });
    }

    std::mutex lock;
    std::list<Set> sets;
};

constinit Lasting<Waiting> waiting;
}

void QMHttpTask::addTaskCookiesList(const std::string& url, const std::vector<std::string>& cookies)
{
    const std::lock_guard guard(waiting->lock);
    waiting->sets.push_back({hostOf(url), cookies});
}

std::vector<std::string> QMHttpTask::getTaskCookies(const std::string& url)
{
    const std::lock_guard guard(waiting->lock);
    const auto found = waiting->find(url);
    return found == waiting->sets.end() ? std::vector<std::string>() : found->cookies;
}

void QMHttpTask::removeTaskCookiesList(const std::string& url)
{
    const std::lock_guard guard(waiting->lock);
    const auto found = waiting->find(url);
    if (found != waiting->sets.end())
        waiting->sets.erase(found);
}

size_t QMHttpTask::getTaskCookiesCount()
{
    const std::lock_guard guard(waiting->lock);
    return waiting->sets.size();
}

void QMHttpTask::cookieSplit(const char* text, const char* delimiters, std::vector<std::string>& pieces, int maxCount)
{
    std::vector<std::string> all;
    stringSplit(text, delimiters, all);
    for (int i = 0; i < maxCount && i < static_cast<int>(all.size()); ++i)
        pieces.push_back(std::move(all[static_cast<size_t>(i)]));
}
}
