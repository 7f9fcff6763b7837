/*
 * Keeps the service name a subclass passes in. The three setters give false and leave their
 * strings empty, which is what the getters then return.
 */
#include "Game/Chat/MessageHandleCommon.h"
#include "Engine/Platform/NotBuiltYet.h"

MessageHandleCommon::MessageHandleCommon(const char* serviceName) : m_serviceName(serviceName) {}

bool MessageHandleCommon::setServiceURI(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool MessageHandleCommon::setAppId(const char*)
{
    NOT_BUILT_YET;
    return false;
}

bool MessageHandleCommon::setSecretKey(const char*)
{
    NOT_BUILT_YET;
    return false;
}

const std::string& MessageHandleCommon::getPostAddress()
{
    NOT_BUILT_YET;
    // Static because a reference is returned and must outlive the call.
    static std::string none;
    return none;
}

void MessageHandleCommon::setPostAddress(const char*)
{
    NOT_BUILT_YET;
}

void MessageHandleCommon::request(const char*, const char*, int, engine::Object*)
{
    NOT_BUILT_YET;
}
