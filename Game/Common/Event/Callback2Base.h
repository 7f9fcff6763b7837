#pragma once

/// Who listens to a broadcast channel.
template <class R, class A, class B> class Callback2Base
{
public:
    virtual ~Callback2Base() = default;
    virtual R Invoke(A first, B second) = 0;
};

/// Calls a member function. The object must take the callback out before it dies.
template <class T, class R, class A, class B> class Callback2Method : public Callback2Base<R, A, B>
{
public:
    using Function = R (T::*)(A, B);
    Callback2Method(T* object, Function function) : m_object(object), m_function(function) {}

    R Invoke(A first, B second) override { return (m_object->*m_function)(first, second); }

private:
    T* m_object;
    Function m_function;
};
