/*
 * Defines one cell of the reward map, with create() and init() taking the same list of arguments.
 */
#include "Game/OrderSyetem/OrderRewardsMapCell.h"

#include "Engine/Platform/NotBuiltYet.h"

// Three ints come before two bools. A bool converts silently to an int, so the compiler won't
// catch arguments in the wrong order.
OrderRewardsMapCell* OrderRewardsMapCell::create(int, int, int, bool, bool)
{
    NOT_BUILT_YET;
    return nullptr;
}

bool OrderRewardsMapCell::init(int, int, int, bool, bool)
{
    NOT_BUILT_YET;
    return false;
}

void OrderRewardsMapCell::addIcon(const std::string&)
{
    NOT_BUILT_YET;
}

void OrderRewardsMapCell::addReachedMark()
{
    NOT_BUILT_YET;
}

void OrderRewardsMapCell::onTouched()
{
    NOT_BUILT_YET;
}
