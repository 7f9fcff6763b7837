#pragma once

#include <initializer_list>

namespace engine
{
class Object;

/// Owns a script function that was handed over as a handler id: the function is let go with the last owner.
/// Ids start at 1; any other number, and an id that is no longer alive, stands for "no function".
class ScriptHandler
{
public:
    explicit ScriptHandler(int id = 0) : m_id(id) {}
    ScriptHandler(ScriptHandler&& other) noexcept : m_id(other.m_id) { other.m_id = 0; }
    ScriptHandler& operator=(ScriptHandler&& other) noexcept;
    ~ScriptHandler() { reset(); }

    int getId() const { return m_id; }
    void reset(int id = 0);

    /// Calls f(), f(number) or f(object). The type is the name under which scripts know the object's class.
    /// Answers the result as an int (true is 1), 0 without a function, without a number, or after a script error.
    int call() const;
    int call(double number) const;
    int call(Object* object, const char* type) const;
    /// Any number of arguments; boxed texts and numbers arrive as such. Null is left out.
    int call(std::initializer_list<Object*> arguments) const;

private:
    int m_id;
};
}
