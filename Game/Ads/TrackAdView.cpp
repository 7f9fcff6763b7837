/*
 * Web service call for a shown picture ad, made without arguments and set up by its constructor
 * alone.
 */
#include "Game/Ads/TrackAdView.h"

#include "Engine/Platform/NotBuiltYet.h"

TrackAdView::TrackAdView()
{
    NOT_BUILT_YET;
}
