#include "Library/Net/TCP/EventReactorSelect.h"

#include "Library/Net/TCP/EventHandler.h"

#include <poll.h>
#include <sys/eventfd.h>
#include <unistd.h>

#include <algorithm>

EventReactorSelect::EventReactorSelect() : m_wake(eventfd(0, EFD_NONBLOCK | EFD_CLOEXEC)) {}

EventReactorSelect::~EventReactorSelect()
{
    close(m_wake);
}

Event_Handle_Data* EventReactorSelect::find(int fd)
{
    const auto found =
        std::find_if(m_sockets.begin(), m_sockets.end(), [fd](const auto& socket) { return socket.fd == fd; });
    return found == m_sockets.end() ? nullptr : &*found;
}

void EventReactorSelect::wake() const
{
    eventfd_write(m_wake, 1);
}

void EventReactorSelect::registerHandler(EventHandler* handler, int fd)
{
    const std::lock_guard lock(m_mutex);
    m_sockets.push_back({handler, fd});
    wake();
}

void EventReactorSelect::removeHandler(EventHandler* handler)
{
    std::unique_lock lock(m_mutex);
    std::erase_if(m_sockets, [handler](const auto& socket) { return socket.handler == handler; });
    // A closed socket would stay open for as long as the loop sleeps on it.
    wake();
    if (std::this_thread::get_id() != m_loop)
        m_returned.wait(lock, [&] { return m_called != handler; });
}

void EventReactorSelect::awaitOutput(int fd)
{
    const std::lock_guard lock(m_mutex);
    if (Event_Handle_Data* const socket = find(fd))
        socket->awaitsOutput = true;
    wake();
}

void EventReactorSelect::handleClose(int fd)
{
    const std::lock_guard lock(m_mutex);
    if (Event_Handle_Data* const socket = find(fd))
        socket->active = false;
    wake();
}

void EventReactorSelect::end()
{
    const std::lock_guard lock(m_mutex);
    m_isEnding = true;
    wake();
}

void EventReactorSelect::eventLoop(unsigned long timeoutMicroseconds)
{
    const int timeout = static_cast<int>(timeoutMicroseconds / 1000);
    std::vector<Event_Handle_Data> sockets;
    std::vector<pollfd> news;
    for (;;)
    {
        closeInactive();
        {
            const std::lock_guard lock(m_mutex);
            if (m_isEnding)
                return;
            m_loop = std::this_thread::get_id();
            sockets = m_sockets;
        }
        news.assign(1, {m_wake, POLLIN, 0});
        for (const Event_Handle_Data& socket : sockets)
            news.push_back({socket.fd, static_cast<short>(socket.awaitsOutput ? POLLIN | POLLOUT : POLLIN), 0});

        // Not select, which knows no descriptors above 1023.
        const bool isTimeout = poll(news.data(), news.size(), timeout) == 0;
        eventfd_t ignored;
        eventfd_read(m_wake, &ignored);
        for (size_t i = 0; i < sockets.size(); ++i)
            if (isTimeout)
                call(sockets[i], &EventHandler::handleTimeout);
            else
                handleEvents(sockets[i], news[i + 1].revents);
    }
}

void EventReactorSelect::closeInactive()
{
    for (;;)
    {
        std::unique_lock lock(m_mutex);
        const auto found =
            std::find_if(m_sockets.begin(), m_sockets.end(), [](const auto& socket) { return !socket.active; });
        if (found == m_sockets.end())
            return;
        const Event_Handle_Data socket = *found;
        m_sockets.erase(found);
        m_called = socket.handler;
        lock.unlock();
        socket.handler->handleClose(socket.fd);
        finishCall();
    }
}

void EventReactorSelect::handleEvents(const Event_Handle_Data& socket, short events)
{
    if (events & ~POLLOUT)
        call(socket, &EventHandler::handleInput);
    if (!(events & POLLOUT))
        return;
    {
        const std::lock_guard lock(m_mutex);
        if (Event_Handle_Data* const current = find(socket.fd))
            current->awaitsOutput = false;
    }
    call(socket, &EventHandler::handleOutput);
}

/// Nothing when the socket has been let go of since the loop looked.
void EventReactorSelect::call(const Event_Handle_Data& socket, Function function)
{
    {
        const std::lock_guard lock(m_mutex);
        const Event_Handle_Data* const current = find(socket.fd);
        if (!current || current->handler != socket.handler || !current->active)
            return;
        m_called = socket.handler;
    }
    if ((socket.handler->*function)(socket.fd) != 0)
        handleClose(socket.fd);
    finishCall();
}

void EventReactorSelect::finishCall()
{
    const std::lock_guard lock(m_mutex);
    m_called = nullptr;
    m_returned.notify_all();
}
