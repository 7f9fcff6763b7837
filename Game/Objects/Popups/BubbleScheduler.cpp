/*
 * Keeps the bubbles that want regular asking and calls bubbleLogic() on each at a fixed interval.
 * The timer runs while the list has entries: addBubble() starts it with the first, removeBubble()
 * stops it with the last. purgeInstance() may drop the whole instance, and the next getInstance()
 * makes a new one.
 */
#include "Game/Objects/Popups/BubbleScheduler.h"

#include "Engine/Scene/Director.h"
#include "Engine/Scene/Scheduler.h"
#include "Game/Objects/Popups/BubbleAboveArea.h"
#include "Library/Util/Lasting.h"

#include <algorithm>

namespace
{
constexpr float interval = 3; ///< seconds
Zentik::Lasting<engine::Ref<BubbleScheduler>> instance;

engine::Scheduler* timers()
{
    return engine::Director::instance()->getScheduler();
}
}

BubbleScheduler* BubbleScheduler::getInstance()
{
    if (!*instance)
        *instance = engine::Ref<BubbleScheduler>::adopt(new BubbleScheduler);
    return instance->get();
}

void BubbleScheduler::purgeInstance()
{
    if (!*instance)
        return;
    std::vector<engine::Ref<BubbleAboveArea>>& bubbles = (*instance)->m_bubbles;
    std::erase_if(bubbles,
                  [](const auto& bubble)
                  {
                      const engine::Node* const parent = bubble->getBubbleParent();
                      return !parent || !parent->isOnStage();
                  });
    // The destructor stops the timer here, because the erasing above went past removeBubble().
    if (bubbles.empty())
        *instance = nullptr;
}

BubbleScheduler::~BubbleScheduler()
{
    timers()->unschedule({this, &BubbleScheduler::runBubbleLogic});
}

void BubbleScheduler::addBubble(BubbleAboveArea* bubble)
{
    if (!bubble)
        return;
    // Must come before the insertion. A bubble added twice is listed once, but is asked again.
    if (m_bubbles.empty())
        timers()->schedule({this, &BubbleScheduler::runBubbleLogic}, interval);
    if (std::find(m_bubbles.begin(), m_bubbles.end(), bubble) == m_bubbles.end())
        m_bubbles.emplace_back(bubble);
    bubble->bubbleLogic();
}

void BubbleScheduler::removeBubble(BubbleAboveArea* bubble)
{
    const auto found = std::find(m_bubbles.begin(), m_bubbles.end(), bubble);
    if (found == m_bubbles.end())
        return;
    // Holds the bubble until the list and the timer are in order, as the release may destroy it.
    const engine::Ref<BubbleAboveArea> keep = std::move(*found);
    m_bubbles.erase(found);
    if (m_bubbles.empty())
        timers()->unschedule({this, &BubbleScheduler::runBubbleLogic});
}

void BubbleScheduler::runBubbleLogic(float)
{
    // Bubbles may come and go meanwhile.
    const auto present = m_bubbles;
    // The copy keeps bubbles alive. If the first removes the second, the second is skipped and the
    // third still gets its turn.
    for (const auto& bubble : present)
        if (std::find(m_bubbles.begin(), m_bubbles.end(), bubble) != m_bubbles.end())
            bubble->bubbleLogic();
}

void BubbleScheduler::BubbleScheduleOnce(BubbleAboveArea* bubble, float delay, bool paused)
{
    timers()->schedule({bubble, &BubbleAboveArea::showBubble}, 0, 0, delay, paused);
}
