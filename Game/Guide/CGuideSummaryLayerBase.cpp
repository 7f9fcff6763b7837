/*
 * A summary panel built from two strings, with a title, an OK button and separate hooks for
 * opening, starting and closing. The hooks have empty effect on one another: none calls the next,
 * and onOkPressed does not call onSummaryClose. Layout lookups give value-initialized handlers or
 * false.
 */
#include "Game/Guide/CGuideSummaryLayerBase.h"

#include "Engine/Platform/NotBuiltYet.h"

CGuideSummaryLayerBase* CGuideSummaryLayerBase::create(const char*, const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

CGuideSummaryLayerBase::~CGuideSummaryLayerBase() = default;

// Takes the same two strings as create, and reports failure by false rather than by an exception.
bool CGuideSummaryLayerBase::init(const char*, const char*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideSummaryLayerBase::onEnter()
{
    NOT_BUILT_YET;
}

void CGuideSummaryLayerBase::onExit()
{
    NOT_BUILT_YET;
}

bool CGuideSummaryLayerBase::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

engine::MenuHandler CGuideSummaryLayerBase::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler CGuideSummaryLayerBase::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

// The node is not stored, so getOkButtonNode does not depend on what a layout offers here.
bool CGuideSummaryLayerBase::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void CGuideSummaryLayerBase::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void CGuideSummaryLayerBase::addSummaryTitle(engine::Node*, const char*)
{
    NOT_BUILT_YET;
}

void CGuideSummaryLayerBase::addOkButton(engine::Node*)
{
    NOT_BUILT_YET;
}

// Null even after addOkButton, so a caller that positions something by the button has to test it
// first.
engine::Node* CGuideSummaryLayerBase::getOkButtonNode()
{
    NOT_BUILT_YET;
    return nullptr;
}

void CGuideSummaryLayerBase::onOkPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void CGuideSummaryLayerBase::onSummaryOpen()
{
    NOT_BUILT_YET;
}

void CGuideSummaryLayerBase::onSummaryStart()
{
    NOT_BUILT_YET;
}

void CGuideSummaryLayerBase::onSummaryClose()
{
    NOT_BUILT_YET;
}
