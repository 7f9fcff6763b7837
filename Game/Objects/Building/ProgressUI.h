#pragma once

#include "Game/Objects/Building/ProgressInterface.h"

namespace engine
{
class Sprite;
}

/// A straight progress bar with the remaining time.
class ProgressUI : public ProgressInterface
{
public:
    static ProgressUI* create(ProgressUIDelegate* delegate, bool showTime);
    ProgressUI(ProgressUIDelegate* delegate, bool showTime);
    ~ProgressUI() override;
    bool init() override;

    void showRemainingTime(bool shown) override;
    bool updateProgress() override;

private:
    void updateTime();

    engine::Ref<engine::Sprite> m_background;
    engine::Ref<engine::Sprite> m_left; ///< the fill is these three
    engine::Ref<engine::Sprite> m_middle;
    engine::Ref<engine::Sprite> m_right;
};
