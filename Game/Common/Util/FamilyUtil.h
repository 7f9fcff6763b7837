#pragma once

#include "Library/Util/Lasting.h"

#include <map>
#include <string>

/// Language names and the player's id, for the family scripts.
class FamilyUtil
{
public:
    /// Nothing happens when either is null.
    static void addLang(const char* name, const char* code);
    /// The language's name, empty for an unknown code.
    static std::string getLang(const char* code);

private:
    /// Names by language code.
    static inline constinit Zentik::Lasting<std::map<std::string, std::string>> m_sLangMap;
};
