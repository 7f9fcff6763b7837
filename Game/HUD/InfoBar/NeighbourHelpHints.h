#pragma once

#include "Game/Objects/CollectingDecorations/CleanDecoHintPanel.h"

/// Explains one kind of help on a neighbour's farm with pictures that are loaded anyway, and stay.
class CNeighborHelpHintDelegate : public CHintPanelDelegate
{
public:
    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
    std::string getFirstTips() override;
    std::string getSecondTips() override;
    void onCleanup() override {}

protected:
    struct Line
    {
        const char* icon; ///< sprite frame
        const char* text; ///< its key
    };

    CNeighborHelpHintDelegate(const Line& first, const Line& second) : m_first(first), m_second(second) {}

    Line m_first;
    Line m_second;
};

/// Explains the eating of neighbours' dishes.
class CKitchenVisitHintPanelDelegate : public CNeighborHelpHintDelegate
{
public:
    CKitchenVisitHintPanelDelegate();
    std::string getSecondTips() override;
};

/// Explains the help at a neighbour's friend tree.
class CFriendTreeVisitHintPanelDelegate : public CNeighborHelpHintDelegate
{
public:
    CFriendTreeVisitHintPanelDelegate();
};

/// Explains the cleaning of a close friend's decorations.
class CBuddyCleanDecoDelegate : public CNeighborHelpHintDelegate
{
public:
    CBuddyCleanDecoDelegate();
    engine::Sprite* getFirstIcon() override;
    engine::Sprite* getSecondIcon() override;
};

/// Explains the fertilizing on a close friend's farm.
class CBuddyFeritilizeHintPanelDelegate : public CNeighborHelpHintDelegate
{
public:
    CBuddyFeritilizeHintPanelDelegate();
};

/// Explains the help for a close friend's rare seeds.
class CBuddyFluidHintPanelDelegate : public CNeighborHelpHintDelegate
{
public:
    CBuddyFluidHintPanelDelegate();
};
