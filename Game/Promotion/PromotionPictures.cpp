/*
 * Returns nothing, so callers cannot learn whether a picture was placed.
 */
#include "Game/Promotion/PromotionPictures.h"

#include "Engine/Platform/NotBuiltYet.h"

void placePromotionPicture(engine::Node*, const char*, const engine::Size&, const engine::Point&, int)
{
    NOT_BUILT_YET;
}
