#pragma once

#include "Game/WebService/CWebService.h"

/// Reports that the advertised picture was tapped.
class TrackAdClick : public CWebService
{
public:
    TrackAdClick();
};
