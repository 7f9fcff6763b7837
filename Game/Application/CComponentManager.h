#pragma once

#include "Framework/Engine/CEngine.h"

/// The game's engine object: sets up and owns its services.
class CComponentManager : public Zentik::CEngine
{
public:
    CComponentManager();
};
