#pragma once

#include "Game/Objects/Building/ProgressInterface.h"

namespace engine
{
class ProgressTimer;
class Sprite;
}

/// A circular timer with the remaining time.
class RoundProgessUI : public ProgressInterface
{
public:
    /// Fills the sprite's picture; the time stands in the host.
    static RoundProgessUI* create(ProgressUIDelegate* delegate, engine::Sprite* source, engine::Node* host);
    explicit RoundProgessUI(ProgressUIDelegate* delegate);
    ~RoundProgessUI() override;
    using ProgressInterface::init;
    bool init(engine::Sprite* source, engine::Node* host);

    bool updateProgress() override;

    static constexpr int timeTag = 7; ///< of the time in its host

private:
    engine::Ref<engine::ProgressTimer> m_timer; ///< null without a source
};
