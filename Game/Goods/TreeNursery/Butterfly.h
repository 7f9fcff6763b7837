#pragma once

#include "Engine/Scene/ColorNode.h"

namespace engine
{
class Array;
class Sprite;
}

/// A butterfly that flutters around the tree warehouse.
class Butterfly : public engine::ColorNode
{
public:
    /// Its sprite frames.
    static Butterfly* create(engine::Array* frames);

    void flipX(bool flipped);
    void setOpacity(uint8_t opacity) override;

private:
    engine::Weak<engine::Sprite> m_sprite;
};
