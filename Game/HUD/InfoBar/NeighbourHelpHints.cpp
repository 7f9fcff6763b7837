/*
 * Supplies the two lines, each a picture and a text, of the hint panels behind the help counters.
 * The base class keeps a frame name and a text key for each line and turns them into a sprite and
 * a localized text when the getters are called. A subclass names its pictures and texts in the
 * constructor, and overrides a getter only where a line needs a number, another size or another
 * source.
 */
#include "Game/HUD/InfoBar/NeighbourHelpHints.h"

#include "Engine/Render/Sprite.h"
#include "Framework/Graphics/CTextureManager.h"
#include "Framework/Localization/Localized.h"
#include "Game/Houses/DishTable/CDishTable.h"
#include "Game/Session/Application/GameApplication.h"

using engine::Sprite;

Sprite* CNeighborHelpHintDelegate::getFirstIcon()
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(m_first.icon);
}

Sprite* CNeighborHelpHintDelegate::getSecondIcon()
{
    return getApp()->getTextureManager()->spriteWithFrameNameSafe(m_second.icon);
}

std::string CNeighborHelpHintDelegate::getFirstTips()
{
    return Zentik::localized(m_first.text);
}

std::string CNeighborHelpHintDelegate::getSecondTips()
{
    return Zentik::localized(m_second.text);
}

CKitchenVisitHintPanelDelegate::CKitchenVisitHintPanelDelegate()
    : CNeighborHelpHintDelegate({"panelui_chicken.png", "cook_activity_neighbor_tips_1"},
                                {"store_hourglass.png", "cook_activity_neighbor_tips_2"})
{
}

// This text has a place for a number, so it cannot go through the plain lookup of the base class.
// The limit is read at the call: if it is 10, the text is built with 10.
std::string CKitchenVisitHintPanelDelegate::getSecondTips()
{
    return getApp()->getLocalizationManager()->getStringWithInt(m_second.text,
                                                                CDishTable::getNeighborData()->m_nTotalCanEatCount);
}

CFriendTreeVisitHintPanelDelegate::CFriendTreeVisitHintPanelDelegate()
    : CNeighborHelpHintDelegate({"icon_miyoushu2.png", "tips_help_times_friend_tree"},
                                {"icon_miyoushu.png", "tips_exp_friend_tree"})
{
}

CBuddyCleanDecoDelegate::CBuddyCleanDecoDelegate()
    : CNeighborHelpHintDelegate({"panelui_buddy_clean.png", "buddy_help_clean_tip1"},
                                {"bubble_loudspeaker.png", "buddy_help_clean_tip2"})
{
}

Sprite* CBuddyCleanDecoDelegate::getFirstIcon()
{
    Sprite* const brush = CNeighborHelpHintDelegate::getFirstIcon();
    brush->setScale(1.8f);
    return brush;
}

// Here the icon's name is an image file for Sprite::create, not a frame for the texture manager.
// If no sprite can be made, the scaling is skipped and the caller gets null.
Sprite* CBuddyCleanDecoDelegate::getSecondIcon()
{
    Sprite* const loudspeaker = Sprite::create(m_second.icon); // a file of its own
    if (loudspeaker)
        loudspeaker->setScale(0.8f);
    return loudspeaker;
}

CBuddyFeritilizeHintPanelDelegate::CBuddyFeritilizeHintPanelDelegate()
    : CNeighborHelpHintDelegate({"panelui_sort_sf.png", "buddy_help_fertilizer_tip1"},
                                {"panelui_sort_sk.png", "buddy_help_fertilizer_tip2"})
{
}

CBuddyFluidHintPanelDelegate::CBuddyFluidHintPanelDelegate()
    : CNeighborHelpHintDelegate({"panelui_shuihu.png", "rare_seed_neighbor_liquid_tutorial1"},
                                {"store_hourglass.png", "rare_seed_neighbor_liquid_tutorial2"})
{
}
