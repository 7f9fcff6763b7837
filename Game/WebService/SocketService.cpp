/*
 * Gives the program one shared SocketService and defines its calls for connecting and sending
 * beside the callbacks for connection events and messages.
 */
#include "Game/WebService/SocketService.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

SocketService* SocketService::getInstance()
{
    // The static is set up by the first call, once even when several threads arrive together.
    static Zentik::Lasting<SocketService> one;
    return one.get();
}

SocketService::~SocketService() = default;

void SocketService::initTcpClient(const char*, unsigned int)
{
    NOT_BUILT_YET;
}

void SocketService::send(const char*)
{
    NOT_BUILT_YET;
}

void SocketService::onConnected()
{
    NOT_BUILT_YET;
}

void SocketService::onConnectError()
{
    NOT_BUILT_YET;
}

void SocketService::onClose()
{
    NOT_BUILT_YET;
}

void SocketService::onReceiveMsg(const char*)
{
    NOT_BUILT_YET;
}
