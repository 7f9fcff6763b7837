#pragma once

#include "Library/Util/CSingleton.h"

#include <map>
#include <string>

class PofanityData;

/// Checks names for the game's own panels, and remembers the answers.
class ProfanityFilterHelper : public Zentik::CSingleton<ProfanityFilterHelper>
{
public:
    virtual ~ProfanityFilterHelper() = default;

    /// The answer comes as an event; from memory also to the script function.
    virtual void requestFilter(const char* text, int handler);
    virtual void onProfanity(const char* source, const char* filtered, PofanityData* data);

private:
    std::map<std::string, std::string> m_filtered; ///< by source text
};
