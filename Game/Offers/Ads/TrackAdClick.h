#pragma once

#include "Game/Session/WebService/CWebService.h"

/// Reports that the advertised picture was tapped.
class TrackAdClick : public CWebService
{
public:
    TrackAdClick();
    using CWebService::process;
    /// The advertiser's server has nothing to say to the game.
    bool process(std::vector<char>*) override { return true; }
};
