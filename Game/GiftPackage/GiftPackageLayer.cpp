/*
 * The layer for typing a gift code runs the NOT_BUILT_YET macro in its methods and ignores their
 * arguments. Where a result is due it is null, false or an empty handler.
 */
#include "Game/GiftPackage/GiftPackageLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Null, so test the result before showing the layer.
GiftPackageLayer* GiftPackageLayer::create()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Nothing beyond the destructors of the members and the base classes runs here.
GiftPackageLayer::~GiftPackageLayer() = default;

bool GiftPackageLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

// The handler is value-initialised for any selector name.
engine::MenuHandler GiftPackageLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

engine::ControlHandler GiftPackageLayer::onResolveCCBCCControlSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    return {};
}

bool GiftPackageLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    return false;
}

void GiftPackageLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::clickedButtonAtIndex(int, QMAlertWindow*)
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::onEnter()
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::onExit()
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::gotResponse(const std::string&)
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::addLabelToKeyBoard()
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::addTitle()
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::addSubTitle()
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::addNumberToUI(int, const char*)
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::removeNumberFromUI()
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::onMenuPressed(engine::Object*)
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::onDeleteBtnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::onCommitBtnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}

void GiftPackageLayer::onCloseBtnClicked(engine::Object*)
{
    NOT_BUILT_YET;
}
