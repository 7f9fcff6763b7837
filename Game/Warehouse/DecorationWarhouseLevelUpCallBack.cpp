/*
 * Answers the level-up calls for gifts, barn items, purchases and RC. Each of these returns false
 * and none calls another, so trying one has no bearing on the next. The name and title are empty
 * strings, and the context getter returns null, so callers must test it.
 */
#include "Game/Warehouse/DecorationWarhouseLevelUpCallBack.h"

#include "Engine/Platform/NotBuiltYet.h"

DecorationWarhouseLevelUpCallBack::DecorationWarhouseLevelUpCallBack(CLevelupContext*)
{
    NOT_BUILT_YET;
}

DecorationWarhouseLevelUpCallBack::~DecorationWarhouseLevelUpCallBack() = default;

CLevelupContext* DecorationWarhouseLevelUpCallBack::getLevelupContext() const
{
    NOT_BUILT_YET;
    return nullptr;
}

// Takes a raw pointer and does not delete the context, so the caller still has to look after its
// lifetime.
void DecorationWarhouseLevelUpCallBack::setLevelupContext(CLevelupContext*)
{
    NOT_BUILT_YET;
}

bool DecorationWarhouseLevelUpCallBack::useGiftForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool DecorationWarhouseLevelUpCallBack::useBarnItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

bool DecorationWarhouseLevelUpCallBack::buyItemForLevelup(int, int)
{
    NOT_BUILT_YET;
    return false;
}

// The two-int overload does not forward here. An int also converts to the bool, so a third
// argument of 5 compiles and counts as true.
bool DecorationWarhouseLevelUpCallBack::buyItemForLevelup(int, int, bool)
{
    NOT_BUILT_YET;
    return false;
}

bool DecorationWarhouseLevelUpCallBack::levelupBySpendRC(int)
{
    NOT_BUILT_YET;
    return false;
}

// Returns a number, not success: its 0 is an amount, unlike the false of the methods above.
int DecorationWarhouseLevelUpCallBack::itemConsumedInLevelUp(int)
{
    NOT_BUILT_YET;
    return 0;
}

std::string DecorationWarhouseLevelUpCallBack::getName(bool) const
{
    NOT_BUILT_YET;
    return {};
}

std::string DecorationWarhouseLevelUpCallBack::getLevelupTitle() const
{
    NOT_BUILT_YET;
    return {};
}
