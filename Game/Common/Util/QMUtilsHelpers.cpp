#include "Game/Common/Util/QMUtils.h"

#include "Engine/Platform/NotBuiltYet.h"

int QMUtils::idFromRandomMap(const std::map<int, int>&)
{
    NOT_BUILT_YET;
    return 0;
}

int QMUtils::indexFromRandomVec(const std::vector<int>&)
{
    NOT_BUILT_YET;
    return 0;
}

float QMUtils::numberFromRandomTwoNum(float, float, int)
{
    NOT_BUILT_YET;
    return 0;
}

int QMUtils::getMilliCount()
{
    NOT_BUILT_YET;
    return 0;
}

int QMUtils::getMilliSpan(int)
{
    NOT_BUILT_YET;
    return 0;
}

int QMUtils::getSecondsFromGMT()
{
    NOT_BUILT_YET;
    return 0;
}

std::string QMUtils::getDeviceTimeZone()
{
    NOT_BUILT_YET;
    return {};
}

std::string QMUtils::joinString(engine::Array*, const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

void QMUtils::appendString(engine::String*, const std::string&)
{
    NOT_BUILT_YET;
}

void QMUtils::removeStringFromArray(engine::Array*, const std::string&)
{
    NOT_BUILT_YET;
}

int QMUtils::getIndexOfObject(engine::Array*, engine::String*)
{
    NOT_BUILT_YET;
    return 0;
}

bool QMUtils::isNumber(const std::string&)
{
    NOT_BUILT_YET;
    return false;
}

void QMUtils::copyDictionaryElements(engine::Dictionary*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

void QMUtils::addObjectsToDictionary(engine::Dictionary*, engine::Dictionary*)
{
    NOT_BUILT_YET;
}

std::string QMUtils::censorString(const std::string&)
{
    NOT_BUILT_YET;
    return {};
}

int QMUtils::zIndexAtGridPoint(const MapPosition&)
{
    NOT_BUILT_YET;
    return 0;
}

engine::Point QMUtils::getPointFromString(engine::String*)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point QMUtils::getScaledPointFromString(engine::String*)
{
    NOT_BUILT_YET;
    return {};
}

bool QMUtils::isIdValidForPollination(int, StoreData*)
{
    NOT_BUILT_YET;
    return false;
}

std::string QMUtils::getDaysOrHoursString(StoreData*, bool)
{
    NOT_BUILT_YET;
    return {};
}
