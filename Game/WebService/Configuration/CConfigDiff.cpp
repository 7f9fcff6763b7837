/*
 * Gives the members of CConfigDiff bodies that run the NOT_BUILT_YET marker, with false from the
 * parsers and the update checks. The dictionary, the vector of diffs and the set of names are left
 * as the caller passed them.
 */
#include "Game/WebService/Configuration/CConfigDiff.h"

#include "Engine/Platform/NotBuiltYet.h"

void CConfigDiff::merge(engine::Dictionary*, int, Zentik::IDataObject*, IConfigDiffCallback*)
{
    NOT_BUILT_YET;
}

// False comes with an untouched vector, so diffs from an earlier call may still be in it; a caller
// should go by the result and not by the size.
bool CConfigDiff::parse(std::vector<CConfigDiff>&, int, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool CConfigDiff::parseOneDiff(CConfigDiff&, Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

// Both merge methods are const: the diff itself stays unchanged, and results can leave only
// through the arguments.
void CConfigDiff::mergeTo(engine::Dictionary*, IConfigDiffCallback*, std::set<std::string>&) const
{
    NOT_BUILT_YET;
}

void CConfigDiff::internalMergeTo(engine::Dictionary*, IConfigDiffCallback*, Zentik::IDataObject*,
                                  std::set<std::string>&) const
{
    NOT_BUILT_YET;
}

void CConfigDiff::addConifgVersionParams(CWebService*, bool)
{
    NOT_BUILT_YET;
}

bool CConfigDiff::checkConfigUpdate(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
    return false;
}

bool CConfigDiff::isConfigUpdated()
{
    NOT_BUILT_YET;
    return false;
}

bool CConfigDiff::isStoreNeedUpdate()
{
    NOT_BUILT_YET;
    return false;
}

bool CConfigDiff::isStoryNeedUpdate()
{
    NOT_BUILT_YET;
    return false;
}
