#pragma once

#include "Framework/Graphics/ParamBase.h"

#include <memory>

class SpriteTexture;

/// One particle of an effect. Its named numbers say where it is and how it looks.
class ParticleBase : public ParamBase
{
public:
    virtual void draw() = 0;
    virtual void update() = 0;

protected:
    explicit ParticleBase(const std::string& parameters) { parseData(parameters); }

    void add(const std::string& name, float amount) { U(name, Q(name) + amount); }
};

/// The effects' picture of that name, for the particles of one emitter. It stays when a farm unloads its pictures.
std::shared_ptr<SpriteTexture> particlePicture(const char* name);
