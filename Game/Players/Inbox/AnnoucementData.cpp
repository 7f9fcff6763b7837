/*
 * Makes an announcement with empty strings for its caller to fill.
 */
#include "Game/Players/Inbox/AnnoucementData.h"

AnnoucementData* AnnoucementData::create()
{
    return engine::autoreleased(new AnnoucementData);
}
