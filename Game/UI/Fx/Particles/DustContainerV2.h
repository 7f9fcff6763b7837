#pragma once

#include "Game/UI/Fx/Particles/OutlineContainer.h"

/// Shows dust puffs along the edges.
class DustContainerV2 : public OutlineContainer
{
public:
    DustContainerV2() : OutlineContainer("DustEmitterV2") {}
};
