/*
 * Holds the place of a cell: create returns null for whatever string it is given.
 */
#include "Game/UI/Widget/InfoCell.h"

#include "Engine/Platform/NotBuiltYet.h"

InfoCell* InfoCell::create(const char*)
{
    NOT_BUILT_YET;
    return nullptr;
}

InfoCell::InfoCell()
{
    NOT_BUILT_YET;
}

InfoCell::~InfoCell() = default;

void InfoCell::runFadeOut()
{
    NOT_BUILT_YET;
}

void InfoCell::removeSelf()
{
    NOT_BUILT_YET;
}
