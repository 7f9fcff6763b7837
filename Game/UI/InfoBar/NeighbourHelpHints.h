#pragma once

#include "Game/CollectableDecoration/CleanDecoHintPanel.h"

/// Explains the eating of neighbours' dishes.
class CKitchenVisitHintPanelDelegate : public CHintPanelDelegate
{
public:
    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
    std::string getFirstTips() override;
    std::string getSecondTips() override;
    void onCleanup() override {}
};

/// Explains the help at a neighbour's friend tree.
class CFriendTreeVisitHintPanelDelegate : public CHintPanelDelegate
{
public:
    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
    std::string getFirstTips() override;
    std::string getSecondTips() override;
    void onCleanup() override {}
};

/// Explains the cleaning of a close friend's decorations.
class CBuddyCleanDecoDelegate : public CHintPanelDelegate
{
public:
    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
    std::string getFirstTips() override;
    std::string getSecondTips() override;
    void onCleanup() override {}
};

/// Explains the fertilizing on a close friend's farm.
class CBuddyFeritilizeHintPanelDelegate : public CHintPanelDelegate
{
public:
    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
    std::string getFirstTips() override;
    std::string getSecondTips() override;
    void onCleanup() override {}
};

/// Explains the help for a close friend's rare seeds.
class CBuddyFluidHintPanelDelegate : public CHintPanelDelegate
{
public:
    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
    std::string getFirstTips() override;
    std::string getSecondTips() override;
    void onCleanup() override {}
};
