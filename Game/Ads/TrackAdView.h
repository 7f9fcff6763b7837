#pragma once

#include "Game/WebService/CWebService.h"

/// Reports that the advertised picture was shown.
class TrackAdView : public CWebService
{
public:
    TrackAdView();
};
