/*
 * Dialog for unlocking a piece of land: its creation, binding to a layout file, contents and
 * closing. Apart from the defaulted destructor, the bodies hold only the NOT_BUILT_YET marker,
 * with an empty result where one is due. The setters keep nothing, so their order relative to
 * updateDialog has no effect here.
 */
#include "Game/Map/Expansion/CMapExpandSF.h"

#include "Engine/Platform/NotBuiltYet.h"

CMapExpandSF* CMapExpandSF::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Null whatever the parent and tag, which is also the usual cocos2d-x answer for a tag that isn't
// found. Check it before use.
engine::Node* CMapExpandSF::getNodeByTag(engine::Node*, int)
{
    NOT_BUILT_YET;
    return nullptr;
}

CMapExpandSF::CMapExpandSF()
{
    NOT_BUILT_YET;
}

// Defined here so that the header can name member types it only forward-declares.
CMapExpandSF::~CMapExpandSF() = default;

bool CMapExpandSF::init()
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSF::onEnter()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::onExit()
{
    NOT_BUILT_YET;
}

bool CMapExpandSF::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSF::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// An empty handler for any name, as with the control resolver that follows; the layout's buttons
// get no target from here.
engine::MenuHandler CMapExpandSF::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CMapExpandSF::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool CMapExpandSF::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CMapExpandSF::setDelegate(GameMapExpand*)
{
    NOT_BUILT_YET;
}

// The map is const and isn't copied, so the caller's handlers stay in its own hands after the
// call.
void CMapExpandSF::setHandlers(const std::map<int, engine::ScriptHandler>&)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::setCenterNode(engine::Node*, float)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::setTitle(const std::string&)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::updateDialog()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::playRemoveAnimationAndExit()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::removeThis()
{
    NOT_BUILT_YET;
}

void CMapExpandSF::onMenuClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CMapExpandSF::setNodeVisible(engine::Node*, bool, int)
{
    NOT_BUILT_YET;
}

// Takes two nodes of the same type in a row, so swapping them in a call would go unnoticed by the
// compiler.
void CMapExpandSF::addNodeToTag(engine::Node*, engine::Node*, int)
{
    NOT_BUILT_YET;
}
