#pragma once

#include "Framework/Localization/CLocalizationManager.h"

#include <cstdint>

/// The game's languages, what each of them needs, and the current one.
class CQMLocalizationManager : public Zentik::CLocalizationManager
{
public:
    /// Declares the languages and chooses one.
    void init();
    static int getLanguageCount();
    /// By the player's earlier choice, else by the device.
    void resolveLanguage();
    /// The game's code for a language code of the device.
    static void getRealOSLanguage(const std::string& os, std::string& out);

    /// Chooses simplified Chinese, whatever is asked for.
    bool setCurrentLanguage(const char* code) override;

    // Of the current language

    const char* getServerLanguage() const;
    const char* getCurrentLanguageName() const;
    const char* getHelpShiftLanguage() const;
    const char* getSupportEMail() const;
    /// With the language's separator between thousands.
    void formatNumber(int64_t value, std::string& out) const;

    bool getUseNewLocSystem() const { return m_useNewLocSystem; }
    void setUseNewLocSystem(bool use) { m_useNewLocSystem = use; }

private:
    uint8_t m_row = 0; ///< in the table of languages
    bool m_useNewLocSystem = false;
};
