/*
 * Creates, fills and selects an announcement's row; a caller must be ready for null from create.
 */
#include "Game/Message/AnnoucementCell.h"

#include "Engine/Platform/NotBuiltYet.h"

AnnoucementCell* AnnoucementCell::create(engine::Node*, AnnoucementData*)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool AnnoucementCell::init(engine::Node*, AnnoucementData*)
{
    NOT_BUILT_YET;
    return false;
}

void AnnoucementCell::setSelected(bool)
{
    NOT_BUILT_YET;
}
