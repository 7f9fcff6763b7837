#include "Game/Houses/Kitchen/KitchenData.h"

#include "Engine/Script/ScriptClass.h"
#include "Game/Common/Event/CQMEventCenter.h"
#include "Game/Common/Scripting/CQMLuaService.h"
#include "Game/Session/Application/GameApplication.h"

#include <algorithm>

void KitchenData::setPower(int power, bool notify)
{
    m_power = std::max(0, power);
    if (!notify)
        return;
    getApp()->getEventCenter()->sigKitchenPowerChanged(m_power);
    CQMLuaService* const scripts = getApp()->getLuaService();
    if (scripts->getEnabled())
        scripts->executeSetPowerCallback(m_power);
}

int KitchenData::getUtensil(int itemId) const
{
    const auto owned = m_utensils.find(itemId);
    return owned == m_utensils.end() ? 0 : owned->second;
}

bool KitchenData::hasUtensil(int itemId, int count) const
{
    const auto owned = m_utensils.find(itemId);
    return owned != m_utensils.end() && owned->second >= count;
}

void KitchenData::clear()
{
    m_power = 0;
    m_lastRecoverTime = 0;
    m_utensils.clear();
}

static const auto binding = engine::ScriptClass<KitchenData>("Game", "KitchenData")
                                .method("setPower", &KitchenData::setPower)
                                .method("getPower", &KitchenData::getPower)
                                .method("setLastRecoverTime", &KitchenData::setLastRecoverTime)
                                .method("getLastRecoverTime", &KitchenData::getLastRecoverTime)
                                .method("addUtensil", &KitchenData::addUtensil)
                                .method("getUtensil", &KitchenData::getUtensil)
                                .method("hasUtensil", &KitchenData::hasUtensil);
