#pragma once

#include <string>

namespace Zentik
{
/// Texts by key in the player's language, with parameters filled in.
class CLocalizationManager
{
public:
    virtual ~CLocalizationManager() = default;

    /// False when no texts can be loaded.
    virtual bool setCurrentLanguage(const char* code);
    const std::string& getCurrentLanguage() const { return m_currentLanguage; }

    /// The key itself when there is no text for it.
    const char* getString(const char* key, const char* fallback);

private:
    std::string m_currentLanguage;
};
}
