#pragma once

#include "Framework/Graphics/ParamBase.h"

#include <memory>

/// Makes and draws the particles of one effect. Its named numbers tune it; for its owner those are mostly "x", "y" and
/// "scale", and "active", which is 0 once the effect is over.
class EmitterBase : public ParamBase
{
public:
    /// False when nothing came out.
    virtual bool emit() = 0;
    /// From the start.
    virtual void reset() = 0;
    /// One tick, 30 times a second.
    virtual void update() = 0;
    /// Draws with the matrix that is set.
    virtual void render() = 0;
};

/// Null for an unknown name.
std::unique_ptr<EmitterBase> createEmitter(const char* name);
