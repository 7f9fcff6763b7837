/*
 * Keeps small player and app values for GlobalData in two places: on the device through
 * engine::UserDefaults, and on the server through ServerStoredData. The store helpers write one
 * device value and flush it at once. Device keys are fixed, or are built from the app's major
 * version or the player's display id. The Halloween theme flag is a number on the server that the
 * last methods weigh against the player's level and the farm on screen, so the player data must be
 * there before they are called.
 */
#include "Game/Common/GlobalData.h"

#include "Engine/Files/UserDefaults.h"
#include "Framework/Context/CAppContext.h"
#include "Game/Common/PlayerData.h"
#include "Game/Common/ServerStoredData.h"
#include "Game/Farm/Scene/OnScreen.h"
#include "Game/Session/Application/GameApplication.h"

namespace
{
constexpr char snsIdKey[] = "MEADOWRUN_SNSID_FOR_DEVICEID";
constexpr char ratingShowTimesKey[] = "MEADOWRUN_RATING_SHOW_TIMES";
constexpr char firstRatingShowKey[] = "MEADOWRUN_FIRST_RATING_SHOW";
constexpr char accessTokenKey[] = "MEADOWRUN_ACCOUNT_ACCESS_TOKEN";
constexpr char haveHelpedKey[] = "MEADOWRUN_HAVE_HELPED_NEIGHBOUR";
constexpr char introductionKey[] = "MEADOWRUN_UPDATE_INTRO_VERSION";
constexpr char halloweenKey[] = "main_farm_halloween_theme";

constexpr int halloweenLevel = 6;

engine::UserDefaults& onDevice()
{
    return *engine::UserDefaults::instance();
}

ServerStoredData& onServer()
{
    return *ServerStoredData::instance();
}

void store(const char* key, const std::string& text)
{
    onDevice().setString(key, text);
    onDevice().flush();
}

void store(const char* key, int number)
{
    onDevice().setInt(key, number);
    onDevice().flush();
}

/// Each major version tells of visits anew.
std::string haveEnterNeighbourKey()
{
    return "MEADOWRUN_HAVE_ENTER_NEIGHBOUR_" + getApp()->getAppContext()->getAppMajorVersion();
}

std::string keyOfPlayer(const char* name)
{
    // The display id comes first, so players who share a device keep separate values. A null name
    // counts as empty and gives just the id and the underscore.
    return GlobalData::instance()->getPlayerData()->getDisplayId() + "_" + (name ? name : "");
}
}

// On the device

bool GlobalData::getHaveEnterNeighbour() const
{
    return onDevice().getBool(haveEnterNeighbourKey().c_str());
}

void GlobalData::setHaveEnterNeighbour(bool entered)
{
    onDevice().setBool(haveEnterNeighbourKey().c_str(), entered);
    onDevice().flush();
}

std::string GlobalData::getLocalSnsId() const
{
    return onDevice().getString(snsIdKey);
}

void GlobalData::setLocalSnsId(const char* id)
{
    // Null leaves the stored id as it is, while an empty string replaces it.
    if (id)
        store(snsIdKey, id);
}

int GlobalData::getRatingShowTimes() const
{
    return onDevice().getInt(ratingShowTimesKey);
}

void GlobalData::setRatingShowTimes(int times)
{
    store(ratingShowTimesKey, times);
}

int GlobalData::getFirstRatingShow() const
{
    return onDevice().getInt(firstRatingShowKey);
}

void GlobalData::setFirstRatingShow(int time)
{
    store(firstRatingShowKey, time);
}

std::string GlobalData::getAccessToken() const
{
    // The copy in memory wins; the device is read only while that copy is empty, as after a start.
    return m_accessToken.empty() ? onDevice().getString(accessTokenKey) : m_accessToken;
}

void GlobalData::setAccessToken(const std::string& token)
{
    // Both copies change together. If only the member were emptied, the getter would fall back to
    // the older token on the device.
    m_accessToken = token;
    store(accessTokenKey, token);
}

int GlobalData::getUserIntData(const char* name, int fallback) const
{
    return onDevice().getInt(keyOfPlayer(name).c_str(), fallback);
}

void GlobalData::setUserIntData(const char* name, int value)
{
    onDevice().setInt(keyOfPlayer(name).c_str(), value);
}

// On the server

bool GlobalData::getHaveHelpedNeighbor() const
{
    return onServer().getBoolAndCheckLocal(haveHelpedKey);
}

void GlobalData::setHaveHelpedNeighbor(bool helped)
{
    onServer().setBoolForKey(haveHelpedKey, helped);
}

std::string GlobalData::getUpdateIntroductionVersion() const
{
    return onServer().getStringAndCheckLocal(introductionKey);
}

void GlobalData::setUpdateIntroductionVersion(const char* version)
{
    if (version)
        onServer().setStringForKey(introductionKey, version);
}

int GlobalData::getMainFarmHalloweenThemeFlag() const
{
    return onServer().getIntegerForKey(halloweenKey, 0);
}

void GlobalData::setMainFarmHalloweenThemeFlag(int flag)
{
    onServer().setIntegerForKey(halloweenKey, flag);
}

bool GlobalData::isMainFarmHalloweenThemeOn() const
{
    return m_playerData->getLevel() >= halloweenLevel && getMainFarmHalloweenThemeFlag() > 0;
}

bool GlobalData::isPopConfirmHalloween() const
{
    // Only a flag of exactly 2 will do, whereas isMainFarmHalloweenThemeOn takes anything above 0.
    return isOnHomeFarm() && getHalloweenThemeEnabled() && getMainFarmHalloweenThemeFlag() == 2;
}

// Moves the flag on by one step per call: 0 becomes 1 and 1 becomes 2, both with the result true.
// At 2 it stays and the result is false; above 2 it stays and the result is true.
bool GlobalData::updateMainFarmHalloweenThemeStatus()
{
    if (!isOnHomeFarm() || m_playerData->getLevel() < halloweenLevel)
        return false;
    const int flag = getMainFarmHalloweenThemeFlag();
    if (flag != 0 && flag != 1)
        return flag > 2;
    // Without isMyFarm the result is still true, but nothing is written.
    if (isMyFarm())
        setMainFarmHalloweenThemeFlag(flag + 1);
    return true;
}
