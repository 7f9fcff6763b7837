#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CTaskGuideLayer* CTaskGuideLayer::instance()
{
    return m_spInstance;
}

int CTaskGuideLayer::show(TaskGuide, int, int, int, int, int, int, const std::string&, int)
{
    NOT_BUILT_YET;
    return 0;
}

void CTaskGuideLayer::showArrowToNodeOnMap(engine::Node*)
{
    NOT_BUILT_YET;
}

bool CTaskGuideLayer::isInProgress(TaskGuide)
{
    NOT_BUILT_YET;
    return false;
}

void CTaskGuideLayer::dismiss()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::gotoNextStep()
{
    NOT_BUILT_YET;
}

CTaskGuideLayer::CTaskGuideLayer() = default;

CTaskGuideLayer::~CTaskGuideLayer() = default;

bool CTaskGuideLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CTaskGuideLayer::closeGuide()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateToNextStep(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onStepCompleted()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::guideButtonPressed()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onExit()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::refresh()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::updateStep()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::scheduleWait(void (CTaskGuideLayer::*)())
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::unscheduleWait()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::delayTime(float)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::delaySeconds()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::sceneMoveCallback()
{
    NOT_BUILT_YET;
}
