#include "Library/Net/HTTP/QMHttpTask.h"
#include "Library/Util/Lasting.h"
#include "Library/Util/Text.h"

#include <list>
#include <mutex>

namespace Zentik
{
namespace
{
struct Waiting
{
    std::mutex lock;
    std::list<std::vector<std::string>> sets;
};

constinit Lasting<Waiting> waiting;
}

void QMHttpTask::addTaskCookiesList(const std::vector<std::string>& cookies)
{
    const std::lock_guard guard(waiting->lock);
    waiting->sets.push_back(cookies);
}

std::vector<std::string> QMHttpTask::getTaskCookies()
{
    const std::lock_guard guard(waiting->lock);
    return waiting->sets.empty() ? std::vector<std::string>() : waiting->sets.front();
}

void QMHttpTask::removeTaskCookiesList()
{
    const std::lock_guard guard(waiting->lock);
    if (!waiting->sets.empty())
        waiting->sets.pop_front();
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
