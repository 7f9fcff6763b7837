#include "Game/Guide/Task/CTaskGuideLayer.h"

#include "Engine/Platform/NotBuiltYet.h"

void CTaskGuideLayer::focusPlowMenu()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showArrow(const engine::Point&, bool, bool, bool)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::setupArrowMove(const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::setupArrowAnimation()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::hideArrow()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::playArrowMoveAnimation(const engine::Point&, const engine::Point&)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showSelectBox(const engine::Point&, const engine::Size&)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::removeSelectBox()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showArrowToHUDBtn(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusToolsMenu()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusMenu()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusMoveButton()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusSellButton()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusOnMoveAndSelectButton(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::focusAreaBaseOnMap(int)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showTip(const char*, bool, bool)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showTip2(const char*, const char*, bool, float)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::removeTip()
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showHintGuideLayer(const char*, const char*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::showNPCTipsLayer(const char*, bool, const char*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onContinueSecondGuide0(engine::Object*)
{
    NOT_BUILT_YET;
}

void CTaskGuideLayer::onDiscardSecondGuide0(engine::Object*)
{
    NOT_BUILT_YET;
}
