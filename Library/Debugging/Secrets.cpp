#include "Library/Debugging/Secrets.h"

#include <cctype>
#include <optional>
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

struct Span
{
    size_t begin;
    size_t end;
};

size_t countBackslashesBefore(std::string_view text, size_t at)
{
    const size_t last = text.substr(0, at).find_last_not_of('\\');
    return last == text.npos ? at : at - last - 1;
}

/// The text that JSON gives a name which ends here. JSON inside a text of another JSON has backslashes before its
/// quotes.
std::optional<Span> findQuotedValue(std::string_view text, size_t nameEnd)
{
    const size_t colon = text.find_first_not_of("\\\" \t\r\n", nameEnd);
    if (colon == text.npos || text[colon] != ':')
        return std::nullopt;
    const size_t opening = text.find_first_not_of("\\ \t\r\n", colon + 1);
    if (opening == text.npos || text[opening] != '"')
        return std::nullopt;

    // Quotes and backslashes of the value itself stand behind more backslashes than the quotes around it.
    const size_t outer = countBackslashesBefore(text, opening);
    size_t closing = text.find('"', opening + 1);
    while (closing != text.npos && countBackslashesBefore(text, closing) % (2 * outer + 2) != outer)
        closing = text.find('"', closing + 1);
    return Span{opening + 1, closing == text.npos ? text.size() : closing - outer};
}

/// The same for a number in JSON, a form or MessagePack.
Span findPlainValue(std::string_view text, size_t nameEnd)
{
    size_t begin = nameEnd;
    while (begin < text.size() && !isLetterOrDigit(text[begin]) &&
           std::string_view("&,}]").find(text[begin]) == text.npos)
        ++begin;
    size_t end = begin;
    while (end < text.size() && !endsValue(text[end]))
        ++end;
    return {begin, end};
}

void mask(std::string& text, std::string_view name)
{
    for (size_t at = text.find(name); at != text.npos; at = text.find(name, at))
    {
        const bool isPart = at && isLetter(text[at - 1]);
        at += name.size();
        if (isPart || (at < text.size() && isLetterOrDigit(text[at])))
            continue;
        const std::optional<Span> quoted = findQuotedValue(text, at);
        const Span value = quoted ? *quoted : findPlainValue(text, at);
        if (value.end > value.begin)
            text.replace(value.begin, value.end - value.begin, "***");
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
