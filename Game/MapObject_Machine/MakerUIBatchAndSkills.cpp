/*
 * Holds MakerUI's batch production, drop, effect, warehouse and screen position methods. The
 * bodies run NOT_BUILT_YET and leave the machine as it was, and the position queries return
 * default-made values. Starting, updating and finishing a batch are not linked here by any shared
 * state.
 */
#include "Game/MapObject_Machine/MakerUI.h"

#include "Engine/Base/Geometry.h"
#include "Engine/Platform/NotBuiltYet.h"

void MakerUI::checkAndAddAnimations()
{
    NOT_BUILT_YET;
}

void MakerUI::updateBatchProducingState(int)
{
    NOT_BUILT_YET;
}

void MakerUI::batchProducingFinished()
{
    NOT_BUILT_YET;
}

// The state pointer is not followed or released, so it stays the caller's.
void MakerUI::collectBatchProduction(CBatchProducingState*)
{
    NOT_BUILT_YET;
}

void MakerUI::onTapInBatchProducingEditMode()
{
    NOT_BUILT_YET;
}

void MakerUI::performLightning()
{
    NOT_BUILT_YET;
}

void MakerUI::randomDrop(int, int, int)
{
    NOT_BUILT_YET;
}

void MakerUI::randomDropForBP(int, int, int, int)
{
    NOT_BUILT_YET;
}

void MakerUI::playWorkingAnim()
{
    NOT_BUILT_YET;
}

void MakerUI::playSkillEffect()
{
    NOT_BUILT_YET;
}

void MakerUI::stopSkillEffect()
{
    NOT_BUILT_YET;
}

void MakerUI::onMovedToWarehouse()
{
    NOT_BUILT_YET;
}

void MakerUI::onMovedOutFromWarehouse()
{
    NOT_BUILT_YET;
}

bool MakerUI::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

// The index is not checked or used, so 0 and 7 give the same default-made Point. Returning it by
// value needs the full type, hence Geometry.h above.
engine::Point MakerUI::getMachineInputScreenPositon(int)
{
    NOT_BUILT_YET;
    return {};
}

engine::Point MakerUI::getMachineOutputScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

engine::Point MakerUI::getMachineOptionScreenPosition()
{
    NOT_BUILT_YET;
    return {};
}

// An empty vector, not one holding a default Point. Code that expects corners must check the size
// before indexing.
std::vector<engine::Point> MakerUI::getMachineOutputAreaScreenPos()
{
    NOT_BUILT_YET;
    return {};
}
