/*
 * Keeps cookies from servers in one list for the whole process, as sets filed under a host name.
 * Adding puts a set at the back, and getting or removing takes the first set whose host matches,
 * so sets for one host come up in the order they were added. Getting leaves the set in place; a
 * separate removal makes the next one current.
 */
#include "Library/Net/HTTP/QMHttpTask.h"
#include "Library/Net/HTTP/UrlHost.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Text.h"

#include <algorithm>
#include <list>
#include <mutex>

namespace Zentik
{
namespace
{
struct Waiting
{
    struct Set
    {
        std::string host;
        std::vector<std::string> cookies;
    };

    // The caller must hold the lock. Texts that are no URL share the empty host name.
    std::list<Set>::iterator find(const std::string& url)
    {
        const std::string host = UrlHost(url).name;
        return std::find_if(sets.begin(), sets.end(), [&](const Set& set) { return set.host == host; });
    }

    std::mutex lock;
    std::list<Set> sets;
};

constinit Lasting<Waiting> waiting;
}

void QMHttpTask::addTaskCookiesList(const std::string& url, const std::vector<std::string>& cookies)
{
    const std::lock_guard guard(waiting->lock);
    waiting->sets.push_back({UrlHost(url).name, cookies});
}

std::vector<std::string> QMHttpTask::getTaskCookies(const std::string& url)
{
    const std::lock_guard guard(waiting->lock);
    const auto found = waiting->find(url);
    // The copy is made before the lock is released, so the caller never reads the shared list.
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
    // With "a,b,c" split at the comma and a maxCount of 2, a and b are appended and c is dropped.
    // A count of zero or less appends nothing.
    for (int i = 0; i < maxCount && i < static_cast<int>(all.size()); ++i)
        pieces.push_back(std::move(all[static_cast<size_t>(i)]));
}
}
