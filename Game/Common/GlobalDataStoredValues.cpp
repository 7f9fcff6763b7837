#include "Game/Common/GlobalData.h"

#include "Engine/Platform/NotBuiltYet.h"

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
    NOT_BUILT_YET;
    return {};
}

void GlobalData::setLocalSnsId(const char*)
{
    NOT_BUILT_YET;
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
    NOT_BUILT_YET;
    return {};
}

void GlobalData::setAccessToken(const std::string&)
{
    NOT_BUILT_YET;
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
