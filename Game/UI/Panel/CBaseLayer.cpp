#include "Game/UI/Panel/CBaseLayer.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

CBaseLayer::CBaseLayer(const std::string&)
{
    NOT_BUILT_YET;
}

void CBaseLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CBaseLayer::onExit()
{
    NOT_BUILT_YET;
}

bool CBaseLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CBaseLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBaseLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBaseLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBaseLayer::panelCenter()
{
    NOT_BUILT_YET;
}

void CBaseLayer::alignToCenter()
{
    NOT_BUILT_YET;
}

void CBaseLayer::setOutClickCloseEnabled(bool)
{
    NOT_BUILT_YET;
}

std::vector<engine::Rect> CBaseLayer::setCoverRects()
{
    NOT_BUILT_YET;
    return {};
}

void CBaseLayer::addTouchDispatcheDelegate(float)
{
    NOT_BUILT_YET;
}

void CBaseLayer::getNodeRectsRecursion(engine::Node*, std::vector<engine::Rect>&)
{
    NOT_BUILT_YET;
}

engine::Rect CBaseLayer::getNodeRect(engine::Node*)
{
    NOT_BUILT_YET;
    return {};
}
