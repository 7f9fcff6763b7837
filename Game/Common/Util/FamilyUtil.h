#pragma once

#include "Library/Util/Lasting.h"

#include <map>
#include <string>

/// Language names and the player's id, for the family scripts.
class FamilyUtil
{
private:
    /// Names by language code.
    static inline constinit Zentik::Lasting<std::map<std::string, std::string>> m_sLangMap;
};
