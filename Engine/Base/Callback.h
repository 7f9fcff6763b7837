#pragma once

#include "Engine/Base/Object.h"

#include <array>
#include <cstring>
#include <functional>

namespace engine
{
/// Who is called, or whom something belongs to: any pointer, never followed. An Object counts by its Object address,
/// whatever base the pointer was of.
class Target
{
public:
    Target() = default;
    Target(std::nullptr_t) {}
    template <class T> Target(T* pointer) : m_address(objectOf(pointer))
    {
        if (!m_address)
            m_address = pointer;
    }

    const void* getAddress() const { return m_address; }
    explicit operator bool() const { return m_address; }
    bool operator==(const Target&) const = default;

private:
    const void* m_address = nullptr;
};

/// A member function of any class, together with the object it is called on. Its arguments are known to Method only.
struct AnyMethod
{
    void* receiver = nullptr;
    std::array<char, 2 * sizeof(void*)> function{};
    void (*call)() = nullptr;

    bool operator==(const AnyMethod& other) const { return receiver == other.receiver && function == other.function; }
};

/// The same with its arguments. It holds nothing alive.
template <class... A> class Method
{
public:
    Method() = default;
    explicit Method(const AnyMethod& any) : m_any(any) {}
    template <class U, class R> Method(U* receiver, R (U::*function)(A...))
    {
        static_assert(sizeof(function) <= sizeof(m_any.function));
        if (!receiver || !function)
            return;
        m_any.receiver = receiver;
        std::memcpy(m_any.function.data(), &function, sizeof(function));
        m_any.call = reinterpret_cast<void (*)()>(&callOn<U, R>);
    }

    explicit operator bool() const { return m_any.call; }
    const AnyMethod& any() const { return m_any; }
    void operator()(A... arguments) const
    {
        reinterpret_cast<void (*)(const AnyMethod&, A...)>(m_any.call)(m_any, std::forward<A>(arguments)...);
    }

private:
    template <class U, class R> static void callOn(const AnyMethod& any, A... arguments)
    {
        R (U::*function)(A...);
        std::memcpy(&function, any.function.data(), sizeof(function));
        (static_cast<U*>(any.receiver)->*function)(std::forward<A>(arguments)...);
    }

    AnyMethod m_any;
};

/// A call of a member function, to be made later: {this, &Farm::tick}. Cheap to copy; equal when target and function
/// are. It is false, and calling it does nothing, when one half is missing or its target, an Object, has died. Any
/// other target takes itself out before it dies.
template <class... A> class Callback
{
public:
    Callback() = default;
    Callback(std::nullptr_t) {}
    template <class T, class U, class R>
    requires std::is_convertible_v<T*, U*> Callback(T* target, R (U::*function)(A...))
        : m_method(static_cast<U*>(target), function)
    {
        if (!m_method)
            return;
        m_target = target;
        m_life = Life(objectOf(target));
    }

    Target getTarget() const { return m_target; }
    explicit operator bool() const { return m_method && !m_life.isOver(); }
    bool operator==(const Callback& other) const
    {
        return m_method.any() == other.m_method.any() && m_life == other.m_life;
    }

    /// Keeps the target alive for the call.
    void operator()(A... arguments) const
    {
        if (!*this)
            return;
        const Ref<Object> receiver = getObject();
        m_method(std::forward<A>(arguments)...);
    }

    /// The target, if it is an Object. Follow it only while this call-back is true.
    Object* getObject() const
    {
        return m_life.isOfObject() ? static_cast<Object*>(const_cast<void*>(m_target.getAddress())) : nullptr;
    }

private:
    Method<A...> m_method;
    Target m_target;
    Life m_life;
};

/// Gets the sender, mostly the menu item that was pressed.
using MenuHandler = Callback<Object*>;
/// Gets the control and the event.
using ControlHandler = Callback<Object*, unsigned>;
}

template <> struct std::hash<engine::Target>
{
    size_t operator()(const engine::Target& target) const noexcept
    {
        return std::hash<const void*>()(target.getAddress());
    }
};
