/*
 * Names its service to the same base class as the profanity filter. Both language setters give
 * false, which callers can take as no change made.
 */
#include "Game/Chat/Translator.h"
#include "Engine/Platform/NotBuiltYet.h"

Translator::Translator() : MessageHandleCommon("translate_message") {}

bool TranslationData::setTargetLanguage(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool TranslationData::setSourceLanguage(const char*)
{
    NOT_BUILT_YET;
    return false;
}

void Translator::requestTranslate(const char*, const char*, const char*, const char*, bool, int, Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
}

// Null for each message, so callers must test it before reading a translation.
TranslationData* Translator::getTranslationData(Zentik::MessageEntry*)
{
    NOT_BUILT_YET;
    return nullptr;
}

void Translator::onWebRequestSuccessed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}

void Translator::onWebRequestFailed(Zentik::CWebRequestBase*)
{
    NOT_BUILT_YET;
}
