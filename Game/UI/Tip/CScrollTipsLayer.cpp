#include "Game/UI/Tip/CScrollTipsLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CScrollTipsLayer::CScrollTipsLayer() : QMLayer(layoutFile, true, "CScrollTipsLayer")
{
    NOT_BUILT_YET;
}

CScrollTipsLayer* CScrollTipsLayer::create(CScrollTipsLayerData*, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

CScrollTipsLayer::~CScrollTipsLayer() = default;

bool CScrollTipsLayer::init(CScrollTipsLayerData*)
{
    NOT_BUILT_YET;
    return false;
}

void CScrollTipsLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CScrollTipsLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CScrollTipsLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CScrollTipsLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScrollTipsLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScrollTipsLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CScrollTipsLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CScrollTipsLayer::initMask()
{
    NOT_BUILT_YET;
    return false;
}

bool CScrollTipsLayer::initPanel()
{
    NOT_BUILT_YET;
    return false;
}

bool CScrollTipsLayer::initMenu()
{
    NOT_BUILT_YET;
    return false;
}

bool CScrollTipsLayer::initTipsLayerData(CScrollTipsLayerData*)
{
    NOT_BUILT_YET;
    return false;
}

bool CScrollTipsLayer::initTitle()
{
    NOT_BUILT_YET;
    return false;
}

bool CScrollTipsLayer::initTipsView()
{
    NOT_BUILT_YET;
    return false;
}

float CScrollTipsLayer::getTipCellHeight() const
{
    NOT_BUILT_YET;
    return 0;
}

void CScrollTipsLayer::onCloseBtnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
