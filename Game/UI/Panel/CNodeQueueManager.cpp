#include "Game/UI/Panel/CNodeQueueManager.h"

#include "Engine/Platform/NotBuiltYet.h"

void CNodeQueueManager::pushNodeToQueue(engine::Node*, int, int, bool, bool)
{
    NOT_BUILT_YET;
}

bool CNodeQueueManager::popNodeFromQueue(bool)
{
    NOT_BUILT_YET;
    return false;
}

void CNodeQueueManager::removeNodeByTag(int)
{
    NOT_BUILT_YET;
}

void CNodeQueueManager::clearQueue()
{
    NOT_BUILT_YET;
}

void CNodeQueueManager::startScheduleCheck()
{
    NOT_BUILT_YET;
}

void CNodeQueueManager::stopScheduleCheck()
{
    NOT_BUILT_YET;
}

void CNodeQueueManager::checkNodeQueue(float)
{
    NOT_BUILT_YET;
}

bool CNodeQueueManager::isNodeQueueTop(engine::Node*) const
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* CNodeQueueManager::getDisplayNodeScene() const
{
    NOT_BUILT_YET;
    return nullptr;
}

void CNodeQueueManager::checkRemoveMaskLayer(engine::Node*)
{
    NOT_BUILT_YET;
}

void CNodeQueueManager::showSNSConnectingLayer()
{
    NOT_BUILT_YET;
}

void CNodeQueueManager::hideFacebookConnectingLayerCloseButton()
{
    NOT_BUILT_YET;
}

void CNodeQueueManager::closeFacebookConnectingLayer()
{
    NOT_BUILT_YET;
}
