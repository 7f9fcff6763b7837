/*
 * Builds the click report for the ad center's image ad, with its address read at construction and
 * the clock's seconds added.
 */
#include "Game/Offers/Ads/TrackAdClick.h"

#include "Engine/Platform/Clock.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/ImageAdContext.h"

TrackAdClick::TrackAdClick()
{
    initWithUrl(AdCenter::instance()->getImageAdContext()->getClickTrackUrl());
    setRequestType("trackAdClick");
    addInt32("t", static_cast<int>(engine::Clock::seconds()));
}
