/*
 * Decides whether a URL calls for a signature and computes it as the MD5 of the body followed by a
 * salt. The salt is worked out from a seed fixed at compile time, so it is the same in each run.
 * The switch and the list of URL fragments are independent: fragments can be added while signing
 * is off.
 */
#include "Library/Net/HTTP/RequestSigning.h"

#include "Library/Util/Lasting.h"
#include "Library/Util/Md5.h"

#include <algorithm>
#include <atomic>
#include <cstdint>
#include <mutex>
#include <set>
#include <string_view>

namespace Zentik
{
namespace
{
struct Fragments
{
    std::mutex lock;
    std::set<std::string> texts;
};

/// Where the salt begins. The setting is a number in decimal digits.
constexpr uint32_t seed = []
{
    uint32_t number = 0;
    // The digits 4, 0, 7 take the number through 4 and 40 to 407.
    for (const char digit : std::string_view(SIGNATURE_SEED))
        number = number * 10 + static_cast<uint32_t>(digit - '0');
    return number;
}();

constinit std::atomic<bool> isEnabled{false};
constinit Lasting<Fragments> fragments;
}

void enable_sign(bool enabled)
{
    isEnabled = enabled;
}

void add_sign_url(const std::string& fragment)
{
    const std::lock_guard guard(fragments->lock);
    fragments->texts.insert(fragment);
}

bool need_sign(const std::string& url)
{
    if (!isEnabled)
        return false;
    const std::lock_guard guard(fragments->lock);
    return std::any_of(fragments->texts.begin(), fragments->texts.end(),
                       [&](const std::string& fragment) { return url.find(fragment) != url.npos; });
}

std::string qms_sign(const std::vector<char>& body)
{
    // Worked out once, on the first signature; C++ makes other threads wait for that.
    static const std::string added = salt();
    return md5Hex(std::string(body.begin(), body.end()) + added);
}

// It stands nowhere as a text, so it can't be read out of the program file.
std::string salt()
{
    constexpr int length = 16;
    constexpr uint32_t first = '!';
    constexpr uint32_t count = '~' - '!' + 1;
    uint32_t state = seed;
    std::string text;
    for (int i = 0; i < length; ++i)
    {
        // The upper 16 bits pick one of 94 printable characters, without the space: 100 % 94 is 6,
        // which gives character 33 + 6 = 39. The state wraps at 32 bits. Changing a constant or
        // the order of these two steps changes each signature.
        text += static_cast<char>(first + (state >> 16) % count);
        state = state * 0x19660D + 0x3C6EF35F;
    }
    return text;
}
}
