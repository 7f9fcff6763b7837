/*
 * A hint panel and the delegate that supplies its two icons and two texts. In this base delegate
 * the icons are null and the texts empty, so code that shows them must check the icons first. The
 * panel's own methods carry NOT_BUILT_YET, and its init() and respondToBackBtn() answer false.
 */
#include "Game/CollectableDecoration/CleanDecoHintPanel.h"

#include "Engine/Platform/NotBuiltYet.h"

engine::Sprite* CHintPanelDelegate::getFirstIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CHintPanelDelegate::getSecondIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returned by value, so the text stays valid after the delegate is gone.
std::string CHintPanelDelegate::getFirstTips()
{
    NOT_BUILT_YET;
    return {};
}

std::string CHintPanelDelegate::getSecondTips()
{
    NOT_BUILT_YET;
    return {};
}

void CHintPanelDelegate::onCleanup()
{
    NOT_BUILT_YET;
}

void CleanDecoHintPanel::show(CHintPanelDelegate*)
{
    NOT_BUILT_YET;
}

CleanDecoHintPanel::CleanDecoHintPanel(CHintPanelDelegate*)
{
    NOT_BUILT_YET;
}

CleanDecoHintPanel::~CleanDecoHintPanel() = default;

bool CleanDecoHintPanel::init()
{
    NOT_BUILT_YET;
    return false;
}

void CleanDecoHintPanel::onEnter()
{
    NOT_BUILT_YET;
}

void CleanDecoHintPanel::onExit()
{
    NOT_BUILT_YET;
}

void CleanDecoHintPanel::menuCallback(engine::Object*)
{
    NOT_BUILT_YET;
}

void CleanDecoHintPanel::onMenuItemClose(engine::Object*)
{
    NOT_BUILT_YET;
}

bool CleanDecoHintPanel::respondToBackBtn()
{
    NOT_BUILT_YET;
    return false;
}

void CleanDecoHintPanel::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
