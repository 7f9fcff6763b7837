#pragma once

#include <string>

namespace Zentik
{
/// Whom a URL leads to. Both are empty for what is no URL.
struct UrlHost
{
    explicit UrlHost(const std::string& url);

    std::string name;
    std::string port; ///< also when the URL leaves it out
};
}
