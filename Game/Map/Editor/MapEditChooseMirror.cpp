/*
 * Screen for choosing among saved layouts, with its layout-file binding, touch handling, menus and
 * copy mode. Apart from the defaulted destructor, the bodies are NOT_BUILT_YET markers, some
 * followed by an empty result. The hooks follow cocos2d-x conventions, where the return value
 * tells the framework how to go on, so even a constant answer here has an effect on the caller.
 */
#include "Game/Map/Editor/MapEditChooseMirror.h"

#include "Engine/Platform/NotBuiltYet.h"

// No object is constructed on this path: the result is null and init() isn't called. Callers must
// test it before adding it to a scene.
MapEditChooseMirror* MapEditChooseMirror::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

MapEditChooseMirror::MapEditChooseMirror()
{
    NOT_BUILT_YET;
}

// Defined in the source file, so the code that destroys the members is generated here and not in
// each file that includes the header.
MapEditChooseMirror::~MapEditChooseMirror() = default;

// By cocos2d-x convention, false means that the object couldn't be set up and mustn't be used.
bool MapEditChooseMirror::init()
{
    NOT_BUILT_YET;
    return false;
}

void MapEditChooseMirror::onEnter()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::onExit()
{
    NOT_BUILT_YET;
}

// By cocos2d-x convention, false leaves the touch unclaimed, so a targeted handler gets no ended
// call for that same touch.
bool MapEditChooseMirror::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void MapEditChooseMirror::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

bool MapEditChooseMirror::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void MapEditChooseMirror::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

// Empty braces give a handler with no target method. The same goes for the control resolver below,
// so neither one binds a name from the layout file.
engine::MenuHandler MapEditChooseMirror::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler MapEditChooseMirror::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// False tells a CocosBuilder-style loader that this object took no member for the name, and the
// node isn't stored.
bool MapEditChooseMirror::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void MapEditChooseMirror::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::initMenus()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::initStatus()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::initTitle()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::initPictures()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::initInfoLabel()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::setMenuItemEnabled(engine::MenuItem*, bool)
{
    NOT_BUILT_YET;
}

// The text is a const reference and isn't copied, so the caller's string may go away after the
// call.
void MapEditChooseMirror::updateInfoLabel(const std::string&)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::setUsed(int)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::setCellSelected(int)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::cellsTouchBegin(engine::Touch*)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::cellsTouchEnd(engine::Touch*)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::editMenuCallback()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::activeMenuCallback()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::scheduleSendRequestEdit()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::scheduleSendRequestUse()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::scheduleSendRequestCopy()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::enterCopyMode()
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::exitCopyMode()
{
    NOT_BUILT_YET;
}

// Both numbers are plain ints, so the compiler won't notice if a caller swaps them.
void MapEditChooseMirror::copyAndReloadCellImage(int, int)
{
    NOT_BUILT_YET;
}

void MapEditChooseMirror::copySuccessCallBack()
{
    NOT_BUILT_YET;
}
