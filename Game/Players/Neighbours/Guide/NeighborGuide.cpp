/*
 * Builds a slide guide to the neighbour list from a layout, fills its hint pages with scrolling
 * lists and opens it at the requested page. Both hint pages go through fillGuidePage, which
 * differs only in the data it is given.
 */
#include "Game/Players/Neighbours/Guide/NeighborGuide.h"

#include "Engine/Base/Array.h"
#include "Framework/Localization/Localized.h"
#include "Game/Players/Neighbours/Guide/CScroolTipsViewNode.h"
#include "Game/Players/Neighbours/Guide/NeighborTipsLayerData.h"
#include "Game/UI/Panel/SlideWindow.h"
#include "Game/UI/Tip/CScrollTipsLayer.h"
#include "Game/UI/Tip/SrollTipsCreator.h"

#include <memory>

void showNeighborGuideLayer(int page)
{
    constexpr int withoutHints = 3;
    constexpr int withCloseFriends = 5;
    engine::Array* const slides =
        loadSlideFromCCBI("Guide_Neighbours.ccbi", {Zentik::localized("neighbor_tutorial_title")});
    const int count = slides ? slides->count() : 0;
    // A failed load counts as zero slides and ends here too.
    if (count <= withoutHints)
        return;
    const auto slide = [slides](int index) { return dynamic_cast<SlideData*>(slides->objectAtIndex(index)); };
    // The data is deleted at the end of this statement, so nothing may keep a pointer to it.
    fillGuidePage(slide(1), std::unique_ptr<NeighborTipsLayerData>(NeighborTipsLayerData::create()).get());
    // With four slides only index 1 is filled; with exactly five, index 2 gets the close friends.
    if (count == withCloseFriends)
        fillGuidePage(slide(2), std::unique_ptr<BuddyTipsLayerData>(BuddyTipsLayerData::create()).get());
    if (SlideWindow* const window = SlideWindow::create(slides, false))
    {
        window->dispPage(page);
        showSlideWindow(window, false);
    }
}

bool fillGuidePage(SlideData* slide, CScrollTipsLayerData* data)
{
    constexpr int listTag = 1;
    engine::Node* const area = slide && data && slide->pSildeLayer ? slide->pSildeLayer->childByTag(listTag) : nullptr;
    if (!area)
        return false;
    CScroolTipsViewNode* const view = CScroolTipsViewNode::create();
    view->setContentSize(area->getContentSize());
    // The rows go into the view's own tap nodes, which its touch handling searches later.
    SrollTipsCreator::initTipsView(view, data->getScrollTipsData(), data->scrollCellHeight(), view->getTapNodes(),
                                   true);
    area->addChild(view);
    return true;
}

CScrollTipsLayer* createNeighborTipsLayer()
{
    return CScrollTipsLayer::create(NeighborTipsLayerData::create(), true);
}
