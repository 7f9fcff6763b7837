#pragma once

#include "Library/Util/Lasting.h"

#include <map>
#include <string>

namespace engine
{
class Array;
class String;
}

/// Language names and the player's id, for the family scripts.
class FamilyUtil
{
public:
    /// Nothing happens when either is null.
    static void addLang(const char* name, const char* code);
    /// The language's name, empty for an unknown code.
    static std::string getLang(const char* code);
    /// Appends the names of the languages that the game speaks.
    static void getLanguageList(engine::Array* names);
    /// The own player's numeric id as a text.
    static engine::String* getUid();

private:
    /// Names by language code.
    static inline constinit Zentik::Lasting<std::map<std::string, std::string>> m_sLangMap;
};
