/*
 * Holds the download and loading half of IncrementUpdatable, marked NOT_BUILT_YET; the results are
 * an empty string, a null object and false.
 */
#include "Game/WebService/Configuration/IncrementUpdatable.h"

#include "Engine/Platform/NotBuiltYet.h"

std::string IncrementUpdatable::getDownloadName(const std::string&, bool)
{
    NOT_BUILT_YET;
    return {};
}

void IncrementUpdatable::addDownloadRes(Zentik::CResourceDownloadCollection*, const std::string&, bool, bool)
{
    NOT_BUILT_YET;
}

// The reader pointer and the second string are non-const references, so the signature lets them
// carry results out besides the returned object. Initialise both before the call, since a null
// result comes with neither assigned.
Zentik::IDataObject* IncrementUpdatable::loadConfig(const std::string&, bool, Zentik::IDataReader*&, std::string&, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool IncrementUpdatable::loadPMConfigs(std::string&)
{
    NOT_BUILT_YET;
    return false;
}
