/*
 * Removes spaces and line feeds anywhere in a text, also between words: "a b" becomes "ab".
 */
#include "Library/Util/CUtils.h"

namespace Zentik
{
void CUtils::trimStr(const char* source, std::string& destination)
{
    std::string trimmed = source;
    std::erase_if(trimmed, [](char letter) { return letter == ' ' || letter == '\n'; });
    destination = std::move(trimmed);
}
}
