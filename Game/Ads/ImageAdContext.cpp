#include "Game/Ads/ImageAdContext.h"

#include "Engine/Platform/NotBuiltYet.h"

ImageAdContext::ImageAdContext()
{
    NOT_BUILT_YET;
}

void ImageAdContext::reset()
{
    NOT_BUILT_YET;
}
