#pragma once

/// A stored call without arguments or result.
class CallbackBase
{
public:
    virtual ~CallbackBase() = default;
    virtual void Invoke() = 0;
};

/// Calls a member function. The object must live longer.
template <class T> class CallbackMethod : public CallbackBase
{
public:
    using Function = void (T::*)();
    CallbackMethod(T* object, Function function) : m_object(object), m_function(function) {}

    void Invoke() override { (m_object->*m_function)(); }

private:
    T* m_object;
    Function m_function;
};

/// Calls a plain function.
class CallbackFunction : public CallbackBase
{
public:
    using Function = void (*)();
    explicit CallbackFunction(Function function) : m_function(function) {}

    void Invoke() override { m_function(); }

private:
    Function m_function;
};
