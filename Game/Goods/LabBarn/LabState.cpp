/*
 * Gathers the skill lab's state from one of three sources, depending on whose farm shows: the
 * skill manager, the neighbour's record, or the scripts for contest and strangers' farms. The
 * scripts give the classes as text, which is parsed and sorted here. A missing neighbour leaves
 * every field alone, while the script path clears the classes and barn level before asking.
 */
#include "Game/Goods/LabBarn/LabState.h"

#include "Game/Common/GlobalData.h"
#include "Game/Common/Scripting/CLuaHelper.h"
#include "Game/Common/Util/GameUtil.h"
#include "Game/Players/Neighbours/CNeighborList.h"
#include "Game/Players/Neighbours/NeighborData.h"
#include "Game/Progress/Skills/SkillManager.h"

#include <algorithm>
#include <cstdlib>

namespace
{
/// "2,1,3"
std::vector<int> readClasses(const std::string& text)
{
    std::vector<int> classes;
    // Empty parts are skipped, so "2,,1" gives {1, 2} and no stray 0.
    for (const std::string& part : GameUtil::split(text, ','))
        if (!part.empty())
            classes.push_back(std::atoi(part.c_str()));
    std::sort(classes.begin(), classes.end());
    return classes;
}
}

void LabState::read(bool withBarn)
{
    const GlobalData& game = *GlobalData::instance();
    if (game.isMyFarm())
    {
        isUnlocked = SkillManager::sharedInstance()->isLabUnlock();
        skillClasses = SkillManager::sharedInstance()->getClassRecord();
        return;
    }
    if (game.isNeighbor())
    {
        NeighborData* const neighbour = CNeighborList::sharedNeighborList()->neighbor();
        if (!neighbour)
            return;
        isUnlocked = neighbour->getLabUnLock();
        skillClasses = neighbour->getClassRecord();
        barnLevel = neighbour->getLabBarnLevel();
        return;
    }

    skillClasses.clear();
    barnLevel = 0;
    CLuaHelper::Values status;
    const bool isContest = game.isFCVisit;
    // A contest farm tells its barn level in a separate call, so it is never asked for a third
    // value.
    const int count = !isContest && withBarn ? 3 : 2;
    const bool isKnown =
        isContest
            ? CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "getFCLabStatusData", status, count)
            : CLuaHelper::executeGlobalFunction("market/controller.lua", "getEMartStrangerLabStatus", status, count);
    if (isKnown)
    {
        isUnlocked = CLuaHelper::getBoolValue(status[0]);
        skillClasses = readClasses(CLuaHelper::getStringValue(status[1]));
    }
    CLuaHelper::Values level;
    // status[2] was asked for only under these conditions, so they must keep matching those of
    // count.
    if (!isContest && isKnown && withBarn)
        barnLevel = CLuaHelper::getIntValue(status[2]);
    else if (isContest && withBarn &&
             CLuaHelper::executeGlobalFunction("farm_contest/launcher.lua", "getFCLabBarnLevel", level, 1))
        barnLevel = CLuaHelper::getIntValue(level.front());
}
