#pragma once

#include "Game/UI/Fx/Particles/OutlineContainer.h"

/// Shows stars and streaks along the edges.
class StarDustContainer : public OutlineContainer
{
public:
    StarDustContainer() : OutlineContainer("StarDustEmitter") {}
};
