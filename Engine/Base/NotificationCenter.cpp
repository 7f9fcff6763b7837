/*
 * Keeps a list of observers under each name and calls them in the order they were added. Each
 * entry is shared with the posts under way, so a removal reaches them through its flag.
 */
#include "Engine/Base/NotificationCenter.h"

namespace engine
{
NotificationCenter* NotificationCenter::instance()
{
    static auto* const shared = new NotificationCenter;
    return shared;
}

void NotificationCenter::post(const std::string& name, Object* object)
{
    const auto found = m_observers.find(name);
    if (found == m_observers.end())
        return;
    // An observer may drop the last other reference to the object.
    const Ref<Object> kept = object;
    // A copy, because call-backs may change the list or the map.
    const auto observers = found->second;
    for (const auto& observer : observers)
        if (!observer->removed)
            observer->callback(object);
}

void NotificationCenter::addObserver(const Callback<Object*>& observer, const std::string& name)
{
    if (!observer)
        return;
    auto& observers = m_observers[name];
    // Observers whose target has died are cleared out here, not in post().
    std::erase_if(observers, [](const auto& other) { return !other->callback; });
    for (const auto& other : observers)
        if (other->callback == observer)
            return;
    observers.push_back(std::make_shared<Observer>(Observer{observer}));
}

void NotificationCenter::removeObserver(Target target, const std::string& name)
{
    const auto found = m_observers.find(name);
    if (found == m_observers.end())
        return;
    // Takes out every call-back of the target under this name.
    std::erase_if(found->second,
                  [target](const auto& observer)
                  {
                      const bool match = observer->callback.getTarget() == target;
                      observer->removed |= match;
                      return match;
                  });
}
}
