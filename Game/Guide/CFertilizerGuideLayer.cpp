/*
 * The fertilizer guide: a function that takes the parent layer, a delegate for the button of an
 * introduction panel, and four page classes. The pages share no base of their own beyond
 * engine::Layer, so code that handles them together has to do so as layers or nodes. Each factory
 * gives null and each init gives false.
 */
#include "Game/Guide/CFertilizerGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void showFertilizerGuideNavigationLayer(engine::Layer*)
{
    NOT_BUILT_YET;
}

// Does not call showFertilizerGuideNavigationLayer; it takes no argument, so a parent layer would
// have to come from elsewhere.
void CFertilizerGuideAlertDelegate::guideButtonPressed()
{
    NOT_BUILT_YET;
}

CFertilizerGuideLayerStep1* CFertilizerGuideLayerStep1::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// This page does not override onEnter, unlike the other three, so entering the scene runs the
// inherited version.
bool CFertilizerGuideLayerStep1::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFertilizerGuideLayerStep1::setDescription(const char*)
{
    NOT_BUILT_YET;
}

CFertilizerGuideLayerStep2* CFertilizerGuideLayerStep2::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFertilizerGuideLayerStep2::init()
{
    NOT_BUILT_YET;
    return false;
}

// The header keeps a start point for the wave and one for the hand on this page and the third;
// neither is read or changed here.
void CFertilizerGuideLayerStep2::onEnter()
{
    NOT_BUILT_YET;
}

void CFertilizerGuideLayerStep2::setDescription(const char*)
{
    NOT_BUILT_YET;
}

CFertilizerGuideLayerStep3* CFertilizerGuideLayerStep3::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFertilizerGuideLayerStep3::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFertilizerGuideLayerStep3::onEnter()
{
    NOT_BUILT_YET;
}

void CFertilizerGuideLayerStep3::setDescription(const char*)
{
    NOT_BUILT_YET;
}

CFertilizerGuideLayerStep4* CFertilizerGuideLayerStep4::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

bool CFertilizerGuideLayerStep4::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFertilizerGuideLayerStep4::onEnter()
{
    NOT_BUILT_YET;
}

void CFertilizerGuideLayerStep4::setDescription(const char*)
{
    NOT_BUILT_YET;
}
