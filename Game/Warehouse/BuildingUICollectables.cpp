/*
 * Covers the bubble, cleaning and reward calls for collectable decorations on BuildingUI.
 * getBubble is the only one with a result, and that result is null, so callers must test it.
 */
#include "Game/Warehouse/BuildingUI.h"

#include "Engine/Platform/NotBuiltYet.h"

void BuildingUI::checkForCollectableDecoration(float)
{
    NOT_BUILT_YET;
}

void BuildingUI::displayCollectableDecoationState()
{
    NOT_BUILT_YET;
}

BubbleAboveArea* BuildingUI::getBubble()
{
    NOT_BUILT_YET;
    return nullptr;
}

void BuildingUI::removeCollectableDecorationState()
{
    NOT_BUILT_YET;
}

void BuildingUI::addCleanPlayerImage(PlayerData*)
{
    NOT_BUILT_YET;
}

void BuildingUI::addCollectRewardBubble(CollectRewardData*)
{
    NOT_BUILT_YET;
}

void BuildingUI::cleanCollectableDecoration(engine::Object*)
{
    NOT_BUILT_YET;
}

void BuildingUI::showCleanEffectPanel()
{
    NOT_BUILT_YET;
}

void BuildingUI::collectCollectableDecoration(int)
{
    NOT_BUILT_YET;
}

// The name is a C string: compare it by content, since == would compare addresses.
void BuildingUI::completedAnimationSequenceNamed(const char*)
{
    NOT_BUILT_YET;
}
