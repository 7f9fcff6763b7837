/*
 * Has a chat message translated by the text service and reports the outcome. requestTranslate
 * fills the inherited parameters, sends the request and notes the languages in a TranslationData
 * record on the message. The message itself travels as the request's user data and comes back in
 * one of the two web callbacks. These fire the C++ signal before any script functions run.
 */
#include "Game/Players/Chat/Translator.h"

#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Messaging/MessageEntry.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Library/Net/HTTP/CWebRequestBase.h"

using engine::Ref;
using Zentik::MessageEntry;

bool TranslationData::setTargetLanguage(const char* language)
{
    // Null keeps the former language and gives false. An empty text is stored and gives true.
    if (language)
        m_targetLanguage = language;
    return language;
}

bool TranslationData::setSourceLanguage(const char* language)
{
    if (language)
        m_sourceLanguage = language;
    return language;
}

Translator::Translator() : MessageHandleCommon("translate_message") {}

void Translator::requestTranslate(const char* text, const char* source, const char* target, const char* userId,
                                  bool censor, int timestamp, MessageEntry* message)
{
    if (!text || !source || !target || !userId)
        return;
    // The singleton uses one collection for all requests, so languages of the previous one must
    // not stay in it.
    m_parameters.clear();
    m_parameters.addEntry("source", source);
    m_parameters.addEntry("target", target);
    // The entry is sent in both cases: true gives "censor", false gives "off".
    m_parameters.addEntry("profanity", censor ? "censor" : "off");
    request(text, userId, timestamp, message);
    // The languages are noted on the message, so without one the work ends with the request.
    if (!message)
        return;
    // A record from an earlier translation is used again: after "de" and then "fr" its target is
    // "fr". User data of another class is replaced. adopt takes over the reference that the new
    // object starts with.
    if (!getTranslationData(message))
        message->setUserData(Ref<TranslationData>::adopt(new TranslationData));
    TranslationData* const data = getTranslationData(message);
    data->setTargetLanguage(target);
    data->setSourceLanguage(source);
}

TranslationData* Translator::getTranslationData(MessageEntry* message)
{
    // The cast gives null for absent user data and for data of another class alike.
    return message ? dynamic_cast<TranslationData*>(message->getUserData()) : nullptr;
}

void Translator::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    // This test comes before the user data is taken, because onWebRequestFailed takes it itself
    // and an answer hands it out only once.
    if (request->getResponseSize() == 0)
        return onWebRequestFailed(request);
    // Holds the message while listeners run. It is null when the request was made without a
    // message.
    const Ref<engine::Object> data = takeUserData(*request);
    auto* const message = static_cast<MessageEntry*>(data.get());
    Zentik::CJSONReader reader;
    Zentik::IDataObject* const answer = readAnswer(*request, reader);
    Zentik::IDataObject* const translation = answer ? answer->getObject("translation") : nullptr;
    if (!translation)
        return onMessageTranslated(message, false, nullptr);
    // A missing targetText still counts as a success, with an empty translation.
    const std::string text = translation->getString("targetText", "");
    onMessageTranslated(message, true, text.c_str());
    onMessageTranslatedLua.fire(
        [&](engine::LuaStack& stack)
        {
            stack.pushObject(message, "MessageEntry");
            stack.pushBoolean(true);
            stack.pushString(text);
            return 3;
        });
}

void Translator::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    const Ref<engine::Object> data = takeUserData(*request);
    auto* const message = static_cast<MessageEntry*>(data.get());
    // The signal passes null as the translation, while script functions get just the message and
    // false.
    onMessageTranslated(message, false, nullptr);
    onMessageTranslatedLua.fire(
        [&](engine::LuaStack& stack)
        {
            stack.pushObject(message, "MessageEntry");
            stack.pushBoolean(false);
            return 2;
        });
}

static const auto data = engine::ScriptClass<TranslationData, engine::Object>("Game", "TranslationData")
                             .method("getTranslation", &TranslationData::getTranslation)
                             .method("getTargetLanguage", &TranslationData::getTargetLanguage);
// getTranslationData is bound twice, so that scripts can call it on the class or on the instance.
// The second form ignores the instance.
static const auto translator = engine::ScriptClass<Translator, MessageHandleCommon>("Game", "Translator")
                                   .function("instance", &Translator::instance)
                                   .method("requestTranslate", &Translator::requestTranslate)
                                   .function("getTranslationData", &Translator::getTranslationData)
                                   .method("getTranslationData", [](Translator&, MessageEntry* message)
                                           { return Translator::getTranslationData(message); })
                                   .field("onMessageTranslatedLua", &Translator::onMessageTranslatedLua);
