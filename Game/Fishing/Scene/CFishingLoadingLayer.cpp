#include "Game/Fishing/Scene/CFishingLoadingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CFishingLoadingLayer::onLoadingFailed()
{
    NOT_BUILT_YET;
}

CFishingLoadingLayer* CFishingLoadingLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CFishingLoadingLayer::CFishingLoadingLayer()
{
    NOT_BUILT_YET;
}

CFishingLoadingLayer::~CFishingLoadingLayer() = default;

bool CFishingLoadingLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CFishingLoadingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::onExit()
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::refresh()
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::setProperty(const char*, const float&)
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::getProperty(const char*, float&) const
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::updateLoadingProgress(int, int)
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::onResourceDownloadComplete(int, int, int64_t, int64_t)
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::addTips()
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::initLoadingTitle()
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::initProgressLable()
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::startProgressUpdateAction(float, bool)
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::updateLoadingTitle(float)
{
    NOT_BUILT_YET;
}

void CFishingLoadingLayer::onLoadingCompleted(float)
{
    NOT_BUILT_YET;
}
