/*
 * Sends a text to a masking service and delivers the answer to the side that asked. A PofanityData
 * record travels with the request and comes back with the answer, which ties the answer to its
 * text. The record's helper flag chooses the receiver: ProfanityFilterHelper or the connected
 * script functions. If nothing could be sent, the request failed or the answer has no masked text,
 * onUnchecked informs that same receiver.
 */
#include "Game/Players/Chat/ProfanityFilter.h"

#include "Engine/Script/LuaStack.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Serialize/CJSONReader.h"
#include "Game/Players/Chat/ProfanityFilterHelper.h"
#include "Library/Net/HTTP/CWebRequestBase.h"

using engine::Ref;

PofanityData* PofanityData::create(const char* text, int chatType, const char* xid, int timestamp)
{
    PofanityData* const data = engine::autoreleased(new PofanityData);
    // Null strings become empty ones, so the getters and equals need no null test.
    data->m_sourceString = text ? text : "";
    data->m_chatType = chatType;
    data->m_xid = xid ? xid : "";
    data->m_timeStamp = timestamp;
    return data;
}

bool PofanityData::equals(const PofanityData* other) const
{
    // The helper flag and the handler do not count: two records for the same text, type, time and
    // id are equal even if different script functions wait for them.
    return other && m_sourceString == other->m_sourceString && m_chatType == other->m_chatType &&
           m_timeStamp == other->m_timeStamp && m_xid == other->m_xid;
}

ProfanityFilter::ProfanityFilter() : MessageHandleCommon("profanity_filter") {}

void ProfanityFilter::requestProfanityFilt(const char* text, const char* userId, bool, int timestamp,
                                           PofanityData* data)
{
    if (!text || !userId)
        return;
    // The collection is a member and outlives the call, so entries of an earlier request must go
    // first.
    m_parameters.clear();
    // Without a sent request neither web callback will run, so the waiting side gets its answer
    // here, before this method returns.
    if (!request(text, userId, timestamp, data))
        onUnchecked(data);
}

void ProfanityFilter::onWebRequestSuccessed(Zentik::CWebRequestBase* request)
{
    // This reference holds the record until the method ends. The source text below is read from it
    // while listeners run.
    const Ref<engine::Object> kept = takeUserData(*request);
    auto* const data = static_cast<PofanityData*>(kept.get());
    if (!data)
        return;
    Zentik::CJSONReader reader;
    Zentik::IDataObject* const answer = readAnswer(*request, reader);
    const char* const masked = answer ? answer->getString("profanity", nullptr) : nullptr;
    if (!masked)
        return onUnchecked(data);

    // A source "hello " answered with "hello" becomes "hello " again. If the source has no blank
    // at its end, the answer stays as it came.
    const std::string& source = data->getSourceString();
    std::string filtered = masked;
    // The service drops the blank after which the player is about to go on.
    if (source.ends_with(' ') && !filtered.ends_with(' '))
        filtered += ' ';
    // The two receivers exclude each other: with the helper flag set, the script event is not
    // fired from here.
    if (data->getUseHelper())
        return ProfanityFilterHelper::instance()->onProfanity(source.c_str(), filtered.c_str(), data);
    onProfanityFiltedLua.fire(
        [&](engine::LuaStack& stack)
        {
            // The returned number has to match the pushes: record, true and masked text make 3.
            stack.pushObject(data, "PofanityData");
            stack.pushBoolean(true);
            stack.pushString(filtered);
            return 3;
        });
}

void ProfanityFilter::onWebRequestFailed(Zentik::CWebRequestBase* request)
{
    const Ref<engine::Object> kept = takeUserData(*request);
    onUnchecked(static_cast<PofanityData*>(kept.get()));
}

/// Whoever waits for the answer goes on with the text as it is.
void ProfanityFilter::onUnchecked(PofanityData* data)
{
    // Without a record nobody can be told which text this was about.
    if (!data)
        return;
    const char* const source = data->getSourceString().c_str();
    if (data->getUseHelper())
        return ProfanityFilterHelper::instance()->onProfanity(source, source, data);
    onProfanityFiltedLua.fire(
        [&](engine::LuaStack& stack)
        {
            // No text is pushed here, but the record still offers it through getSourceString.
            stack.pushObject(data, "PofanityData");
            stack.pushBoolean(false);
            return 2;
        });
}

// setUseHelper is not bound here, so a record made by a script through create keeps the default
// false and is answered through onProfanityFiltedLua.
static const auto data = engine::ScriptClass<PofanityData, engine::Object>("Game", "PofanityData")
                             .function("create", &PofanityData::create)
                             .method("equals", &PofanityData::equals)
                             .method("getSourceString", &PofanityData::getSourceString)
                             .method("getChatType", &PofanityData::getChatType)
                             .method("getTimeStamp", &PofanityData::getTimeStamp)
                             .method("getXidStr", &PofanityData::getXidStr)
                             .method("setHandler", &PofanityData::setHandler);
static const auto filter = engine::ScriptClass<ProfanityFilter, MessageHandleCommon>("Game", "ProfanityFilter")
                               .function("instance", &ProfanityFilter::instance)
                               .method("requestProfanityFilt", &ProfanityFilter::requestProfanityFilt)
                               .field("onProfanityFiltedLua", &ProfanityFilter::onProfanityFiltedLua);
