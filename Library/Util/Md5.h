#pragma once

#include <memory>
#include <string>
#include <string_view>

namespace Zentik
{
/// The MD5 digest of bytes as 32 lower-case hexadecimal digits.
std::string md5Hex(std::string_view bytes);

/// The same of bytes that come piece by piece.
class Md5
{
public:
    Md5();
    ~Md5();

    void add(std::string_view bytes);
    /// Nothing can be added afterwards.
    std::string finish();

private:
    struct Context;
    std::unique_ptr<Context> m_context;
};
}
