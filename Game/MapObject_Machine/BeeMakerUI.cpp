/*
 * Holds the method bodies of a beehive with an animated layout. The constructor passes the record
 * on to MakerUI, and the defaulted destructor leaves the clean-up to the members. The other bodies
 * are the NOT_BUILT_YET marker.
 */
#include "Game/MapObject_Machine/BeeMakerUI.h"

#include "Engine/Platform/NotBuiltYet.h"

// MakerUI gets the record before this body runs, so the base part is ready by then.
BeeMakerUI::BeeMakerUI(AreaData* record) : MakerUI(record)
{
    NOT_BUILT_YET;
}

BeeMakerUI::~BeeMakerUI() = default;

bool BeeMakerUI::isBeeCCBIExist(int)
{
    NOT_BUILT_YET;
    // The same answer for each item id, so a caller that asks first will take the hive for a plain
    // MakerUI.
    return false;
}

void BeeMakerUI::createMakerUI()
{
    NOT_BUILT_YET;
}

void BeeMakerUI::createNeighborMakerUI()
{
    NOT_BUILT_YET;
}

void BeeMakerUI::playMoveUpAnimation()
{
    NOT_BUILT_YET;
}

void BeeMakerUI::playMoveDownAnimation()
{
    NOT_BUILT_YET;
}

void BeeMakerUI::playStartAnimation()
{
    NOT_BUILT_YET;
}

void BeeMakerUI::playIdleAnimation()
{
    NOT_BUILT_YET;
}

void BeeMakerUI::addMoveSelectionPopup(bool, bool)
{
    NOT_BUILT_YET;
}

void BeeMakerUI::setObjectHighlight(bool)
{
    NOT_BUILT_YET;
}

void BeeMakerUI::rotateObject()
{
    NOT_BUILT_YET;
}
