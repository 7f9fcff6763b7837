/*
 * Ties a fish to its species and starts it with the stamina of the catalogue; without a species
 * the stamina stays 0.
 */
#include "Game/Fishing/Items/CFish.h"

#include "Engine/Platform/Log.h"
#include "Game/Fishing/Items/CFishConfig.h"

CFish::CFish(CFishConfig* config) : m_config(config)
{
    if (config)
        m_currStamina = config->getStamina();
    else
        engine::reportAssertion("FishingData", "CFish", __LINE__, "a fish without its species");
}

CFish::~CFish() = default;

CFishConfig* CFish::getConfig() const
{
    return m_config;
}
