#pragma once

#include "Engine/Base/Object.h"

#include <string>

namespace engine
{
class Dictionary;
class String;
}
namespace Zentik
{
class IDataObject;
}

/// Small settings and marks that the server keeps for the player, so that they follow to another device. What is set
/// here counts at once and goes to the server with the next actions.
class ServerStoredData
{
public:
    static ServerStoredData* instance();

    ServerStoredData();
    ~ServerStoredData();
    ServerStoredData(const ServerStoredData&) = delete;
    ServerStoredData& operator=(const ServerStoredData&) = delete;

    /// Replaces everything with what the server has.
    void parseData(Zentik::IDataObject* data);
    /// For another player, of whom the server may know nothing yet.
    void forget();

    bool hasKey(const char* key) const;
    bool getBoolForKey(const char* key, bool fallback) const;
    int getIntegerForKey(const char* key, int fallback) const;
    float getFloatForKey(const char* key, float fallback) const;
    double getDoubleForKey(const char* key, double fallback) const;
    std::string getStringForKey(const char* key, const std::string& fallback) const;

    void setBoolForKey(const char* key, bool value);
    void setIntegerForKey(const char* key, int value);
    void setFloatForKey(const char* key, float value);
    void setDoubleForKey(const char* key, double value);
    void setStringForKey(const char* key, const std::string& value);

    /// For what was once kept on the device only: a value found there moves to the server.
    bool getBoolAndCheckLocal(const char* key, bool fallback = false);
    std::string getStringAndCheckLocal(const char* key);

private:
    /// Null for none.
    engine::String* valueOf(const char* key) const;
    void internalsetKey(const char* key, engine::String* value);
    void saveInfo(const char* key, engine::String* value);

    engine::Ref<engine::Dictionary> m_values;
};
