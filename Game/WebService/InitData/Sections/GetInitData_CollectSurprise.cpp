/*
 * Defines the parsers for collecting surprises from machines, all marked NOT_BUILT_YET. The chance
 * parsers share one signature with a MapDropChance reference as target, and the reward parser
 * pairs a CollectReward reference with a bool.
 */
#include "Game/WebService/InitData/Sections/GetInitData_CollectSurprise.h"

#include "Engine/Platform/NotBuiltYet.h"

void GetInitData_CollectSurprise::parseCollectSurprise(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectSurprise::parseCollectMachine(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectSurprise::parseCollectSurpriseData(Zentik::IDataObject*)
{
    NOT_BUILT_YET;
}

bool GetInitData_CollectSurprise::parseOneMachineCollectConfig(Zentik::IDataObject*, int)
{
    NOT_BUILT_YET;
    return false;
}

// The caller owns the MapDropChance. The machine, animal, tree and plant variants below take the
// same type, so one map can be passed through several of them.
void GetInitData_CollectSurprise::parseMachineCollectChance(Zentik::IDataObject*, MapDropChance&)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectSurprise::parseMachineChanceMachine(Zentik::IDataObject*, MapDropChance&)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectSurprise::parseMachineChanceAnimal(Zentik::IDataObject*, MapDropChance&)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectSurprise::parseMachineChanceTree(Zentik::IDataObject*, MapDropChance&)
{
    NOT_BUILT_YET;
}

void GetInitData_CollectSurprise::parseMachineChancePlant(Zentik::IDataObject*, MapDropChance&)
{
    NOT_BUILT_YET;
}

bool GetInitData_CollectSurprise::parseMachineReward(Zentik::IDataObject*, CollectReward&)
{
    NOT_BUILT_YET;
    // A false result comes with the reward left as the caller passed it.
    return false;
}
