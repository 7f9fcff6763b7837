#pragma once

#include <optional>
#include <string>

struct sockaddr_in;

namespace Zentik
{
/// The first IPv4 address of a host name or of an address text. Nothing when there is none; a name may take seconds.
std::optional<sockaddr_in> findAddress(const std::string& host, unsigned port = 0);
}
