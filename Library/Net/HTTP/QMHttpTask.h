#pragma once

#include <string>
#include <vector>

namespace Zentik
{
/// Performs one HTTP transfer on a worker thread. The cookies that an answer brings go with the next transfer; those
/// that wait are kept in sets, the oldest first. Any thread.
class QMHttpTask
{
public:
    static void addTaskCookiesList(const std::vector<std::string>& cookies);
    /// The oldest set, empty when none waits.
    static std::vector<std::string> getTaskCookies();
    static void removeTaskCookiesList();
    static size_t getTaskCookiesCount();

    /// Appends at most this many pieces of a text between any of the delimiters, without empty ones.
    static void cookieSplit(const char* text, const char* delimiters, std::vector<std::string>& pieces, int maxCount);
};
}
