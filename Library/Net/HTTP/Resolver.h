#pragma once

#include <functional>
#include <string>
#include <vector>

/// Looks up names with c-ares, which needs to be told on a phone how the device is connected.
namespace Zentik
{
/// 0 when it is ready.
int initResolver();

/// The addresses of a host as its servers know them; empty when they don't, or it has become too late. Blocks. The
/// servers stand with commas between them, each with a port if need be.
std::vector<std::string> lookUp(const std::string& host, const std::string& servers,
                                const std::function<bool()>& isTooLate);
}
