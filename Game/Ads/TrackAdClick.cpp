/*
 * Web service call for a tap on the picture ad, whose constructor runs NOT_BUILT_YET after the
 * base is built.
 */
#include "Game/Ads/TrackAdClick.h"

#include "Engine/Platform/NotBuiltYet.h"

TrackAdClick::TrackAdClick()
{
    NOT_BUILT_YET;
}
