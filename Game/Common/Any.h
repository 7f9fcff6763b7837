#pragma once

#include <memory>
#include <type_traits>
#include <typeinfo>
#include <utility>

/// Thrown when an Any holds another type than asked for.
class BadAnyCast : public std::bad_cast
{
public:
    const char* what() const noexcept override { return "failed conversion using AnyCast"; }
};

/// One value of any copyable type, or none.
class Any
{
public:
    Any() = default;
    template <class T>
    requires(!std::is_same_v<std::decay_t<T>, Any>) Any(T&& value)
        : m_holder(std::make_unique<Holder<std::decay_t<T>>>(std::forward<T>(value)))
    {
    }
    Any(const Any& other) : m_holder(other.m_holder ? other.m_holder->Clone() : nullptr) {}
    Any(Any&& other) noexcept = default;
    Any& operator=(Any other) noexcept
    {
        Swap(other);
        return *this;
    }

    void Swap(Any& other) noexcept { m_holder.swap(other.m_holder); }
    /// That of void when it is empty.
    const std::type_info& Type() const { return m_holder ? m_holder->Type() : typeid(void); }

private:
    template <class T> friend T* AnyCast(Any* any);

    struct PlaceHolder
    {
        virtual ~PlaceHolder() = default;
        virtual const std::type_info& Type() const = 0;
        virtual std::unique_ptr<PlaceHolder> Clone() const = 0;
    };
    template <class T> struct Holder : PlaceHolder
    {
        explicit Holder(T held) : value(std::move(held)) {}
        const std::type_info& Type() const override { return typeid(T); }
        std::unique_ptr<PlaceHolder> Clone() const override { return std::make_unique<Holder>(value); }

        T value;
    };

    std::unique_ptr<PlaceHolder> m_holder;
};

/// Null when it holds another type.
template <class T> T* AnyCast(Any* any)
{
    return any && any->Type() == typeid(T) ? &static_cast<Any::Holder<T>*>(any->m_holder.get())->value : nullptr;
}

/// A copy. Throws BadAnyCast when it holds another type.
template <class T> T AnyCast(const Any& any)
{
    const T* const value = AnyCast<T>(const_cast<Any*>(&any));
    if (!value)
        throw BadAnyCast();
    return *value;
}
