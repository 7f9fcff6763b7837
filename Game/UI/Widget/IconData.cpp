/*
 * Creates reward records on the heap and hands them over autoreleased.
 */
#include "Game/UI/Widget/IconData.h"

IconData* IconData::create(IconType type, int count, int id)
{
    return engine::autoreleased(new IconData(type, count, id));
}
