/*
 * Defines the wheel's requests, each as a constructor paired with a process() for the answer, and
 * one free function that parses shared wheel data. The bodies consist of the NOT_BUILT_YET marker
 * and read none of their arguments.
 */
#include "Game/FortuneWheel/FortuneWheelRequests.h"

#include "Engine/Platform/NotBuiltYet.h"

// Returns false for any data object, null included, as it never looks at it.
bool parseShareWheelData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

RequestRefreshWheel::RequestRefreshWheel()
{
    NOT_BUILT_YET;
}

void RequestRefreshWheel::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// All four texts have the same type, so the compiler can't catch a wrong order at the call.
RequestLuckyWheelShare::RequestLuckyWheelShare(const std::string&, const std::string&, const std::string&,
                                               const std::string&)
{
    NOT_BUILT_YET;
}

void RequestLuckyWheelShare::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

RequestLuckyWheelRemoveShare::RequestLuckyWheelRemoveShare(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void RequestLuckyWheelRemoveShare::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

RequestLuckyWheelBuyShare::RequestLuckyWheelBuyShare(const std::string&, const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void RequestLuckyWheelBuyShare::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

RequestLuckyWheelGetShareReward::RequestLuckyWheelGetShareReward(const std::string&, const std::string&)
{
    NOT_BUILT_YET;
}

void RequestLuckyWheelGetShareReward::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

RequestLuckyWheelShareData::RequestLuckyWheelShareData(const std::string&)
{
    NOT_BUILT_YET;
}

void RequestLuckyWheelShareData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
