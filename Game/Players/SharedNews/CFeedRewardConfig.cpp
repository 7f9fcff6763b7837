/*
 * Picks a picture for a feed and tells whether an event may start one, from the lists that the
 * header's add methods fill.
 */
#include "Game/Players/SharedNews/CFeedRewardConfig.h"

#include "Engine/Platform/Random.h"

#include <algorithm>

namespace
{
bool contains(const std::vector<std::string>& ids, const std::string& id)
{
    return std::find(ids.begin(), ids.end(), id) != ids.end();
}
}

std::string CFeedRewardConfig::getRandomFeedImgUrl() const
{
    // The check for an empty list also keeps the modulo from dividing by zero.
    return m_feedImgUrls.empty() ? ""
                                 : m_feedImgUrls[static_cast<size_t>(engine::Random::next()) % m_feedImgUrls.size()];
}

bool CFeedRewardConfig::isTriggerPulled(const std::string& type, const std::string& id) const
{
    // With includeIds {"5"}, id "7" fails and excludeIds isn't looked at; with includeIds empty
    // and excludeIds {"5"}, "7" passes.
    return std::any_of(m_triggers.begin(), m_triggers.end(),
                       [&](const FeedRewardTrigger& trigger)
                       {
                           return trigger.type == type &&
                                  (trigger.includeIds.empty() ? !contains(trigger.excludeIds, id)
                                                              : contains(trigger.includeIds, id));
                       });
}
