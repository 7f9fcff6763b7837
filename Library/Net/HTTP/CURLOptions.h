#pragma once

#include "Library/Net/HTTP/CURLKeeper.h"

#include <curl/curl.h>

namespace Zentik
{
/// Sets options of a transfer until one fails. For .cpp files only.
class CURLOptions
{
public:
    explicit CURLOptions(CURLKeeper& curl) : m_curl(curl) {}

    template <class T> CURLOptions& set(CURLoption option, T value)
    {
        if (!m_error)
            m_error = curl_easy_setopt(m_curl.curl(), option, value);
        return *this;
    }
    int error() const { return m_error; }

private:
    CURLKeeper& m_curl;
    CURLcode m_error = CURLE_OK;
};
}
