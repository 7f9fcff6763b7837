/*
 * Defines the members of TipsBoardGuideLayer, whose bodies are the NOT_BUILT_YET macro, with false
 * after it where a result is due.
 */
#include "Game/OuterMapObject/TipsBoardGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void TipsBoardGuideLayer::createTipsBoardGuideLayerIfNeed()
{
    NOT_BUILT_YET;
}

TipsBoardGuideLayer::TipsBoardGuideLayer(TipsBoard*)
{
    NOT_BUILT_YET;
}

bool TipsBoardGuideLayer::init()
{
    NOT_BUILT_YET;
    return false;
}

void TipsBoardGuideLayer::closeGuide()
{
    NOT_BUILT_YET;
}

void TipsBoardGuideLayer::onEnter()
{
    NOT_BUILT_YET;
}

bool TipsBoardGuideLayer::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void TipsBoardGuideLayer::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void TipsBoardGuideLayer::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void TipsBoardGuideLayer::ccTouchCancelled(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void TipsBoardGuideLayer::showHand()
{
    NOT_BUILT_YET;
}
