/*
 * Holds the drawer's handling of touches, scrolling and focus, kept apart from its life cycle and
 * labels. The bodies hold NOT_BUILT_YET, so the focus methods do not call one another and no cell
 * is marked.
 */
#include "Game/BatchProduction/CBatchProducingLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

// Declining the touch means, by the cocos2d convention, that moved, ended and cancelled do not
// follow for it.
bool CBatchProducingLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void CBatchProducingLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

// The scroll view passed in is not read, so its final offset has no effect on which cell has the
// focus.
void CBatchProducingLayer::scrollViewDidEndMoving(engine::ScrollView*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::focusState(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::focusCell(CBatchProducingCell*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::focusAreaBase(AreaBase*)
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::playPanelEffect()
{
    NOT_BUILT_YET;
}

void CBatchProducingLayer::onAnimationEnd()
{
    NOT_BUILT_YET;
}
