/*
 * Lends a thread's spare libcurl handle to a keeper and takes it back wiped, so that connections
 * outlive a single transfer.
 */
#include "Library/Net/HTTP/CURLKeeper.h"

#include <curl/curl.h>

#include <utility>

namespace Zentik
{
namespace
{
/// Each thread keeps its last handle, because its connections belong to it.
struct Spare
{
    ~Spare() { curl_easy_cleanup(handle); }

    CURL* handle = nullptr;
};
thread_local Spare spare;

/// Forgets all but the connections.
void* clean(CURL* handle)
{
    if (!handle)
        return nullptr;
    // curl_easy_reset() leaves a share attached, so it is detached first.
    curl_easy_setopt(handle, CURLOPT_SHARE, nullptr);
    curl_easy_setopt(handle, CURLOPT_COOKIEFILE, nullptr);
    curl_easy_reset(handle);
    return handle;
}
}

CURLKeeper::CURLKeeper() : m_curl(std::exchange(spare.handle, nullptr))
{
    if (!m_curl)
        m_curl = curl_easy_init();
}

CURLKeeper::~CURLKeeper()
{
    // With two keepers alive in one thread, the one destroyed last closes the other's handle and
    // leaves its own as the spare. The lists are freed only after this, when the handle no longer
    // refers to them.
    curl_easy_cleanup(std::exchange(spare.handle, clean(m_curl)));
    for (void* const list : m_lists)
        curl_slist_free_all(static_cast<curl_slist*>(list));
}

int CURLKeeper::setList(int option, const std::vector<std::string>& lines)
{
    curl_slist* list = nullptr;
    for (const std::string& line : lines)
    {
        curl_slist* const longer = curl_slist_append(list, line.c_str());
        if (!longer)
        {
            curl_slist_free_all(list);
            return CURLE_OUT_OF_MEMORY;
        }
        list = longer;
    }
    // libcurl doesn't copy the list, so it is kept until the destructor, even when setting the
    // option fails.
    m_lists.push_back(list);
    return curl_easy_setopt(m_curl, static_cast<CURLoption>(option), list);
}
}
