#pragma once

#include <string>
#include <vector>

namespace Zentik
{
/// Owns the handle of one libcurl transfer, and the lists that it reads. The next transfer of the same thread may go
/// over its connections.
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

    /// Gives an option its lines. Returns libcurl's error, 0 for none.
    int setList(int option, const std::vector<std::string>& lines);

private:
    void* m_curl;
    std::vector<void*> m_lists;
};
}
