/*
 * Declares the translation of chat messages. Translator is a singleton that takes the requests and
 * receives the web answers, and a TranslationData record, attached to the message as its user
 * data, holds the languages asked for. Outcomes go out through a C++ signal and a script event.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Engine/Base/Signal.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Game/Players/Chat/MessageHandleCommon.h"
#include "Library/Util/CSingleton.h"

#include <string>

namespace Zentik
{
class CWebRequestBase;
class MessageEntry;
}

/// The languages of a message that is being translated. The message carries it.
class TranslationData : public engine::Object
{
public:
    const std::string& getTranslation() const { return m_translation; }
    const std::string& getTargetLanguage() const { return m_targetLanguage; }
    /// False for null.
    bool setTargetLanguage(const char* language);
    bool setSourceLanguage(const char* language);

private:
    std::string m_translation;
    std::string m_targetLanguage;
    std::string m_sourceLanguage;
};

/// Has chat messages translated.
class Translator : public MessageHandleCommon, public Zentik::CSingleton<Translator>
{
public:
    Translator();

    void requestTranslate(const char* text, const char* source, const char* target, const char* userId, bool censor,
                          int timestamp, Zentik::MessageEntry* message);
    // Null for a null message and for one that carries no such record.
    static TranslationData* getTranslationData(Zentik::MessageEntry* message);

    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

    /// Script functions: (message, success, translation).
    Zentik::LuaEvent onMessageTranslatedLua;
    // Listeners get the message, success and the translation. The text is null on failure and
    // otherwise valid only during the call, so a listener must copy what it wants to keep. The
    // message is null if none was given with the request.
    engine::Signal<Zentik::MessageEntry*, bool, const char*> onMessageTranslated;
};
