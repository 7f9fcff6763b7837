#include "Game/Common/GlobalData.h"

#include "Engine/Files/UserDefaults.h"
#include "Engine/Platform/NotBuiltYet.h"

namespace
{
void store(const char* key, const std::string& text)
{
    engine::UserDefaults::instance()->setString(key, text);
    engine::UserDefaults::instance()->flush();
}
}

bool GlobalData::getHaveEnterNeighbour() const
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::setHaveEnterNeighbour(bool)
{
    NOT_BUILT_YET;
}

std::string GlobalData::getLocalSnsId() const
{
    return engine::UserDefaults::instance()->getString("MEADOWRUN_SNSID_FOR_DEVICEID");
}

void GlobalData::setLocalSnsId(const char* id)
{
    store("MEADOWRUN_SNSID_FOR_DEVICEID", id ? id : "");
}

int GlobalData::getRatingShowTimes() const
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::setRatingShowTimes(int)
{
    NOT_BUILT_YET;
}

int GlobalData::getFirstRatingShow() const
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::setFirstRatingShow(int)
{
    NOT_BUILT_YET;
}

std::string GlobalData::getAccessToken() const
{
    return m_accessToken.empty() ? engine::UserDefaults::instance()->getString("MEADOWRUN_ACCOUNT_ACCESS_TOKEN")
                                 : m_accessToken;
}

void GlobalData::setAccessToken(const std::string& token)
{
    m_accessToken = token;
    store("MEADOWRUN_ACCOUNT_ACCESS_TOKEN", token);
}

int GlobalData::getUserIntData(const char*, int) const
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::setUserIntData(const char*, int)
{
    NOT_BUILT_YET;
}

bool GlobalData::getHaveHelpedNeighbor() const
{
    NOT_BUILT_YET;
    return false;
}

void GlobalData::setHaveHelpedNeighbor(bool)
{
    NOT_BUILT_YET;
}

std::string GlobalData::getUpdateIntroductionVersion() const
{
    NOT_BUILT_YET;
    return {};
}

void GlobalData::setUpdateIntroductionVersion(const char*)
{
    NOT_BUILT_YET;
}

int GlobalData::getMainFarmHalloweenThemeFlag() const
{
    NOT_BUILT_YET;
    return 0;
}

void GlobalData::setMainFarmHalloweenThemeFlag(int)
{
    NOT_BUILT_YET;
}

bool GlobalData::isMainFarmHalloweenThemeOn() const
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::isPopConfirmHalloween() const
{
    NOT_BUILT_YET;
    return false;
}

bool GlobalData::updateMainFarmHalloweenThemeStatus()
{
    NOT_BUILT_YET;
    return false;
}
