#pragma once

namespace Zentik
{
/// Owns the handle of one libcurl transfer.
class CURLKeeper
{
public:
    CURLKeeper();
    ~CURLKeeper();
    CURLKeeper(const CURLKeeper&) = delete;
    CURLKeeper& operator=(const CURLKeeper&) = delete;

    /// True when there is no handle.
    bool operator!() const { return !m_curl; }
    void* curl() const { return m_curl; }

private:
    void* m_curl;
};
}
