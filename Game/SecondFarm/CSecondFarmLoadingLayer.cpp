/*
 * Runs the NOT_BUILT_YET macro in each method of the loading screen except the defaulted
 * destructor, and reads no argument. scene() and create() then return nullptr, so a caller has to
 * test the pointer before use; init() and onAssignCCBMemberVariable() return false. The progress
 * handlers pass nothing on to the text and progress setters.
 */
#include "Game/SecondFarm/CSecondFarmLoadingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Scene* CSecondFarmLoadingLayer::scene()
{
    NOT_BUILT_YET;
    return nullptr;
}

CSecondFarmLoadingLayer* CSecondFarmLoadingLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CSecondFarmLoadingLayer::CSecondFarmLoadingLayer()
{
    NOT_BUILT_YET;
}

// Defaulted here and not in the header, so the compiler generates the destructor in this one
// place.
CSecondFarmLoadingLayer::~CSecondFarmLoadingLayer() = default;

bool CSecondFarmLoadingLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CSecondFarmLoadingLayer::setProgress(float)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::setProgressText(const char*)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::setLoadingText(const char*)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::onExit()
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::update(float)
{
    NOT_BUILT_YET;
}

bool CSecondFarmLoadingLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CSecondFarmLoadingLayer::updateLoadingProgress(int, int)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::onStartLoadStep(Zentik::IGameLoadStep*, int, int)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::onReportDownloadSize(unsigned int)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::onResourceDownloadProgress(int, int, int64_t, int64_t)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::onLoadingMapProgress(float)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::onLoadingCompleted(float)
{
    NOT_BUILT_YET;
}

void CSecondFarmLoadingLayer::fadeOutToExit()
{
    NOT_BUILT_YET;
}
