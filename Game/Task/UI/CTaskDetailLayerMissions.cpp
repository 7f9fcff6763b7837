/*
 * Defines the part of CTaskDetailLayer that deals with timed missions and their remaining time.
 */
#include "Game/Task/UI/CTaskDetailLayer.h"

#include "Engine/Platform/NotBuiltYet.h"
#include "Game/Task/RemainTime.h"

// RemainTime is passed by value, so its full definition has to be included here.
void CTaskDetailLayer::updateRemainTime(RemainTime)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::setupForTLMission(TaskData*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::parseTLTask()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::updateTLTaskView()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::updateRewardIcon(int)
{
    NOT_BUILT_YET;
}

// Zero is the only result, for any argument.
int CTaskDetailLayer::getSpecialRewardIconID(int)
{
    NOT_BUILT_YET;
    return 0;
}

void CTaskDetailLayer::initTimeNode(engine::Node*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::initRemainTime(RemainTime)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::createTimeMachineTimeLabel(TaskData*)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::startCounting()
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::stopCounting()
{
    NOT_BUILT_YET;
}

// The float gives it the shape of a scheduled callback in cocos2d-x, where it is the elapsed time.
void CTaskDetailLayer::updateTimeMachineTimeLabel(float)
{
    NOT_BUILT_YET;
}

void CTaskDetailLayer::caculateRemainTime()
{
    NOT_BUILT_YET;
}
