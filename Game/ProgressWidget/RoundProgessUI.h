#pragma once

#include "Game/ProgressWidget/ProgressInterface.h"

namespace engine
{
class Sprite;
}

/// A circular timer with the remaining time.
class RoundProgessUI : public ProgressInterface
{
public:
    /// Fills the sprite's picture; the time stands in the host.
    static RoundProgessUI* create(ProgressUIDelegate* delegate, engine::Sprite* source, engine::Node* host);
    using ProgressInterface::init;
    bool init(ProgressUIDelegate* delegate, engine::Sprite* source, engine::Node* host);

    bool updateProgress() override;
};
