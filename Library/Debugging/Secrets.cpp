#include "Library/Debugging/Secrets.h"

#include <cctype>
#include <string_view>

namespace Zentik
{
namespace
{
/// What would let a reader of the log act as the player, or write to them.
constexpr std::string_view secretNames[] = {
    "access_token",  "qms_access_token", "sns_access_token", "original_channel_token",
    "channel_token", "push_token",       "device_token",     "Xtoken",
    "token",         "qms_sso",          "session_key",      "login_session",
    "old_session",   "receipt_id",       "rls_secret_key",   "email",
    "receipt",       "receipt_data",     "signature",        "purchase_token",
    "purchaseToken"};

/// Guests and the players of some networks log in with an id alone, support staff with a password.
constexpr std::string_view logInNames[] = {"identifier", "android_id", "scope_id", "original_channel_scope_id", "pass"};

bool isLetter(char c)
{
    return std::isalpha(static_cast<unsigned char>(c)) || c == '_';
}

bool isLetterOrDigit(char c)
{
    return isLetter(c) || std::isdigit(static_cast<unsigned char>(c));
}

bool endsValue(char c)
{
    return !std::isgraph(static_cast<unsigned char>(c)) ||
           std::string_view("\"\\&,}]").find(c) != std::string_view::npos;
}

/// Where the value of a name begins that ends here, in JSON, a form or MessagePack.
size_t findValue(std::string_view text, size_t nameEnd)
{
    size_t at = nameEnd;
    while (at < text.size() && !isLetterOrDigit(text[at]) && std::string_view("&,}]").find(text[at]) == text.npos)
        ++at;
    return at;
}

void mask(std::string& text, std::string_view name)
{
    for (size_t at = text.find(name); at != text.npos; at = text.find(name, at))
    {
        const bool isPart = at && isLetter(text[at - 1]);
        at += name.size();
        if (isPart || (at < text.size() && isLetterOrDigit(text[at])))
            continue;
        const size_t value = findValue(text, at);
        size_t end = value;
        while (end < text.size() && !endsValue(text[end]))
            ++end;
        if (end > value)
            text.replace(value, end - value, "***");
    }
}
}

void maskSecrets(std::string& text)
{
    for (const std::string_view name : secretNames)
        mask(text, name);
    for (const std::string_view name : logInNames)
        mask(text, name);
}
}
