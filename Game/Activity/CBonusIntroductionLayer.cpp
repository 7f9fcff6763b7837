/*
 * Provides the bodies of the panel that introduces the free bonuses: scene callbacks, binding to
 * the layout, the menu, the cells and the large picture. No method leads to another, so
 * onMenuItemClose does not reach close, and cellSelect does not reach loadImage. Binding reports
 * that nothing was matched, with false for a member variable and an empty handler for a menu item.
 */
#include "Game/Activity/CBonusIntroductionLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

CBonusIntroductionLayer::CBonusIntroductionLayer()
{
    NOT_BUILT_YET;
}

CBonusIntroductionLayer::~CBonusIntroductionLayer() = default;

bool CBonusIntroductionLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void CBonusIntroductionLayer::onEnter()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::onExit()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::close()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::internetImageReady(const char*, const char*, const char*)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}

bool CBonusIntroductionLayer::onAssignCCBMemberVariable(engine::Object*, const char*, engine::Node*)
{
    NOT_BUILT_YET;
    // The same answer for every name, so no node of the layout is kept in a member by this method.
    return false;
}

engine::MenuHandler CBonusIntroductionLayer::onResolveCCBCCMenuItemSelector(engine::Object*, const char*)
{
    NOT_BUILT_YET;
    // A value-initialised MenuHandler, whatever name the layout asks for.
    return {};
}

// Takes a bare index without checking it, so negative numbers and ones past the end of the list
// are accepted like any other.
void CBonusIntroductionLayer::cellSelect(int)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::initIconView()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::initMenu()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::reloadImage()
{
    NOT_BUILT_YET;
}

void CBonusIntroductionLayer::loadImage(const char*)
{
    NOT_BUILT_YET;
}
