#pragma once

#include "Game/UI/Fx/Particles/EmitterContainer.h"

/// Shows a dust cloud.
class DustContainer : public EmitterContainer
{
public:
    DustContainer() : EmitterContainer("DustEmitter") {}
};
