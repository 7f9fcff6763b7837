/*
 * Declares the text check and the record that goes along with it. The record holds the text, its
 * chat type, an id and a time, and also how the answer travels back. ProfanityFilter is a
 * singleton that sends the requests through its base class and receives the answers in the two web
 * callbacks.
 */
#pragma once

#include "Engine/Base/Object.h"
#include "Framework/Scripting/LuaEvent.h"
#include "Game/Players/Chat/MessageHandleCommon.h"
#include "Library/Util/CSingleton.h"

#include <string>

namespace Zentik
{
class CWebRequestBase;
}

/// A text that is being checked, and where it came from.
class PofanityData : public engine::Object
{
public:
    static PofanityData* create(const char* text, int chatType, const char* xid, int timestamp);

    virtual int getChatType() const { return m_chatType; }
    virtual void setChatType(int type) { m_chatType = type; }
    virtual int getTimeStamp() const { return m_timeStamp; }
    virtual void setTimeStamp(int time) { m_timeStamp = time; }
    /// The answer goes to the helper.
    virtual bool getUseHelper() const { return m_useHelper; }
    virtual void setUseHelper(bool use) { m_useHelper = use; }
    virtual int getHandler() const { return m_handler; }
    virtual void setHandler(int handler) { m_handler = handler; }

    const std::string& getSourceString() const { return m_sourceString; }
    const std::string& getXidStr() const { return m_xid; }
    bool equals(const PofanityData* other) const;

private:
    std::string m_sourceString;
    int m_chatType = 0;
    int m_timeStamp = 0; ///< seconds
    std::string m_xid;
    // While this is false, the answer goes to onProfanityFiltedLua.
    bool m_useHelper = false;
    // Script function that ProfanityFilterHelper calls with the answer. Values of 0 and below mean
    // none.
    int m_handler = 0;
};

/// Has offensive words masked.
class ProfanityFilter : public MessageHandleCommon, public Zentik::CSingleton<ProfanityFilter>
{
public:
    ProfanityFilter();

    // A null text or user id ends the call without any answer. The bool has no effect.
    void requestProfanityFilt(const char* text, const char* userId, bool unused, int timestamp, PofanityData* data);

    void onWebRequestSuccessed(Zentik::CWebRequestBase* request) override;
    void onWebRequestFailed(Zentik::CWebRequestBase* request) override;

    /// Script functions: (record, success, filtered text).
    Zentik::LuaEvent onProfanityFiltedLua;

private:
    // Ends a check that brought no masked text. A null record is ignored.
    void onUnchecked(PofanityData* data);
};
