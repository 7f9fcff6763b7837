/*
 * Holds the section parsers of GetInitDataBase, apart from its constructor, internalProcess and
 * parseFeatures. Each takes one data object, returns nothing and is marked NOT_BUILT_YET. With no
 * result to check, a caller can't tell from the call whether a section was read.
 */
#include "Game/WebService/InitData/GetInitDataBase.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitDataBase::parseUserInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseSFUnlockStroiesData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

// Expansion stories and their skip data are separate parsers, each handed its own data object.
void GetInitDataBase::parseExpandStoryData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseExpandStorySkipData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseCollectHistory(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseNotificationSettings(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseLevelRewardingLevel(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseRatingInfo(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseUpdatingGift(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseGearToken(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseContructionActPanel(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::otherInit(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitDataBase::parseGiftMap(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
