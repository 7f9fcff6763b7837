/*
 * Keeps a player's settings as texts by key and sends each change to the server. Getters turn the
 * text into the wanted type or return the fallback. Setters turn a value into text and pass
 * through internalsetKey, which updates m_values and then saves a setClientInfo action. parseData
 * refills the table from server data and applies settings afterwards; forget only empties it.
 */
#include "Game/Common/ServerStoredData.h"

#include "Engine/Base/Dictionary.h"
#include "Engine/Base/Values.h"
#include "Engine/Files/UserDefaults.h"
#include "Engine/Script/ScriptClass.h"
#include "Framework/Audio/CAudioService.h"
#include "Framework/Scripting/CFeatureManager.h"
#include "Framework/Serialize/DataRange.h"
#include "Game/Common/ConfigData.h"
#include "Game/Common/GlobalData.h"
#include "Game/Common/OnPlayerChange.h"
#include "Game/Session/Application/GameApplication.h"
#include "Game/Session/GameState/ActionParameters.h"
#include "Library/Util/CStringHelper.h"
#include "Library/Util/Lasting.h"

using engine::String;
using Zentik::CStringHelper;

ServerStoredData::ServerStoredData() : m_values(engine::Dictionary::create()) {}

ServerStoredData::~ServerStoredData() = default;

ServerStoredData* ServerStoredData::instance()
{
    static Zentik::Lasting<ServerStoredData> one;
    return one.get();
}

void ServerStoredData::parseData(Zentik::IDataObject* data)
{
    // Missing data leaves the present values untouched; only real data clears them.
    if (!data)
        return;
    m_values->removeAll();
    for (const auto [key, value] : Zentik::DataMembers(data))
        m_values->setObject(CStringHelper::getCString(value->getString()), key);

    // Follows the fill, because the download alert is read from the new values; without its key it
    // is on.
    getApp()->getAudioService()->loadConfig();
    const GlobalData& game = *GlobalData::instance();
    getApp()->getFeatureManager()->setFastSwitch(game.getFastSwitch());
    game.getConfigData()->setWillAlertOnNonWifiDownload(getBoolForKey("Setting_alert_on_mobile_download", true));
}

void ServerStoredData::forget()
{
    m_values->removeAll();
}

bool ServerStoredData::hasKey(const char* key) const
{
    return valueOf(key);
}

String* ServerStoredData::valueOf(const char* key) const
{
    // The cast is unchecked, so everything put into m_values must be a String.
    return static_cast<String*>(m_values->objectForKey(key));
}

bool ServerStoredData::getBoolForKey(const char* key, bool fallback) const
{
    const String* const value = valueOf(key);
    // The fallback serves only for a missing key: a stored "0" wins over a fallback of true.
    return value ? value->toBool() : fallback;
}

int ServerStoredData::getIntegerForKey(const char* key, int fallback) const
{
    const String* const value = valueOf(key);
    return value ? value->toInt() : fallback;
}

float ServerStoredData::getFloatForKey(const char* key, float fallback) const
{
    const String* const value = valueOf(key);
    return value ? value->toFloat() : fallback;
}

double ServerStoredData::getDoubleForKey(const char* key, double fallback) const
{
    const String* const value = valueOf(key);
    return value ? value->toDouble() : fallback;
}

std::string ServerStoredData::getStringForKey(const char* key, const std::string& fallback) const
{
    const String* const value = valueOf(key);
    return value ? value->text() : fallback;
}

void ServerStoredData::setBoolForKey(const char* key, bool value)
{
    internalsetKey(key, String::create(value ? "1" : "0"));
}

void ServerStoredData::setIntegerForKey(const char* key, int value)
{
    internalsetKey(key, CStringHelper::getCStringFromInt(value));
}

void ServerStoredData::setFloatForKey(const char* key, float value)
{
    internalsetKey(key, CStringHelper::getCStringFromDouble(value));
}

void ServerStoredData::setDoubleForKey(const char* key, double value)
{
    internalsetKey(key, CStringHelper::getCStringFromDouble(value));
}

void ServerStoredData::setStringForKey(const char* key, const std::string& value)
{
    internalsetKey(key, String::create(value));
}

bool ServerStoredData::getBoolAndCheckLocal(const char* key, bool fallback)
{
    // A key known here decides, even if its value is false and the device says true.
    if (hasKey(key))
        return getBoolForKey(key, fallback);
    engine::UserDefaults& device = *engine::UserDefaults::instance();
    // Only a true is moved. Otherwise the device is read again with the fallback, and nothing is
    // stored: with no key on either side and a fallback of true, the answer is true, yet hasKey
    // stays false.
    if (!device.getBool(key))
        return device.getBool(key, fallback);
    // From now on hasKey finds the key, so later calls no longer ask the device.
    setBoolForKey(key, true);
    return true;
}

std::string ServerStoredData::getStringAndCheckLocal(const char* key)
{
    // Unlike in the bool version, an empty text here counts as missing and lets the device answer.
    const std::string kept = getStringForKey(key, "");
    if (!kept.empty())
        return kept;
    const std::string local = engine::UserDefaults::instance()->getString(key);
    // An empty text isn't moved, so a player without one causes no action.
    if (!local.empty())
        setStringForKey(key, local);
    return local;
}

void ServerStoredData::internalsetKey(const char* key, String* value)
{
    // Without a key or a text nothing is stored or sent.
    if (!key || !value)
        return;
    // There is no comparison with the old value: setting the same one again saves another action.
    m_values->setObject(value, key);
    saveInfo(key, value);
}

void ServerStoredData::saveInfo(const char* key, String* value)
{
    // Holds just the changed pair, not the whole table.
    engine::Dictionary* const parameters = engine::Dictionary::create();
    parameters->setObject(value, key);
    saveFarmAction("setClientInfo", parameters);
}

// A function pointer carries no default arguments, so the false for getBoolAndCheckLocal is
// repeated here.
static const auto binding = engine::ScriptClass<ServerStoredData>("Game", "ServerStoredData")
                                .function("instance", &ServerStoredData::instance)
                                .method("hasKey", &ServerStoredData::hasKey)
                                .method("getBoolForKey", &ServerStoredData::getBoolForKey)
                                .method("getIntegerForKey", &ServerStoredData::getIntegerForKey)
                                .method("getFloatForKey", &ServerStoredData::getFloatForKey)
                                .method("getDoubleForKey", &ServerStoredData::getDoubleForKey)
                                .method("getStringForKey", &ServerStoredData::getStringForKey)
                                .method("setBoolForKey", &ServerStoredData::setBoolForKey)
                                .method("setIntegerForKey", &ServerStoredData::setIntegerForKey)
                                .method("setFloatForKey", &ServerStoredData::setFloatForKey)
                                .method("setDoubleForKey", &ServerStoredData::setDoubleForKey)
                                .method("setStringForKey", &ServerStoredData::setStringForKey)
                                .method("getBoolAndCheckLocal", &ServerStoredData::getBoolAndCheckLocal, false)
                                .method("getStringAndCheckLocal", &ServerStoredData::getStringAndCheckLocal);

// Empties the table at a change of player, so the next one doesn't read the former one's values.
// The instance is looked up when the callback runs.
static const OnPlayerChange forgetValues([] { ServerStoredData::instance()->forget(); });
