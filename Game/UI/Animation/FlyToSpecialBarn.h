#pragma once

#include "Game/UI/Animation/FlyExplosion.h"

namespace engine
{
class Sprite;
}

enum SpecialBarnType : int
{
    SpecialBarn = 0,
    RareSeedsBarn = 1
};

/// Flies a reward to a special barn, and fades the barn's icon in and out.
class FlyToSpecialBarn : public FlyExplosion
{
public:
    FlyToSpecialBarn(const engine::Point& point, SpecialBarnType type);

    void fly(engine::Node* node, engine::CallFunction* arrived);
    /// The barn's icon.
    engine::Sprite* getTargetSprite() const;

private:
    SpecialBarnType m_type;
};
