/*
 * Defines GetVersionData's constructor, its process entry point and one parser for each part of
 * the version data, with the NOT_BUILT_YET marker in every body. The parsers return nothing, so a
 * caller learns nothing from the call itself about whether a part was present.
 */
#include "Game/WebService/Configuration/GetVersionData.h"

#include "Engine/Platform/NotBuiltYet.h"

GetVersionData::GetVersionData(bool)
{
    NOT_BUILT_YET;
}

void GetVersionData::process(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetVersionData::parseUpdatingGiftVersion(Zentik::IDataObject*, const std::string&)
{
    NOT_BUILT_YET;
}

void GetVersionData::parseConfigVersion(Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetVersionData::parseLanguage(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetVersionData::parseLogConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetVersionData::parseHttpConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetVersionData::parseResourceServerConfig(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}
