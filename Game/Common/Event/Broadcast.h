#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Script/ScriptEngine.h"
#include "Game/Common/Event/Callback2Base.h"
#include "Game/Common/RCIPtr.h"

#include <algorithm>
#include <map>
#include <string>
#include <type_traits>
#include <vector>

/// Sends messages, which are pointers to objects, on named channels to native and script listeners, at once and in the
/// order in which they came. A listener may do anything meanwhile: who comes hears the next message, who goes not even
/// this one.
template <class T> class Broadcast
{
public:
    using Callback = Callback2Base<void, const std::string&, T>;

    virtual ~Broadcast() = default;

    virtual void send(const std::string& key, T payload)
    {
        const engine::Ref<std::remove_pointer_t<T>> keep(payload);
        const std::vector<RCIPtr<Callback>> callbacks = find(m_callbacks, key);
        for (const RCIPtr<Callback>& callback : callbacks)
            if (callback.Ptr() && contains(m_callbacks, key, callback.Ptr()))
                callback->Invoke(key, payload);

        const std::vector<int> handlers = find(m_scriptCallbacks, key);
        for (const int handler : handlers)
        {
            const std::vector<int>& present = find(m_scriptCallbacks, key);
            if (std::find(present.begin(), present.end(), handler) != present.end())
                sendScriptCallback(key, handler, payload);
        }
    }

    /// Owns the callback from now on, and returns it as the handle for removing it. Null changes nothing.
    virtual Callback* regCallback(const std::string& key, Callback* callback)
    {
        if (callback)
            m_callbacks[key].emplace_back(callback);
        return callback;
    }
    virtual void unregCallback(const std::string& key, Callback* callback)
    {
        const auto found = m_callbacks.find(key);
        if (!callback || found == m_callbacks.end())
            return;
        std::erase_if(found->second, [&](const RCIPtr<Callback>& one) { return one.Ptr() == callback; });
        if (found->second.empty())
            m_callbacks.erase(found);
    }
    /// From every channel.
    virtual void unregAllCallback(Callback* callback)
    {
        std::vector<std::string> keys;
        for (const auto& [key, callbacks] : m_callbacks)
            keys.push_back(key);
        for (const std::string& key : keys)
            unregCallback(key, callback);
    }

    /// Owns the script function from now on, and returns it as the handle for removing it.
    int regScriptCallback(const std::string& key, int handler)
    {
        if (handler > 0)
            m_scriptCallbacks[key].push_back(handler);
        return handler;
    }
    void unregScriptCallback(const std::string& key, int handler)
    {
        const auto found = m_scriptCallbacks.find(key);
        if (handler <= 0 || found == m_scriptCallbacks.end())
            return;
        const size_t removed = std::erase(found->second, handler);
        if (found->second.empty())
            m_scriptCallbacks.erase(found);
        engine::ScriptEngine* const scripts = engine::ScriptEngine::getCurrent();
        if (removed && scripts)
            scripts->removeScriptHandler(handler);
    }
    virtual void sendScriptCallback(const std::string& /*key*/, int /*handler*/, T /*payload*/) {}

private:
    template <class V> static const V& find(const std::map<std::string, V>& lists, const std::string& key)
    {
        static const V none;
        const auto found = lists.find(key);
        return found == lists.end() ? none : found->second;
    }
    static bool contains(const std::map<std::string, std::vector<RCIPtr<Callback>>>& lists, const std::string& key,
                         Callback* callback)
    {
        const auto& present = find(lists, key);
        return std::any_of(present.begin(), present.end(),
                           [&](const RCIPtr<Callback>& one) { return one.Ptr() == callback; });
    }

    std::map<std::string, std::vector<RCIPtr<Callback>>> m_callbacks;
    std::map<std::string, std::vector<int>> m_scriptCallbacks;
};
