#pragma once

#include "Framework/Localization/CStringTable.h"

#include <string>
#include <vector>

namespace engine
{
class Array;
}

namespace Zentik
{
/// Texts by key in the player's language, with parameters filled in. What a function puts together lasts until the end
/// of the frame.
class CLocalizationManager
{
public:
    CLocalizationManager() = default;
    virtual ~CLocalizationManager() = default;
    CLocalizationManager(const CLocalizationManager&) = delete;
    CLocalizationManager& operator=(const CLocalizationManager&) = delete;

    /// Takes the default language for one that isn't supported, and remembers the choice. False when no texts can be
    /// loaded.
    virtual bool setCurrentLanguage(const char* code);
    const std::string& getCurrentLanguage() const { return m_currentLanguage; }
    /// Loads the texts if they have changed. Downloaded ones win over packaged ones, which fill their gaps, and any win
    /// over those of the default language.
    bool reload();
    /// To be set after new texts were downloaded.
    void setNeedReloadLocalization(bool needed) { m_needReloadLocalization = needed; }

    /// The key itself when there is no text for it; the fallback for a null key.
    const char* getString(const char* key, const char* fallback = "") const;
    const char* getStringWithString(const char* key, const char* parameter) const;
    const char* getStringWithInt(const char* key, int number) const;
    const char* getStringWithLongLong(const char* key, long long number) const;
    const char* getStringWithFloat(const char* key, float number) const;
    /// Takes the strings of an array as the numbered parameters.
    const char* getStringWithList(const char* key, engine::Array* values) const;

    const std::string& getDefaultLanguage() const { return m_defaultLanguage; }
    void setDefaultLanguage(const char* code);
    /// What the one parameter replaces.
    const std::string& getSingleParamToken() const { return m_singleParamToken; }
    void setSingleParamToken(const char* token);
    /// What numbered parameters replace, followed by their number from 0 on.
    const std::string& getMultipleParamToken() const { return m_multipleParamToken; }
    void setMultipleParamToken(const char* token);

    const std::vector<std::string>& getSupportLanguageList() const { return m_supportLanguageList; }
    void addSupportLanguage(const char* code);
    void clearSupportLanguageList() { m_supportLanguageList.clear(); }

    CStringTable* getStringTable() { return &m_stringTable; }
    CStringTable* getInfoTable() { return &m_infoTable; }
    void dump() const {}

private:
    bool internalLoadLocalizations(const std::string& root, const std::string& language);

    std::string m_defaultLanguage;
    std::string m_singleParamToken;
    std::string m_multipleParamToken;
    std::string m_currentLanguage;
    std::vector<std::string> m_supportLanguageList;
    CStringTable m_stringTable{this};
    CStringTable m_infoTable{this}; ///< about the application
    bool m_needReloadLocalization = true;
};
}
