/*
 * Supplies the hint panels with two icons and two texts for each kind of help to a neighbour. Each
 * delegate answers by itself, without shared state, and the answers are the same throughout: null
 * for an icon and a default-built string for a text. The delegates have no cleanup to do, as their
 * onCleanup bodies are empty.
 */
#include "Game/UI/InfoBar/NeighbourHelpHints.h"

#include "Engine/Platform/NotBuiltYet.h"

// A null sprite is the answer, so a panel has to test it before it places or scales the icon.
engine::Sprite* CKitchenVisitHintPanelDelegate::getFirstIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CKitchenVisitHintPanelDelegate::getSecondIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

// The text is returned by value, so the caller owns it and may keep it after the delegate is gone.
std::string CKitchenVisitHintPanelDelegate::getFirstTips()
{
    NOT_BUILT_YET;
    return {};
}

std::string CKitchenVisitHintPanelDelegate::getSecondTips()
{
    NOT_BUILT_YET;
    return {};
}

engine::Sprite* CFriendTreeVisitHintPanelDelegate::getFirstIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CFriendTreeVisitHintPanelDelegate::getSecondIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CFriendTreeVisitHintPanelDelegate::getFirstTips()
{
    NOT_BUILT_YET;
    return {};
}

std::string CFriendTreeVisitHintPanelDelegate::getSecondTips()
{
    NOT_BUILT_YET;
    return {};
}

engine::Sprite* CBuddyCleanDecoDelegate::getFirstIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CBuddyCleanDecoDelegate::getSecondIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CBuddyCleanDecoDelegate::getFirstTips()
{
    NOT_BUILT_YET;
    return {};
}

std::string CBuddyCleanDecoDelegate::getSecondTips()
{
    NOT_BUILT_YET;
    return {};
}

// The spelling of this class name is the one its declaration uses, so both have to change
// together.
engine::Sprite* CBuddyFeritilizeHintPanelDelegate::getFirstIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CBuddyFeritilizeHintPanelDelegate::getSecondIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CBuddyFeritilizeHintPanelDelegate::getFirstTips()
{
    NOT_BUILT_YET;
    return {};
}

std::string CBuddyFeritilizeHintPanelDelegate::getSecondTips()
{
    NOT_BUILT_YET;
    return {};
}

engine::Sprite* CBuddyFluidHintPanelDelegate::getFirstIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

engine::Sprite* CBuddyFluidHintPanelDelegate::getSecondIcon()
{
    NOT_BUILT_YET;
    return nullptr;
}

std::string CBuddyFluidHintPanelDelegate::getFirstTips()
{
    NOT_BUILT_YET;
    return {};
}

std::string CBuddyFluidHintPanelDelegate::getSecondTips()
{
    NOT_BUILT_YET;
    return {};
}
