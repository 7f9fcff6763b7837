#include "Game/Common/ServerStoredData.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"
#include "Library/Util/Lasting.h"

ServerStoredData::ServerStoredData() : m_values(engine::Dictionary::create()) {}

ServerStoredData::~ServerStoredData() = default;

ServerStoredData* ServerStoredData::instance()
{
    static Zentik::Lasting<ServerStoredData> one;
    return one.get();
}

void ServerStoredData::parseData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool ServerStoredData::hasKey(const char*) const
{
    NOT_BUILT_YET;
    return false;
}

bool ServerStoredData::getBoolForKey(const char*, bool fallback) const
{
    NOT_BUILT_YET;
    return fallback;
}

int ServerStoredData::getIntegerForKey(const char*, int fallback) const
{
    NOT_BUILT_YET;
    return fallback;
}

float ServerStoredData::getFloatForKey(const char*, float fallback) const
{
    NOT_BUILT_YET;
    return fallback;
}

double ServerStoredData::getDoubleForKey(const char*, double fallback) const
{
    NOT_BUILT_YET;
    return fallback;
}

std::string ServerStoredData::getStringForKey(const char*, const std::string& fallback) const
{
    NOT_BUILT_YET;
    return fallback;
}

void ServerStoredData::setBoolForKey(const char*, bool)
{
    NOT_BUILT_YET;
}

void ServerStoredData::setIntegerForKey(const char*, int)
{
    NOT_BUILT_YET;
}

void ServerStoredData::setFloatForKey(const char*, float)
{
    NOT_BUILT_YET;
}

void ServerStoredData::setDoubleForKey(const char*, double)
{
    NOT_BUILT_YET;
}

void ServerStoredData::setStringForKey(const char*, const std::string&)
{
    NOT_BUILT_YET;
}

bool ServerStoredData::getBoolAndCheckLocal(const char*, bool)
{
    NOT_BUILT_YET;
    return false;
}

std::string ServerStoredData::getStringAndCheckLocal(const char*)
{
    NOT_BUILT_YET;
    return {};
}

void ServerStoredData::internalsetKey(const char*, engine::String*)
{
    NOT_BUILT_YET;
}

void ServerStoredData::saveInfo(const char*, engine::String*)
{
    NOT_BUILT_YET;
}
