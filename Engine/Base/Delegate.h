#pragma once

#include "Engine/Base/Object.h"

namespace engine
{

/// A listener that belongs to somebody else. Null once it died, if it is an Object; any other listener
/// takes itself out before it dies.
template <class T> class Delegate
{
public:
    Delegate() = default;
    Delegate(T* listener) : m_listener(listener), m_object(dynamic_cast<Object*>(listener)), m_isObject(object()) {}

    T* get() const { return m_isObject && !object() ? nullptr : m_listener; }
    T* operator->() const { return get(); }
    explicit operator bool() const { return get(); }

    /// To keep the listener alive while it is called. Null for what is no Object.
    Object* object() const { return m_object.get(); }

private:
    T* m_listener = nullptr;
    Weak<Object> m_object;
    bool m_isObject = false;
};

}
