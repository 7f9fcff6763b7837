#pragma once

#include "Engine/Base/Callback.h"

#include <memory>
#include <string>
#include <unordered_map>
#include <vector>

namespace engine
{
/// Tells observers what happened, by name. There is one that all share, and a list may have its own.
/// Observers may come, go and post again while they are told; who comes meanwhile hears the next post.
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
