#pragma once

#include "Framework/Graphics/ParamBase.h"

/// One particle of an effect. Its named numbers say where it is and how it looks.
class ParticleBase : public ParamBase
{
public:
    virtual void draw() = 0;
    virtual void update() = 0;
};
