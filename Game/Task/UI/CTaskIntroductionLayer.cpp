/*
 * Defines the introduction panel's methods. The flag for an introduction waiting in the queue is
 * static and shared by all instances; it is read and set by the inline accessors in the header,
 * and no body here touches it.
 */
#include "Game/Task/UI/CTaskIntroductionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null is the only result, so test it before setupTask.
CTaskIntroductionLayer* CTaskIntroductionLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CTaskIntroductionLayer::CTaskIntroductionLayer()
{
    NOT_BUILT_YET;
}

CTaskIntroductionLayer::~CTaskIntroductionLayer() = default;

bool CTaskIntroductionLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CTaskIntroductionLayer::setupTask(StoryData*)
{
    NOT_BUILT_YET;
}

// With two overloads, taking the address of setupTask needs a cast to say which one is meant.
void CTaskIntroductionLayer::setupTask(const std::string&)
{
    NOT_BUILT_YET;
}

// Static, so it can be asked without a panel; false is the only answer.
bool CTaskIntroductionLayer::hasShowed(StoryData*)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskIntroductionLayer::setShowInQueue(bool)
{
    NOT_BUILT_YET;
}

void CTaskIntroductionLayer::setShowTaskDetailLayer(bool)
{
    NOT_BUILT_YET;
}

void CTaskIntroductionLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CTaskIntroductionLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CTaskIntroductionLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

// Takes the same three strings as onImageLoadFailed, so a signal of one shape fits both.
void CTaskIntroductionLayer::onImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CTaskIntroductionLayer::onImageLoadFailed(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CTaskIntroductionLayer::willShowNPC()
{
    NOT_BUILT_YET;
}

void CTaskIntroductionLayer::willShowHint()
{
    NOT_BUILT_YET;
}

void CTaskIntroductionLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}
