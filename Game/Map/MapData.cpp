/*
 * Owns the set-up of two containers, an array and a dictionary, created together with the object.
 */
#include "Game/Map/MapData.h"

#include "Engine/Base/Array.h"
#include "Engine/Base/Dictionary.h"
#include "Engine/Platform/NotBuiltYet.h"

MapData::MapData() : m_dataArray(engine::Array::create()), m_byObjectId(engine::Dictionary::create()) {}

MapData::~MapData() = default;

bool MapData::addObject(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}

bool MapData::removeObject(AreaData*)
{
    NOT_BUILT_YET;
    return false;
}

// A literal 0 selects this overload, being an int already, whereas nullptr selects the one that
// takes AreaData.
bool MapData::removeObject(int)
{
    NOT_BUILT_YET;
    return false;
}

void MapData::clearAll()
{
    NOT_BUILT_YET;
}

AreaData* MapData::getAreaDataByOID(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

int MapData::getAreaDataCountByID(int) const
{
    NOT_BUILT_YET;
    return 0;
}

// A null pointer, not an empty vector, so test it before iterating.
const std::vector<int>* MapData::getOidListOfId(int) const
{
    NOT_BUILT_YET;
    return nullptr;
}

void MapData::changeItemID(int, int, int)
{
    NOT_BUILT_YET;
}

void MapData::setObjectMaxNumber(int)
{
    NOT_BUILT_YET;
}
