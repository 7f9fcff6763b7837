/*
 * The list methods run the NOT_BUILT_YET macro and keep nothing of what they are given. Both
 * node() and getItem() answer null, whatever rectangle or index is passed, so a caller has to
 * check the pointer before using it.
 */
#include "Game/GiftBoxLayers/CListView.h"

#include "Engine/Platform/NotBuiltYet.h"

CListView* CListView::node(const engine::Rect&)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CListView::scrollViewDidScroll(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CListView::scrollViewDidZoom(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CListView::addItem(int, float)
{
    NOT_BUILT_YET;
}

void CListView::onEnter()
{
    NOT_BUILT_YET;
}

void CListView::update()
{
    NOT_BUILT_YET;
}

void CListView::selectItem(int)
{
    NOT_BUILT_YET;
}

engine::Node* CListView::getItem(int)
{
    NOT_BUILT_YET;
    return nullptr;
}

void CListView::removeAtIndex(int)
{
    NOT_BUILT_YET;
}

void CListView::scrollToFirst()
{
    NOT_BUILT_YET;
}
