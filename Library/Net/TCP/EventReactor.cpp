#include "Library/Net/TCP/EventReactor.h"

#include "Library/Net/TCP/EventReactorSelect.h"

#include <utility>

EventReactor* EventReactor::m_spReactor = nullptr;

EventReactor* EventReactor::instance()
{
    if (!m_spReactor)
        m_spReactor = new EventReactor;
    return m_spReactor;
}

void EventReactor::destory()
{
    delete std::exchange(m_spReactor, nullptr);
}

EventReactor::EventReactor(unsigned long timeoutMicroseconds)
    : m_timeout(timeoutMicroseconds), m_impl(std::make_unique<EventReactorSelect>())
{
}

EventReactor::~EventReactor()
{
    m_impl->end();
    if (m_thread.joinable())
        m_thread.join();
}

void EventReactor::start()
{
    if (!m_thread.joinable())
        m_thread = std::thread(&EventReactorImpl::eventLoop, m_impl.get(), m_timeout);
}
