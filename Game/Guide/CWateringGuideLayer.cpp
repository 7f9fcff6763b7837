/*
 * Holds the bodies for the four watering guide pages, the function that shows the guide and the
 * delegate for its button. Each body runs NOT_BUILT_YET, each create() gives null and each init()
 * gives false. No page refers to another here, so nothing in these bodies leads from one step to
 * the next.
 */
#include "Game/Guide/CWateringGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void showWateringGuideNavigationLayer(engine::Layer*)
{
    NOT_BUILT_YET;
}

void CWateringGuideAlertDelegate::guideButtonPressed()
{
    NOT_BUILT_YET;
}

// As on the other three pages, the result is null and must be tested before setDescription() is
// called on it.
CWateringGuideLayerStep1* CWateringGuideLayerStep1::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CWateringGuideLayerStep1::init()
{
    NOT_BUILT_YET;
    return false;
}

void CWateringGuideLayerStep1::setDescription(const char*)
{
    NOT_BUILT_YET;
}

CWateringGuideLayerStep2* CWateringGuideLayerStep2::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CWateringGuideLayerStep2::init()
{
    NOT_BUILT_YET;
    return false;
}

void CWateringGuideLayerStep2::onEnter()
{
    NOT_BUILT_YET;
}

void CWateringGuideLayerStep2::setDescription(const char*)
{
    NOT_BUILT_YET;
}

CWateringGuideLayerStep3* CWateringGuideLayerStep3::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CWateringGuideLayerStep3::init()
{
    NOT_BUILT_YET;
    return false;
}

void CWateringGuideLayerStep3::onEnter()
{
    NOT_BUILT_YET;
}

void CWateringGuideLayerStep3::setDescription(const char*)
{
    NOT_BUILT_YET;
}

CWateringGuideLayerStep4* CWateringGuideLayerStep4::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CWateringGuideLayerStep4::init()
{
    NOT_BUILT_YET;
    return false;
}

void CWateringGuideLayerStep4::onEnter()
{
    NOT_BUILT_YET;
}

void CWateringGuideLayerStep4::setDescription(const char*)
{
    NOT_BUILT_YET;
}
