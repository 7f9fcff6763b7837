/*
 * Hands out one configuration per name, built on its first request and kept in the map. deleteAll
 * destroys them all, so pointers from earlier get calls must not be used after it.
 */
#include "Framework/Configuration/CConfigurationManager.h"

#include "Framework/Configuration/CConfiguration.h"

namespace Zentik
{
CConfigurationManager::CConfigurationManager() = default;
// Defined here because destroying the map needs the complete CConfiguration, which the header only
// declares.
CConfigurationManager::~CConfigurationManager() = default;

CConfiguration* CConfigurationManager::get(const char* name)
{
    if (!name || !*name)
        return nullptr;
    std::unique_ptr<CConfiguration>& configuration = m_configurations[name];
    if (!configuration)
        configuration = std::make_unique<CConfiguration>(name);
    return configuration.get();
}

void CConfigurationManager::deleteAll()
{
    m_configurations.clear();
}
}
