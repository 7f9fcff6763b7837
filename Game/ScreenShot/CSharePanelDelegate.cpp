/*
 * Supplies a share panel with its picture, icons, tips and button actions. A delegate can be built
 * in three ways: from an image and a text, from a SHARETYPE, or from five strings. The getters
 * return null pointers or empty strings, so the icons and the image need a null test and the tips
 * don't.
 */
#include "Game/ScreenShot/CSharePanelDelegate.h"

#include "Engine/Platform/NotBuiltYet.h"

CSharePanelDelegate::CSharePanelDelegate(engine::Image*, const char*)
{
    NOT_BUILT_YET;
}

CSharePanelDelegate::CSharePanelDelegate(CSharePanelDelegate::SHARETYPE)
{
    NOT_BUILT_YET;
}

// Five strings of one type stand in a row, so the compiler can't notice two that are swapped; the
// order has to be checked at each call.
CSharePanelDelegate::CSharePanelDelegate(const std::string&, const std::string&, const std::string&, const std::string&,
                                         const std::string&)
{
    NOT_BUILT_YET;
}

CSharePanelDelegate::~CSharePanelDelegate() = default;

void CSharePanelDelegate::captureScreen(engine::Node*)
{
    NOT_BUILT_YET;
}

// A plain pointer, and null is its only result.
engine::Image* CSharePanelDelegate::getImage() const
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CSharePanelDelegate::getFirstIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CSharePanelDelegate::getSecondIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

// Returned by value, so the text stays valid after the delegate is gone.
std::string CSharePanelDelegate::getFirstTips()
{
    NOT_BUILT_YET;
    return {};
}

std::string CSharePanelDelegate::getSecondTips()
{
    NOT_BUILT_YET;
    return {};
}

void CSharePanelDelegate::onFirstBtnClicked()
{
    NOT_BUILT_YET;
}

void CSharePanelDelegate::onSecondBtnClicked()
{
    NOT_BUILT_YET;
}

void CSharePanelDelegate::onCleanup()
{
    NOT_BUILT_YET;
}

void CSharePanelDelegate::shareToMessenger()
{
    NOT_BUILT_YET;
}

void CSharePanelDelegate::shareToFb()
{
    NOT_BUILT_YET;
}

void CSharePanelDelegate::shareImgToFb()
{
    NOT_BUILT_YET;
}

void CSharePanelDelegate::shareLinkContentToFb()
{
    NOT_BUILT_YET;
}

// Receives the outcome as a bool, while the methods that share return nothing.
void CSharePanelDelegate::onShareToFb(bool)
{
    NOT_BUILT_YET;
}

void CSharePanelDelegate::closeOwner()
{
    NOT_BUILT_YET;
}
