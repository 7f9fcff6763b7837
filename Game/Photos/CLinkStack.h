#pragma once

#include <list>

/// A stack from whose middle elements can be taken out.
template <class T> class CLinkStack
{
public:
    bool empty() const { return m_elements.empty(); }
    T& top() { return m_elements.front(); }
    void push(const T& value) { m_elements.push_front(value); }
    /// There must be one.
    void pop() { m_elements.pop_front(); }
    void remove(const T& value) { m_elements.remove(value); }
    /// From top to bottom.
    std::list<T>& getElements() { return m_elements; }

private:
    std::list<T> m_elements;
};
