/*
 * Creates autoreleased announcement records, so whoever keeps one must retain it.
 */
#include "Game/Message/AnnoucementData.h"

AnnoucementData* AnnoucementData::create()
{
    return engine::autoreleased(new AnnoucementData);
}
