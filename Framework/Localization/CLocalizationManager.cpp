/*
 * Looks texts up by key in a table for the current language and fills in parameters. Choosing a
 * language stores the choice and marks the table as stale; reload() then reads the files, from the
 * cache directory before the packaged ones. The default and the supported languages have to be set
 * before setCurrentLanguage(), which checks the code against them. Composed results live in
 * temporary engine strings, so a caller copies what it wants to keep.
 */
#include "Framework/Localization/CLocalizationManager.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Framework/Context/CUserContext.h"
#include "Framework/Engine/CEngine.h"
#include "Framework/Resourcing/CResourceManager.h"
#include "Library/Debugging/Logging.h"
#include "Library/Profiling/CPerfEnterExit.h"
#include "Library/Util/CStringBuffer.h"
#include "Library/Util/CStringHelper.h"

#include <algorithm>

namespace Zentik
{
namespace
{
const char* toFrame(const std::string& text)
{
    // The text is handed to an engine string because the caller's own std::string ends with its
    // function, and a pointer into it would dangle.
    return engine::String::create(text)->c_str();
}

std::string getTextsPath(const std::string& root, const std::string& language)
{
    return root + "/" + language + ".lproj/Localizable.strings";
}
}

bool CLocalizationManager::setCurrentLanguage(const char* code)
{
    if (CStringHelper::isNullOrEmpty(code))
        return false;
    // Choosing the current language again doesn't load anything, even if new texts are waiting;
    // that takes a call of reload().
    if (m_currentLanguage == code)
        return true;

    m_currentLanguage = code;
    // With "en" as the default and "en" and "de" supported, "fr" ends up as "en". An empty list
    // sends every code to the default.
    if (std::find(m_supportLanguageList.begin(), m_supportLanguageList.end(), code) == m_supportLanguageList.end())
    {
        m_currentLanguage = m_defaultLanguage;
        getEngine()->getDefaultLogger()->writeFormatLog(LogError, LogCategory::Localization, "Not support language: %s",
                                                        code);
    }
    // Saved after the fallback, so the language in use is stored and not the one asked for. It
    // stays stored even if loading fails below.
    engine::UserDefaults* const defaults = getEngine()->getUserContext()->getUserDefault();
    defaults->setString("CurrentLang", m_currentLanguage);
    defaults->flush();
    m_needReloadLocalization = true;
    return reload();
}

bool CLocalizationManager::reload()
{
    const CPerfEnterExit scope("CLocalizationManager::reload");
    // False here means that there was nothing to do, so a caller can't take it for a failure.
    // setCurrentLanguage() raises the flag first to get a real answer.
    if (!m_needReloadLocalization)
        return false;
    const CResourceManager* const resources = getEngine()->getResourceManager();
    std::string builtInRoot;
    resources->getBuiltInLocalizableRootPath(builtInRoot);
    const auto load = [&](const std::string& language)
    {
        if (!internalLoadLocalizations(resources->getCacheRootPath(), language))
            return internalLoadLocalizations(builtInRoot, language);
        // After an update of the game, the downloaded texts are still those for the version before.
        m_stringTable.addMissing(getTextsPath(builtInRoot, language).c_str());
        return true;
    };
    // The default is worth a second try only if it is set and differs from the language that has
    // just failed.
    const bool hasOther = !m_defaultLanguage.empty() && m_defaultLanguage != m_currentLanguage;
    // The flag stays up when no texts could be loaded, so the next call tries again.
    m_needReloadLocalization = !load(m_currentLanguage) && !(hasOther && load(m_defaultLanguage));
    return !m_needReloadLocalization;
}

bool CLocalizationManager::internalLoadLocalizations(const std::string& root, const std::string& language)
{
    // Only the texts decide on success; the result of loading the application's table isn't looked
    // at.
    if (!m_stringTable.load(getTextsPath(root, language).c_str()))
        return false;
    m_infoTable.load((root + "/" + language + ".lproj/InfoPlist.strings").c_str());
    return true;
}

const char* CLocalizationManager::getString(const char* key, const char* fallback) const
{
    // The check below compares addresses, not characters: for a missing text the table gives back
    // the key pointer itself.
    const char* const text = m_stringTable.getString(key, fallback);
    // A missing text is the key itself, which may have been put together for this call only.
    return key && text == key ? toFrame(key) : text;
}

const char* CLocalizationManager::getStringWithString(const char* key, const char* parameter) const
{
    std::string text;
    m_stringTable.getFormatString(key, parameter, text);
    return toFrame(text);
}

const char* CLocalizationManager::getStringWithInt(const char* key, int number) const
{
    // The longest 32-bit number, -2147483648, needs 12 characters with the end mark. The temporary
    // buffer lasts until the call returns, by which time the text has been copied.
    return getStringWithString(key, CStringBuffer<16>("%d", number));
}

const char* CLocalizationManager::getStringWithLongLong(const char* key, long long number) const
{
    return getStringWithString(key, CStringBuffer<32>("%lld", number));
}

const char* CLocalizationManager::getStringWithFloat(const char* key, float number) const
{
    // The format writes six decimals, so 1.5 appears as 1.500000. The largest float has 39 digits
    // before the point, which still fits.
    return getStringWithString(key, CStringBuffer<64>("%f", static_cast<double>(number)));
}

const char* CLocalizationManager::getStringWithList(const char* key, engine::Array* values) const
{
    // The key comes back uncopied here, so it lasts only as long as the caller's own string.
    if (!values)
        return key;
    std::vector<std::string> texts;
    // Anything but a string is skipped and takes no number: a string, another object and a string
    // become parameters 0 and 1.
    for (engine::Object* const value : *values)
        if (const auto* const text = dynamic_cast<engine::String*>(value))
            texts.push_back(text->text());
    std::string text;
    m_stringTable.getFormatStringWithList(key, texts, text);
    return toFrame(text);
}

void CLocalizationManager::setDefaultLanguage(const char* code)
{
    // Null becomes an empty name, which reload() takes as having no default.
    m_defaultLanguage = code ? code : "";
}

void CLocalizationManager::setSingleParamToken(const char* token)
{
    m_singleParamToken = token ? token : "";
}

void CLocalizationManager::setMultipleParamToken(const char* token)
{
    m_multipleParamToken = token ? token : "";
}

void CLocalizationManager::addSupportLanguage(const char* code)
{
    // A code added twice is stored twice, which makes no difference to the search in
    // setCurrentLanguage().
    if (!CStringHelper::isNullOrEmpty(code))
        m_supportLanguageList.emplace_back(code);
}
}
