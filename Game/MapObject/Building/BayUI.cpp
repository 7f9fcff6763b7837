/*
 * Ties a BayUI to its record by passing it to AreaBase, and answers the start of a touch with
 * false, whatever the touch.
 */
#include "Game/MapObject/Building/BayUI.h"

#include "Engine/Platform/NotBuiltYet.h"

BayUI::BayUI(AreaData* record) : AreaBase(record)
{
    NOT_BUILT_YET;
}

bool BayUI::ccTouchBegan(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
    return false;
}

void BayUI::ccTouchMoved(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}

void BayUI::ccTouchEnded(engine::Touch*, engine::Event*)
{
    NOT_BUILT_YET;
}
