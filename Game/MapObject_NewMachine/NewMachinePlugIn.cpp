/*
 * Defines a plug-in, an area object that can be attached to another one and follow a machine. The
 * record goes straight to the AreaBase constructor, and this class stores nothing of its own here.
 * Queries end in false or null.
 */
#include "Game/MapObject_NewMachine/NewMachinePlugIn.h"

#include "Engine/Platform/NotBuiltYet.h"

// The base is built from the record before this body runs, so its members can be relied on there.
NewMachinePlugIn::NewMachinePlugIn(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

NewMachinePlugIn::~NewMachinePlugIn() = default;

bool NewMachinePlugIn::initView()
{
    NOT_BUILT_YET;
    return false;
}

engine::Node* NewMachinePlugIn::getMainPart()
{
    NOT_BUILT_YET;
    // Null is a possible answer, so test it before adding children or reading a position.
    return nullptr;
}

void NewMachinePlugIn::showOutputPart(bool)
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::updatePlugInWithMachine(NewMachine*, bool)
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::displayNormalView()
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::displayWholeView()
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::onEnter()
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::onExit()
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

bool NewMachinePlugIn::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    // In the cocos2d convention that these names follow, false declines the touch, so its moves
    // and its end are not delivered.
    return false;
}

void NewMachinePlugIn::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::objectWillAttach()
{
    NOT_BUILT_YET;
}

// The only one of the three attachment hooks that receives the other object; code that needs it on
// detaching must remember it from here.
void NewMachinePlugIn::objectAttached(AreaBase*)
{
    NOT_BUILT_YET;
}

void NewMachinePlugIn::objectDetached()
{
    NOT_BUILT_YET;
}

bool NewMachinePlugIn::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // By the CocosBuilder convention, false says that the name was not claimed here.
    return false;
}
