/*
 * Keeps a weighted and a plain list of servers, draws from the first by chance and reads the
 * second by index. The texts returned belong to the list entries, so callers must not keep them
 * across adding or clearing servers.
 */
#include "Framework/Resourcing/CRemoteResourceManager.h"

#include "Engine/Platform/Random.h"

#include <algorithm>
#include <limits>

namespace Zentik
{
void CRemoteResourceManager::addResourceServer(const char* url)
{
    if (url && *url)
        m_servers.emplace_back(url);
}

void CRemoteResourceManager::addResourceServerEntry(const ResourceServerEntry& server)
{
    m_preferServers.push_back(server);
}

void CRemoteResourceManager::clearResourceServer()
{
    m_preferServers.clear();
    m_servers.clear();
}

const char* CRemoteResourceManager::getPreferResourceServer() const
{
    int64_t sum = 0;
    for (const ResourceServerEntry& server : m_preferServers)
        sum += std::max(server.weight, 0);
    if (!sum)
        return nullptr;

    // With weights 3 and 1 the sum is 4: a draw of 0 to 2 falls below zero at the first server, a
    // draw of 3 at the second. Weights of zero or less take nothing off.
    int64_t drawn = engine::Random::next() % sum;
    const auto isChosen = [&drawn](const ResourceServerEntry& server)
    {
        drawn -= std::max(server.weight, 0);
        return drawn < 0;
    };
    return std::find_if(m_preferServers.begin(), m_preferServers.end(), isChosen)->url.c_str();
}

const char* CRemoteResourceManager::getResourceServer(uint8_t index) const
{
    return index < m_servers.size() ? m_servers[index].c_str() : nullptr;
}

uint8_t CRemoteResourceManager::getResourceServerWithoutPreferCount() const
{
    // Capped at 254, so that the one added for the weighted group still fits into eight bits.
    constexpr size_t most = std::numeric_limits<uint8_t>::max() - 1;
    return static_cast<uint8_t>(std::min(m_servers.size(), most));
}

uint8_t CRemoteResourceManager::getResourceServerCount() const
{
    return static_cast<uint8_t>(getResourceServerWithoutPreferCount() + !m_preferServers.empty());
}
}
