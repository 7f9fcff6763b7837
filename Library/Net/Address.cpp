/*
 * Resolves a host through the system's blocking resolver, limited to IPv4.
 */
#include "Library/Net/Address.h"

#include <netdb.h>
#include <netinet/in.h>

#include <cstring>

namespace Zentik
{
std::optional<sockaddr_in> findAddress(const std::string& host, unsigned port)
{
    addrinfo wanted{};
    wanted.ai_family = AF_INET;
    wanted.ai_socktype = SOCK_STREAM;
    addrinfo* found = nullptr;
    if (host.empty() || getaddrinfo(host.c_str(), nullptr, &wanted, &found) != 0)
        return std::nullopt;
    sockaddr_in address{};
    // AF_INET above makes each result a sockaddr_in. It is copied out before the list is freed.
    std::memcpy(&address, found->ai_addr, sizeof(address));
    freeaddrinfo(found);
    address.sin_port = htons(static_cast<uint16_t>(port));
    return address;
}
}
