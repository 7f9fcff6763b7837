/*
 * Holds the methods of FertilizerUI, which is itself an AreaBase made from an AreaData record and
 * not a layer. The bodies consist of the NOT_BUILT_YET marker, with false for each question, so it
 * neither reports a touch nor allows an item to be consumed.
 */
#include "Game/MapObject/Plants/FertilizerUI.h"

#include "Engine/Platform/NotBuiltYet.h"

FertilizerUI::FertilizerUI(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

FertilizerUI::~FertilizerUI() = default;

void FertilizerUI::updateCountLabel()
{
    NOT_BUILT_YET;
}

bool FertilizerUI::canConsume() const
{
    NOT_BUILT_YET;
    return false;
}

// Doesn't ask canConsume, so that check is left to the caller.
void FertilizerUI::consumeItemByCount(int)
{
    NOT_BUILT_YET;
}

void FertilizerUI::showRespectiveTips()
{
    NOT_BUILT_YET;
}

// The forms for a touch and for a point are independent; a change to the touched area has to be
// made in both.
bool FertilizerUI::isAreaBaseTouched(engine::Touch*)
{
    NOT_BUILT_YET;
    return false;
}

bool FertilizerUI::isAreaBaseTouched(const engine::Point&)
{
    NOT_BUILT_YET;
    return false;
}

bool FertilizerUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void FertilizerUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void FertilizerUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
