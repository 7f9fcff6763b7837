#pragma once

#include "Engine/Base/Object.h"

#include <vector>

class BubbleAboveArea;

/// Asks every registered bubble regularly whether it should show.
class BubbleScheduler : public engine::Object
{
public:
    static BubbleScheduler* getInstance();
    /// For a map that goes. Another farm may still stand, with bubbles of its own.
    static void purgeInstance();
    ~BubbleScheduler() override;

    void addBubble(BubbleAboveArea* bubble);
    void removeBubble(BubbleAboveArea* bubble);
    void runBubbleLogic(float = 0);
    /// Shows the bubble after a delay.
    void BubbleScheduleOnce(BubbleAboveArea* bubble, float delay, bool paused);

private:
    std::vector<engine::Ref<BubbleAboveArea>> m_bubbles;
};
