#pragma once

#include "Library/Util/Lasting.h"

#include <map>
#include <string>

/// Floating tips, dialog tips and tips told by a character.
class TipUiUtils
{
private:
    /// The tips that show now, by their text.
    static inline constinit Zentik::Lasting<std::map<std::string, TipUiUtils*>> m_sTipMap;
};
