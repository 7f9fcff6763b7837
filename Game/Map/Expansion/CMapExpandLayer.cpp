/*
 * Life cycle, input and expansion steps of the task panel. Apart from the defaulted destructor,
 * the bodies hold only the NOT_BUILT_YET marker, with null or false where a result is due. The
 * expansion steps don't call each other here, so running one doesn't lead to the next.
 */
#include "Game/Map/Expansion/CMapExpandLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Gives null without constructing a panel or calling init().
CMapExpandLayer* CMapExpandLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

CMapExpandLayer::CMapExpandLayer()
{
    NOT_BUILT_YET;
}

CMapExpandLayer::~CMapExpandLayer() = default;

bool CMapExpandLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::onExit()
{
    NOT_BUILT_YET;
}

// False leaves the touch unclaimed under the cocos2d-x rule, so ccTouchEnded isn't called for it
// on a targeted handler.
bool CMapExpandLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::close()
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

bool CMapExpandLayer::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::setExtendTile(int, int)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::updateExpandButton()
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::onPreExpand()
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::onExpand()
{
    NOT_BUILT_YET;
}

void CMapExpandLayer::internalExpandMap(int)
{
    NOT_BUILT_YET;
}

// Neither reference is written. Set both bools before the call, or reading them afterwards is
// undefined behaviour.
void CMapExpandLayer::getConsumeData(bool&, bool&)
{
    NOT_BUILT_YET;
}
