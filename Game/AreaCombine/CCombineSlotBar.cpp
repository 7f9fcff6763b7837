/*
 * Takes touches, scrolling, downloads and item lists for one slot, with the NOT_BUILT_YET marker
 * as the body. The two fields keep the defaults from the class, so selection and availability
 * don't change through these calls.
 */
#include "Game/AreaCombine/CCombineSlotBar.h"

#include "Engine/Platform/NotBuiltYet.h"

CCombineSlotBar* CCombineSlotBar::create(CCombineDisplayPanel*, int, engine::Node*)
{
    NOT_BUILT_YET;
    // Null for any panel, slot or node; check it before adding the bar to a scene.
    return nullptr;
}

CCombineSlotBar::CCombineSlotBar()
{
    NOT_BUILT_YET;
}

CCombineSlotBar::~CCombineSlotBar() = default;

void CCombineSlotBar::onEnter()
{
    NOT_BUILT_YET;
}

void CCombineSlotBar::onExit()
{
    NOT_BUILT_YET;
}

bool CCombineSlotBar::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CCombineSlotBar::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCombineSlotBar::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CCombineSlotBar::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CCombineSlotBar::zipDownloadSuccess(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

void CCombineSlotBar::zipDownloadFailure(CResourceDownloadManager*)
{
    NOT_BUILT_YET;
}

// The vector is only borrowed for the call, and nothing here holds on to it.
void CCombineSlotBar::setSlotItemsVec(const std::vector<int>&)
{
    NOT_BUILT_YET;
}

// Leaves m_selectedItem alone, so getSelectedItem() gives the same id before and after.
void CCombineSlotBar::setSelectedItem(int, bool)
{
    NOT_BUILT_YET;
}

void CCombineSlotBar::checkSlotAvailable()
{
    NOT_BUILT_YET;
}

int CCombineSlotBar::getAvailableCount(int)
{
    NOT_BUILT_YET;
    // 0 for any item id, known or not.
    return 0;
}
