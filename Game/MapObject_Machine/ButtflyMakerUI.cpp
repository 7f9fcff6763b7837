#include "Game/MapObject_Machine/ButtflyMakerUI.h"

#include "Engine/Platform/NotBuiltYet.h"

ButtflyMakerUI::ButtflyMakerUI(AreaData* record) : MakerUI(record)
{
    NOT_BUILT_YET;
}

ButtflyMakerUI::~ButtflyMakerUI() = default;

bool ButtflyMakerUI::isCCBIExist(int)
{
    NOT_BUILT_YET;
    return false;
}

void ButtflyMakerUI::playUpgradeAnimation()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::createMakerUI()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::createNeighborMakerUI()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::createIncompleteMakerUI()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::playStartAnimation()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::playIdleAnimation()
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void ButtflyMakerUI::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}
