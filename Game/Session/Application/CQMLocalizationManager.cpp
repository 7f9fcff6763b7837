/*
 * Keeps a table of languages and answers questions about the current one from a single row of it.
 * init declares the codes to the base class, and resolveLanguage then works out a code from the
 * saved choice or the device. setCurrentLanguage, which settles on simplified Chinese, stores the
 * matching row in m_row. The getters and formatNumber read that row, so they follow the last
 * successful change.
 */
#include "Game/Session/Application/CQMLocalizationManager.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Context/CDeviceContext.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/UI/Text/CFontManager.h"
#include "Library/Util/Text.h"

#include <iterator>

namespace
{
struct Language
{
    // Must equal what getCurrentLanguage returns, as setCurrentLanguage finds the row by it.
    const char* code;
    const char* server;
    const char* name;
    const char* helpDesk;
    const char* separator; ///< between thousands
};
// The order matters only for the first row: m_row starts at 0, so English answers until a language
// is set. m_row is a uint8_t, which limits the table to 256 rows.
constexpr Language languages[] = {{"en", "en_US", "English", "en", ","},
                                  {"zh-Hans", "zh", "Simplified Chinese", "zh-Hans", ","},
                                  {"zh-Hant", "tw", "Traditional Chinese", "zh-Hant", ","},
                                  {"ja", "jp", "Japanese", "ja", ","},
                                  {"pt", "pt", "Portuguese", "pt", "."},
                                  {"ar-AE", "ae", "Arabic", "ar", "."},
                                  {"it", "it", "Italian", "it", "."},
                                  {"th", "th", "Thai", "th", ","},
                                  {"ko", "ko", "Korean", "ko", ","},
                                  {"de", "de", "German", "de", "."},
                                  {"fr", "fr", "French", "fr", " "},
                                  {"nl", "nl", "Dutch", "nl", "."},
                                  {"tr", "tr", "Turkish", "tr", "."},
                                  {"pl", "pl", "Polish", "pl", "."},
                                  {"es", "es", "Spanish", "es", "."},
                                  {"nb", "nb", "Norwegian", "nb", "."},
                                  {"ru-RU", "ru", "Russian", "ru", " "},
                                  {"id", "id", "Indonesian", "id", "."},
                                  {"sv-SE", "sv", "Swedish", "sv", "."},
                                  {"fa", "fa", "persian", "fa", "."}};

constexpr const char* simplifiedChinese = "zh-Hans";
constexpr const char* traditionalChinese = "zh-Hant";

bool contains(const std::string& text, const char* part)
{
    return text.find(part) != std::string::npos;
}
}

void CQMLocalizationManager::init()
{
    // The codes are declared first, so that the base class knows them when resolveLanguage sets
    // one.
    for (const Language& language : languages)
        addSupportLanguage(language.code);
    setDefaultLanguage("en");
    setSingleParamToken("%@");
    setMultipleParamToken("__val");
    resolveLanguage();
}

int CQMLocalizationManager::getLanguageCount()
{
    return static_cast<int>(std::size(languages));
}

void CQMLocalizationManager::resolveLanguage()
{
    // A saved choice is taken as it is. Only without one does the device's language count, and
    // then simplified Chinese becomes "en" unless the category contains ".cn.":
    // "qms.global.android" gives "en", "qms.cn.android" keeps "zh-Hans".
    std::string code = engine::UserDefaults::instance()->getString("CurrentLang");
    if (code.empty())
    {
        getRealOSLanguage(getApp()->getDeviceContext()->getOSLanguage(), code);
        if (code == simplifiedChinese && !contains(getApp()->getAppContext()->getAppCategory(), ".cn."))
            code = "en";
    }
    setCurrentLanguage(code.c_str());
}

void CQMLocalizationManager::getRealOSLanguage(const std::string& os, std::string& out)
{
    // Both kinds of Chinese are tested before the cut at the hyphen, which would leave "zh" for
    // either. "pt-BR" becomes "pt", and "en" without a hyphen stays whole.
    if (contains(os, simplifiedChinese))
        out = simplifiedChinese;
    else if (contains(os, traditionalChinese))
        out = traditionalChinese;
    else
        out = os.substr(0, os.find('-'));

    // Two codes in the table carry a region, so it is put back: "ar-EG" is cut to "ar" and ends as
    // "ar-AE".
    if (out == "ar")
        out = "ar-AE";
    else if (out == "ru")
        out = "ru-RU";
}

bool CQMLocalizationManager::setCurrentLanguage(const char*)
{
    // When the base class refuses, the row and the font stay as they were.
    if (!CLocalizationManager::setCurrentLanguage(simplifiedChinese))
        return false;
    // "zh-Hans" is found at row 1, which makes the server's name "zh" and the separator ",".
    for (size_t row = 0; row < std::size(languages); ++row)
        if (getCurrentLanguage() == languages[row].code)
            m_row = static_cast<uint8_t>(row);
    CFontManager::shareFontManager()->genCustomFont(simplifiedChinese);
    return true;
}

const char* CQMLocalizationManager::getServerLanguage() const
{
    return languages[m_row].server;
}

const char* CQMLocalizationManager::getCurrentLanguageName() const
{
    return languages[m_row].name;
}

const char* CQMLocalizationManager::getHelpShiftLanguage() const
{
    return languages[m_row].helpDesk;
}

const char* CQMLocalizationManager::getSupportEMail() const
{
    return SUPPORT_ADDRESS;
}

void CQMLocalizationManager::formatNumber(int64_t value, std::string& out) const
{
    // With "," as the separator, 1234567 is written as 1,234,567.
    Zentik::thousandsSeperate(value, languages[m_row].separator, out);
}
