#include "Library/Net/TCP/ServerEventHandler.h"

#include "Engine/Platform/Log.h"
#include "Library/Net/TCP/EventReactor.h"
#include "Library/Net/TCP/EventReactorImpl.h"

#include <arpa/inet.h>
#include <ifaddrs.h>
#include <netinet/in.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <string>

using namespace engine;

namespace
{
constexpr const char* tag = "tcp";

/// Where clients can reach this machine.
void logAddresses()
{
    char name[256] = "";
    gethostname(name, sizeof(name) - 1);
    std::string list;
    ifaddrs* interfaces = nullptr;
    getifaddrs(&interfaces);
    for (const ifaddrs* entry = interfaces; entry; entry = entry->ifa_next)
    {
        if (!entry->ifa_addr || entry->ifa_addr->sa_family != AF_INET)
            continue;
        char address[INET_ADDRSTRLEN];
        const auto* const full = reinterpret_cast<const sockaddr_in*>(entry->ifa_addr);
        list += inet_ntop(AF_INET, &full->sin_addr, address, sizeof(address)) + std::string("\n");
    }
    freeifaddrs(interfaces);
    logLine(LogLevel::Info, tag, "hostname: %s \naddress list: \n%s", name, list.c_str());
}

bool fail(const char* where)
{
    logLine(LogLevel::Error, tag, "error at %s: %s", where, std::strerror(errno));
    return false;
}
}

bool ServerEventHandler::init()
{
    m_handle = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (m_handle < 0)
        return fail("socket");
    logAddresses();

    const int yes = 1;
    setsockopt(m_handle, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    sockaddr_in address{};
    address.sin_family = AF_INET;
    address.sin_port = htons(static_cast<uint16_t>(m_port));
    if (bind(m_handle, reinterpret_cast<const sockaddr*>(&address), sizeof(address)) != 0)
        return fail("bind");
    if (listen(m_handle, SOMAXCONN) != 0)
        return fail("listen");
    m_reactor->getReactorImpl()->registerHandler(this, m_handle);
    return true;
}

void ServerEventHandler::stop()
{
    m_reactor->getReactorImpl()->removeHandler(this);
    for (const int fd : m_connections)
        close(fd);
    m_connections.clear();
    if (m_handle >= 0)
        close(m_handle);
    m_handle = -1;
}

void ServerEventHandler::broadcast(const char* data, size_t length)
{
    const std::lock_guard lock(m_mutex);
    for (const int fd : m_connections)
        write(fd, data, length);
}

int ServerEventHandler::handleInput(int fd)
{
    char ignored[4];
    if (fd == m_handle)
        accept();
    else if (onConnectionReadable(fd) == -1)
        read(fd, ignored, sizeof(ignored));
    return 0;
}

void ServerEventHandler::accept()
{
    const int fd = accept4(m_handle, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
    if (fd < 0)
        return;
    {
        const std::lock_guard lock(m_mutex);
        m_connections.push_back(fd);
    }
    m_reactor->getReactorImpl()->registerHandler(this, fd);
    onConnectionAccepted(fd);
}

int ServerEventHandler::handleClose(int fd)
{
    onConnectionClosed(fd);
    const std::lock_guard lock(m_mutex);
    std::erase(m_connections, fd);
    close(fd);
    return 0;
}

ptrdiff_t ServerEventHandler::read(int fd, char* buffer, size_t size)
{
    const ptrdiff_t count = recv(fd, buffer, size, 0);
    if (count == 0 || (count < 0 && errno != EAGAIN))
        m_reactor->getReactorImpl()->handleClose(fd);
    return count;
}

ptrdiff_t ServerEventHandler::write(int fd, const char* data, size_t length)
{
    const ptrdiff_t sent = send(fd, data, length, MSG_NOSIGNAL);
    if (sent < 0)
        fail("send");
    return sent;
}
