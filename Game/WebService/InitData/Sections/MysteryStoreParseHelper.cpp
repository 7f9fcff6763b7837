/*
 * Supplies GetInitData_MysteryStore, which inherits from this class, with methods for setting,
 * data, history and configuration. All four return false, and the CMysteryStoreConfig passed by
 * reference keeps the values its caller gave it.
 */
#include "Game/WebService/InitData/Sections/MysteryStoreParseHelper.h"

#include "Engine/Platform/NotBuiltYet.h"

bool MysteryStoreParseHelper::parseMysterySetting(const std::string&, Zentik::IDataObject*, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool MysteryStoreParseHelper::parseMysteryData(const std::string&, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool MysteryStoreParseHelper::parseMysteryHistory(const std::string&, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool MysteryStoreParseHelper::parseMysteryConfig(Zentik::IDataObject*, CMysteryStoreConfig&)
{
    NOT_BUILT_YET;
    return false;
}
