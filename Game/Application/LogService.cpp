/*
 * Takes connection events, messages and timed calls, and runs the NOT_BUILT_YET marker for each
 * without keeping anything.
 */
#pragma clang diagnostic ignored "-Wunused-private-field" // until it is built
#include "Game/Application/LogService.h"

#include "Engine/Platform/NotBuiltYet.h"

LogService* LogService::getInstance()
{
    NOT_BUILT_YET;
    // Callers must check for null before they use a member through it.
    return nullptr;
}

LogService::~LogService()
{
    NOT_BUILT_YET;
}

void LogService::initSocketService()
{
    NOT_BUILT_YET;
}

void LogService::onConnected()
{
    NOT_BUILT_YET;
}

void LogService::onConnectError()
{
    NOT_BUILT_YET;
}

void LogService::onClose()
{
    NOT_BUILT_YET;
}

void LogService::onReceiveMsg(const std::string&)
{
    NOT_BUILT_YET;
}

// Taken by value: the function object is released on return without being called.
void LogService::pushCallBack(std::function<void()>)
{
    NOT_BUILT_YET;
}

void LogService::mainThreadLoop(float)
{
    NOT_BUILT_YET;
}

void LogService::scheduleSend()
{
    NOT_BUILT_YET;
}

void LogService::unscheduleSend()
{
    NOT_BUILT_YET;
}

void LogService::sendMsg(float)
{
    NOT_BUILT_YET;
}

// The argument type picks the overload. Between these two, nullptr chooses this one, while a plain
// 0 fits both equally and won't compile.
void LogService::sendMsg(const char*)
{
    NOT_BUILT_YET;
}

void LogService::ping(float)
{
    NOT_BUILT_YET;
}

void LogService::measure(const std::string&, int)
{
    NOT_BUILT_YET;
}
