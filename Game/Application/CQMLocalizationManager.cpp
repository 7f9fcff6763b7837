/*
 * Answers questions about the language with fixed neutral values: a count of 0, false for a change
 * of language, and null for names and addresses. Nothing is stored between calls, so init() and
 * resolveLanguage() don't alter what the getters return.
 */
#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Application/CQMLocalizationManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CQMLocalizationManager::init()
{
    NOT_BUILT_YET;
}

int CQMLocalizationManager::getLanguageCount()
{
    NOT_BUILT_YET;
    return 0;
}

void CQMLocalizationManager::resolveLanguage()
{
    NOT_BUILT_YET;
}

// The second string is the output; it keeps whatever the caller had in it.
void CQMLocalizationManager::getRealOSLanguage(const std::string&, std::string&)
{
    NOT_BUILT_YET;
}

bool CQMLocalizationManager::setCurrentLanguage(const char*)
{
    NOT_BUILT_YET;
    return false;
}

const char* CQMLocalizationManager::getServerLanguage() const
{
    NOT_BUILT_YET;
    // Null must not be turned into a std::string or given to strlen, so callers check the pointer
    // first.
    return nullptr;
}

const char* CQMLocalizationManager::getCurrentLanguageName() const
{
    NOT_BUILT_YET;
    return nullptr;
}

const char* CQMLocalizationManager::getHelpShiftLanguage() const
{
    NOT_BUILT_YET;
    return nullptr;
}

const char* CQMLocalizationManager::getSupportEMail() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CQMLocalizationManager::formatNumber(int64_t, std::string&) const
{
    NOT_BUILT_YET;
}
