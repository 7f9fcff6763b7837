/*
 * Builds the view report for the ad center's image ad, with its address read at construction and
 * the clock's seconds added.
 */
#include "Game/Offers/Ads/TrackAdView.h"

#include "Engine/Platform/Clock.h"
#include "Game/Offers/Ads/AdCenter.h"
#include "Game/Offers/Ads/ImageAdContext.h"

TrackAdView::TrackAdView()
{
    initWithUrl(AdCenter::instance()->getImageAdContext()->getViewTrackUrl());
    setRequestType("trackAdView");
    addInt32("t", static_cast<int>(engine::Clock::seconds()));
}
