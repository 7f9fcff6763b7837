#include "Game/Fishing/Panels/CFishCell.h"

#include "Engine/Platform/NotBuiltYet.h"

CFishCell::CFishCell(int, const engine::Size&)
{
    NOT_BUILT_YET;
}

CFishCell::~CFishCell() = default;

void CFishCell::click()
{
    NOT_BUILT_YET;
}

void CFishCell::clickOver()
{
    NOT_BUILT_YET;
}

void CFishCell::shrindOver()
{
    NOT_BUILT_YET;
}

void CFishCell::released()
{
    NOT_BUILT_YET;
}
