#pragma once

#include "Engine/Base/Callback.h"

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace engine
{
/// Tells observers of named events. All share instance(); create() makes a separate one, as lists need.
/// Observers may be added, be removed and post while a post runs; one added meanwhile hears the next post.
class NotificationCenter : public Object
{
public:
    static NotificationCenter* instance();
    static NotificationCenter* create() { return autoreleased(new NotificationCenter); }

    void post(const std::string& name, Object* object = nullptr);
    /// Adding the same call-back again changes nothing.
    void addObserver(const Callback<Object*>& observer, const std::string& name);
    void removeObserver(Target target, const std::string& name);

private:
    struct Observer
    {
        Callback<Object*> callback;
        bool removed = false;
    };
    std::unordered_map<std::string, std::vector<std::shared_ptr<Observer>>> m_observers;
};
}
