#pragma once

#include "Framework/Resourcing/CRemoteResourceTable.h"

#include <cstdint>
#include <string>
#include <vector>

namespace Zentik
{
/// A server and how often it is chosen, compared with the others.
struct ResourceServerEntry
{
    std::string url; ///< ends with "/"
    int weight = 0;
};

/// The resource servers and the choice among them. The weighted ones share the first attempts; the plain ones follow in
/// their order when an attempt fails.
class CRemoteResourceManager : public CRemoteResourceTable
{
public:
    /// How often each request of a batch is tried again.
    virtual uint8_t getRetryCount() const { return m_retryCount; }
    virtual void setRetryCount(uint8_t count) { m_retryCount = count; }
    /// Whether downloads are compared with their digest.
    virtual bool getCheckIntegrity() const { return m_checkIntegrity; }
    virtual void setCheckIntegrity(bool checks) { m_checkIntegrity = checks; }

    void addResourceServer(const char* url);
    void addResourceServerEntry(const ResourceServerEntry& server);
    void clearResourceServer();

    /// A weighted one by chance; null when there is none.
    const char* getPreferResourceServer() const;
    /// A plain one; null outside.
    const char* getResourceServer(uint8_t index) const;
    uint8_t getResourceServerWithoutPreferCount() const;
    /// Counts all weighted ones as one.
    uint8_t getResourceServerCount() const;

    void clearRemoteResourceTableLocalVersion() { clearLocalVersion(); }
    void dump() override {}

protected:
    const std::vector<ResourceServerEntry>& getPreferServers() const { return m_preferServers; }

private:
    uint8_t m_retryCount = 3;
    bool m_checkIntegrity = true;
    std::vector<ResourceServerEntry> m_preferServers;
    std::vector<std::string> m_servers;
};
}
